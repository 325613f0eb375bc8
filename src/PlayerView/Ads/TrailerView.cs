using System.Globalization;
using Viruzurive.Core.Pictures;

namespace Viruzurive.PlayerView.Ads;

public interface ITrailerView
{
    /// <param name="endedCallback">Called once, with whether it was watched to its end.</param>
    void Show(string picture, Action<bool> endedCallback);
}

public interface ITrailerViewLoader
{
    void LoadView(Action<ITrailerView?> loadedCallback);
}

public sealed class TrailerViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ITrailerView>(location, servicesProvider, GameData.Common), ITrailerViewLoader;

/// <summary>A picture over the whole screen, to which the eye comes slowly closer. Whoever closes it early gets nothing.</summary>
public sealed class TrailerView : Widget, ITrailerView
{
    public const float LengthSeconds = 10;

    private const float Closer = .14f, Aside = 46;

    private Action<bool>? endedCallback;
    private float seconds;
    private int shownLeft;

    public required LentPicture picture { get; init; }
    public required Label timeLeft { get; init; }

    public void Show(string picture, Action<bool> endedCallback)
    {
        this.endedCallback = endedCallback;
        this.picture.Show(picture);
        (seconds, shownLeft) = (0, 0);
        Move();
        WhenFree(Open);
    }

    protected override void Frame()
    {
        if (state != State.Opened) return;
        seconds += world.time.delta;
        Move();
        if (seconds >= LengthSeconds) Close();
    }

    protected override void OnBecameInactive()
    {
        picture.Show(null);
        Action<bool>? callback = endedCallback;
        endedCallback = null;
        callback?.Invoke(seconds >= LengthSeconds);
    }

    private void Move()
    {
        float share = Math.Min(1, seconds / LengthSeconds);
        picture.transform.localScale = new(1.06f + Closer * share);
        picture.sceneObject.rectangle.anchoredPosition = new(Aside * (.5f - share), 0);
        int left = (int)MathF.Ceiling(LengthSeconds - seconds);
        if (left == shownLeft) return;
        shownLeft = left;
        timeLeft.text = left.ToString(CultureInfo.InvariantCulture);
    }
}

internal sealed class TrailerTemplate : ViewTemplate<TrailerView>
{
    public const string Path = "Metagame/UI/Widgets/Trailer";

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("Trailer", parent, rectangle: true);
        top.rectangle.Stretch();
        CanvasGroup group = top.Add<CanvasGroup>();
        top.Add<TouchArea>();
        SceneObject scene = top.transform.AddPlace("Scene", 1600, 900).sceneObject;
        scene.Add<Image>();
        scene.Add(new KeepAspect { ratio = 16 / 9f, fit = AspectFit.Around });
        Label title = top.transform.AddText(TextStyles.SceneTitle, "ui/ID_TRAILER");
        title.rectangle.Pin(new(0, 1), new(32, -24), new(420, 60));
        Button close = top.transform.AddIconButton("button/close", name: "Close");
        close.sceneObject.rectangle.Pin(new(1, 1), new(-24, -24), new(52));
        Label left = top.transform.AddText(TextStyles.SceneTitle with { Size = 34 }, align: new(1, .5f), name: "Left");
        left.rectangle.Pin(new(1, 1), new(-90, -24), new(80, 52));
        TrailerView view = top.Add(new TrailerView { bornVisible = false, animatedPart = group, picture = scene.Add<LentPicture>(), timeLeft = left });
        close.clicked = view.Close;
        return top;
    }
}
