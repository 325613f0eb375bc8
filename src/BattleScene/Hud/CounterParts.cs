/*
 * Builds a counter whose child names are a contract with the clips: HudClips moves "Counter" and
 * fades "Gain" and "Lack" by name, so a renamed child would no longer be found by its clip. The
 * animator sits on their common parent, and the caller fills the counter through AddNumber.
 */
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Hud;

/// <summary>The parts of an element's counter: an icon with its number, and the lights that flash when it changes.</summary>
internal sealed class CounterParts
{
    private const float Height = 24;

    public CounterParts(Transform parent, string name, float width, ClipSet clips)
    {
        place = parent.AddPlace(name, width, Height);
        Light("Gain", new(1, .93f, .6f, 0));
        Light("Lack", new(1, .3f, .25f, 0));
        counter = place.AddPlace("Counter", width, Height).Pin(new(.5f), Vector2.Zero, new(width, Height));
        animator = place.sceneObject.Add(new Animator { clips = clips });
    }

    public RectTransform place { get; }
    public RectTransform counter { get; }
    public Animator animator { get; }

    /// <summary>
    /// Meant for one call per counter, since each call adds another Row to the same object.
    /// </summary>
    public Label AddNumber(string icon, TextStyle style)
    {
        counter.sceneObject.Add(
            new Row
            {
                gap = 3,
                alignment = new(0, .5f),
                fillsAcross = false,
            }
        );
        counter.AddIcon(icon, "/small");
        return counter.AddText(style);
    }

    /// <summary>
    /// The colours passed in have an alpha of 0, so a light stays unseen until a clip fades it in.
    /// </summary>
    private void Light(string name, Vector4 colour)
    {
        Image light = place.AddPicture("hud/spell/chosen", 40, 40, name);
        light.rectangle.Pin(new(0, .5f), new(-9, 0), new(40));
        light.color = colour;
    }
}
