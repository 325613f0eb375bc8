/*
 * Shows a trailer of ten seconds and tells the caller whether it was watched to the end. Show
 * fills the view and opens it, Frame adds up the time, and Move derives the whole picture from
 * that time alone: zoom, actor, texts and countdown. Running out of time and pressing the close
 * button both end in OnBecameInactive, which compares the time with the length and calls back.
 * TrailerTemplate builds the scene objects that the view needs and connects the button.
 */
using System.Globalization;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Figures;

namespace Viruzurive.PlayerView.Ads;

public interface ITrailerView
{
    /// <param name="endedCallback">Called once. The argument tells whether the trailer was watched to its end.</param>
    void Show(Trailer trailer, Action<bool> endedCallback);
}

/// <param name="id">The id of the trailer's texts: first the offer, then the small print.</param>
/// <param name="place">The scene behind the actor.</param>
/// <param name="actor">The figure that walks in and presents the offer.</param>
public sealed record Trailer(string id, string place, string actor)
{
    /// <summary>All trailers that the game can show.</summary>
    public static IReadOnlyList<Trailer> all { get; } =
    [
        new("TAVERN", "aldous/pass", "jost"),
        new("EXCHANGE", "zafira/desert", "nadim"),
        new("SOCKS", "sigrun/plain", "village-guard"),
        new("HEALER", "morel/plain", "bettina"),
        new("FERRY", "fathom/pass", "raider"),
        new("BEES", "iriam/pass", "farmhand"),
        new("UMBRELLA", "ringer/embers", "templar"),
        new("BOOTS", "wren/plain", "poacher"),
        new("LETTERS", "corvin/pass", "standard-bearer"),
        new("DENTIST", "borrak/desert", "orc-grunt"),
        new("ARMOUR", "aldous/pass", "squire"),
        new("LETTERBOXES", "sigrun/plain", "lorenz"),
    ];
}

public interface ITrailerViewLoader
{
    void LoadView(Action<ITrailerView?> loadedCallback);
}

public sealed class TrailerViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ITrailerView>(location, servicesProvider, GameData.Common),
        ITrailerViewLoader;

/// <summary>A trailer: a picture over the whole screen that is slowly zoomed in. Closing it early earns no reward.</summary>
public sealed class TrailerView : Widget, ITrailerView
{
    /// <summary>
    /// Drives the zoom, the countdown and the decision about the reward, so a change here keeps
    /// them in step.
    /// </summary>
    public const float LengthSeconds = 10;

    /// <summary>
    /// Closer is the scale gained over the whole trailer. Aside is the full sideways drift, half of
    /// it on each side of the middle.
    /// </summary>
    private const float Closer = .14f,
        Aside = 46;
    /// <summary>
    /// Seconds from the start. OfferAt is also the moment when the actor arrives, so a later offer
    /// means a slower walk.
    /// </summary>
    private const float OfferAt = 1.6f,
        SmallPrintAt = 5.2f;
    private const float EntranceWay = 420;
    /// <summary>
    /// Hops during the entrance. A whole number lets the last hop end on the ground just as the
    /// actor arrives.
    /// </summary>
    private const int Steps = 6;

    private Action<bool>? endedCallback;
    private float seconds;
    private int shownLeft;
    private bool hasMeantIt;

    public required LentPicture picture { get; init; }
    public required LentFigure actor { get; init; }
    public required LocalizedText offer { get; init; }
    public required LocalizedText smallPrint { get; init; }
    public required Label timeLeft { get; init; }

    /// <summary>
    /// Everything of the previous trailer is reset, as the view can be shown again. Move runs once
    /// before opening, so the view doesn't appear with the last positions and texts. Each trailer
    /// needs two texts, for example trailers/ID_BEES and trailers/ID_BEES_END, and a scene picture
    /// for its place.
    /// </summary>
    public void Show(Trailer trailer, Action<bool> endedCallback)
    {
        this.endedCallback = endedCallback;
        picture.Show($"Metagame/Loading/{trailer.place}/scene");
        actor.Show(trailer.actor);
        (offer.key, smallPrint.key) = ("trailers/ID_" + trailer.id, $"trailers/ID_{trailer.id}_END");
        (seconds, shownLeft, hasMeantIt) = (0, 0, false);
        Move();
        WhenFree(Open);
    }

    protected override void Frame()
    {
        // Only time in the opened state counts, so opening and closing add nothing to the watched
        // seconds.
        if (state != State.Opened)
            return;
        seconds += world.time.delta;
        Move();
        if (seconds >= LengthSeconds)
            Close();
    }

    protected override void OnBecameInactive()
    {
        // Null gives up the picture and the figure that Show asked for.
        picture.Show(null);
        actor.Show(null);
        // Taken out of the field before the call, so it is called once, and a callback that shows
        // the next trailer doesn't have its own callback wiped.
        Action<bool>? callback = endedCallback;
        endedCallback = null;
        callback?.Invoke(seconds >= LengthSeconds);
    }

    private void Move()
    {
        // Runs from 0 to 1. The scale goes from 1.06 to 1.2 while the picture drifts from 23 to
        // -23. The .06 at the start gives the margin that keeps the drift from baring an edge.
        float share = Math.Min(1, seconds / LengthSeconds);
        picture.transform.localScale = new(1.06f + Closer * share);
        picture.sceneObject.rectangle.anchoredPosition = new(Aside * (.5f - share), 0);
        offer.sceneObject.active = seconds >= OfferAt;
        smallPrint.sceneObject.active = seconds >= SmallPrintAt;
        // The part of the entrance that is done. After .8 seconds it is .5: the actor stands at
        // -210, and three of the six hops of height 12 are over.
        float way = Math.Clamp(seconds / OfferAt, 0, 1);
        actor.sceneObject.rectangle.anchoredPosition = new(
            EntranceWay * (way - 1),
            way < 1 ? MathF.Abs(MathF.Sin(way * Steps * MathF.PI)) * 12 : 0
        );
        // Move runs on each frame, so the flag keeps the animation from starting over and over
        // once the small print is up.
        if (!hasMeantIt && seconds >= SmallPrintAt)
        {
            hasMeantIt = true;
            actor.Play("win");
        }
        // Rounded up, so the label starts at 10 and still says 1 during the last second. Show sets
        // shownLeft to 0 so that the first 10 is written.
        int left = (int)MathF.Ceiling(LengthSeconds - seconds);
        // Skips the text when the number is the same, which is so on most frames. Anything that
        // has to happen on each frame belongs above this return.
        if (left == shownLeft)
            return;
        shownLeft = left;
        timeLeft.text = left.ToString(CultureInfo.InvariantCulture);
    }
}

internal sealed class TrailerTemplate : ViewTemplate<TrailerView>
{
    public const string Path = "Metagame/UI/Widgets/Trailer";

    private const float ActorHeight = 300,
        BoardWidth = 510,
        BoardHeight = 172;

    /// <summary>Where the picture comes closer. A wide screen cuts off less below it than above.</summary>
    private static readonly Vector2 eye = new(.5f, .35f);

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("Trailer", parent, rectangle: true);
        top.rectangle.Stretch();
        CanvasGroup group = top.Add<CanvasGroup>();
        top.Add<TouchArea>();
        SceneObject scene = top.transform.AddPlace("Scene").Pin(eye, Vector2.Zero, new(1600, 900)).sceneObject;
        scene.Add<Image>();
        // Covers the whole area at 16:9 and lets the rest stick out, so no screen shape leaves
        // bars beside the picture.
        scene.Add(new KeepAspect { ratio = 16 / 9f, fit = AspectFit.Around });
        Label title = top.transform.AddText(TextStyles.SceneTitle, "ui/ID_TRAILER");
        title.rectangle.Pin(new(0, 1), new(32, -24), new(420, 60));
        Button close = top.transform.AddIconButton("button/close", name: "Close");
        close.sceneObject.rectangle.Pin(new(1, 1), new(-24, -24), new(52));
        Label left = top.transform.AddText(TextStyles.SceneTitle with { Size = 34 }, align: new(1, .5f), name: "Left");
        left.rectangle.Pin(new(1, 1), new(-90, -24), new(80, 52));
        FigureImage figure = top.transform.AddPlace("Actor").sceneObject.Add(new FigureImage { height = ActorHeight });
        figure.rectangle.Pin(new(0, 0), Vector2.Zero, new(ActorHeight));
        Image board = top.transform.AddPicture("window/speech", BoardWidth, BoardHeight, "Board");
        board.rectangle.Pin(new(0, 1), new(32, -96), new(BoardWidth, BoardHeight)); // on the sky, beside whoever stands there
        Label offer = board.transform.AddText(TextStyles.Heading with { Size = 30 }, align: new(.5f), wraps: true, name: "Offer"),
            end = board.transform.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "SmallPrint");
        offer.rectangle.Stretch(24, 56, 24, 12);
        end.rectangle.Stretch(24, 16, 24, 96);
        // Comes after the children, because the view's required parts are taken from them.
        TrailerView view = top.Add(
            new TrailerView
            {
                bornVisible = false,
                animatedPart = group,
                picture = scene.Add<LentPicture>(),
                timeLeft = left,
                actor = figure.sceneObject.Add<LentFigure>(),
                offer = offer.Get<LocalizedText>(),
                smallPrint = end.Get<LocalizedText>(),
            }
        );
        // Can only be connected once the view exists. Closing this way leaves the time short of
        // the full length, so the callback gets false.
        close.clicked = view.Close;
        return top;
    }
}
