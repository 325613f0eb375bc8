/*
 * Builds an event's framed picture and fills it. AddStamp creates the frame and the two images
 * once, when a view is built; GameEventIconView.Show then sets the images by name and
 * GameEventHeader.Colorize swaps the frame, each time an event is shown.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Events;

namespace Viruzurive.Metagame.Events.Window;

/// <summary>An event's picture: its subject in front of a background.</summary>
public sealed class GameEventIconView : ComponentUnderProfiler
{
    private const string Backgrounds = "Metagame/Sprites/Events/Backgrounds/back_",
        Foregrounds = "Metagame/Sprites/Events/Foregrounds/";

    public required Image background { get; init; }
    public required Image foreground { get; init; }

    public void Show(GameEventIcon icon)
    {
        background.Lend(Backgrounds + icon.background);
        foreground.Lend(Foregrounds + icon.foreground);
    }
}

/// <summary>A frame whose colour says what an event wants: blue is fought for, yellow found, pink given.</summary>
public sealed class GameEventHeader : ComponentUnderProfiler
{
    /// <summary>
    /// Any colour but blue and pink gets the legendary frame, so an unlisted value doesn't throw.
    /// </summary>
    public void Colorize(GameEventHeaderColor color) =>
        Get<Image>().sprite = world.Picture(
            color switch
            {
                GameEventHeaderColor.Blue => "portrait/rare",
                GameEventHeaderColor.Pink => "portrait/epic",
                _ => "portrait/legendary",
            }
        );
}

internal static class GameEventStamps
{
    private const float Band = 10,
        Aspect = 300f / 170;

    /// <summary>Adds an event's picture with its frame, a <see cref="GameEventHeader"/>.</summary>
    public static GameEventIconView AddStamp(this Transform parent, float height)
    {
        // This frame only stands until Colorize picks another.
        Image frame = parent.AddPicture("portrait/rare", name: "Stamp");
        // Must sit on the same object as the frame's image, because Colorize looks the image up
        // there.
        frame.sceneObject.Add<GameEventHeader>();
        RectTransform window = frame.transform.AddPlace("Inside").Stretch(Band, Band, Band, Band);
        window.sceneObject.Add<Viewport>();
        // The band is taken off at top and bottom: a height of 132 leaves 112.
        float inside = height - 2 * Band;
        Image background = window.AddPlace("Place").sceneObject.Add<Image>(),
            foreground = window.AddPlace("Thing").sceneObject.Add<Image>();
        // With 112 inside, the width is 112 * 300 / 170 + 2, about 199.6.
        background.rectangle.Pin(new(.5f), Vector2.Zero, new(inside * Aspect + 2, inside));
        // A square of 92 percent of the inner height, about 103 for 112.
        foreground.rectangle.Pin(new(.5f), new(0, -1), new(inside * .92f));
        return frame.sceneObject.Add(new GameEventIconView { background = background, foreground = foreground });
    }
}
