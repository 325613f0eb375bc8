using Viruzurive.Art.Titles;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Talks;

namespace Viruzurive.PlayerView.Messages.Talks;

public interface IScenarioViewView : IWidget
{
    void Activate(ScenarioSpeechDialog dialog);
    void SetService(IScenarioSpeechViewService scenarioSpeechViewService);

    /// <param name="picture">The picture of the place where the talk was held; none for a talk that happens now.</param>
    void SetPlace(string? picture);
}

public sealed class ScenarioViewViewLoader(IGameServicesProvider servicesProvider)
    : ViewLoader<IScenarioViewView>(new(ScenarioViewTemplate.Path), servicesProvider, GameData.Metagame)
{
    /// <summary>Finds the view, which all talks share.</summary>
    public void FindView(Action<IScenarioViewView?> foundCallback)
    {
        if (servicesProvider.Get<IScenarioViewView>() is { } view)
            foundCallback(view);
        else
            LoadView(foundCallback);
    }
}

/// <summary>
/// Shows a talk outside battles: an old one in front of its landscape, or a new one over the current screen. A click anywhere goes on.
/// </summary>
public sealed class ScenarioViewView : Widget, IScenarioViewView
{
    /// <summary>The place of a talk over the current screen: above the town's buttons, and beside those of the map.</summary>
    public static readonly Vector2 OverScreen = new(188, 108);

    private static readonly Vector2 atTheEdge = new(104, 28);

    private IScenarioSpeechViewService? service;

    public required Image bgObject { get; init; }
    public required Button closeButton { get; init; }
    public required ScenarioSpeechView scenarioSpeechView { get; init; }

    public void Activate(ScenarioSpeechDialog dialog)
    {
        if (audioPlayer is not null)
            scenarioSpeechView.InitWith(audioPlayer);
        scenarioSpeechView.Show(dialog, Close);
        Open();
    }

    public void SetService(IScenarioSpeechViewService scenarioSpeechViewService) =>
        scenarioSpeechView.InitWith(service = scenarioSpeechViewService);

    public void SetPlace(string? picture)
    {
        bool isElsewhere = picture is not null;
        bgObject.sceneObject.active = closeButton.sceneObject.active = isElsewhere;
        scenarioSpeechView.root.rectangle.anchoredPosition = isElsewhere ? atTheEdge : OverScreen;
        bgObject.Lend(picture);
    }

    /// <summary>Breaks off an old talk. In a new one, which nobody has heard, the back key goes on like any other answer.</summary>
    public override void GoBack()
    {
        if (closeButton.sceneObject.active)
            Close();
    }

    public override void Close()
    {
        scenarioSpeechView.StopPlayback();
        base.Close();
    }

    protected override void OnBecameInactive()
    {
        bgObject.Lend(null);
        (service as IReleasable)?.Release();
    }
}

internal sealed class ScenarioViewTemplate : ViewTemplate<ScenarioViewView>
{
    public const string Path = "Metagame/UI/Prefabs/ScenarioViewWidget";

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ScenarioViewWidget", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        top.Add<TouchArea>();
        Image place = top
            .transform.AddPlace("Place")
            .Pin(HeroScene.Hold, Vector2.Zero, new(HeroScene.Width, HeroScene.Height))
            .sceneObject.Add<Image>();
        place.sceneObject.Add(new KeepAspect { ratio = 16 / 9f, fit = AspectFit.Around });
        ScenarioSpeechView speech = new ScenarioSpeechViewTemplate().Instantiate(top.transform);
        speech.root.rectangle.Pin(Vector2.Zero, ScenarioViewView.OverScreen, speech.root.rectangle.sizeDelta);
        Button close = top.transform.AddIconButton("button/close", name: "Close");
        close.sceneObject.rectangle.Pin(new(1, 1), new(-24, -24), new(52));
        ScenarioViewView view = top.Add(
            new ScenarioViewView
            {
                bornVisible = false,
                bgObject = place,
                closeButton = close,
                scenarioSpeechView = speech,
            }
        );
        close.clicked = view.Close;
        return top;
    }
}
