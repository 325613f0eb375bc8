/*
 * Lists the scenes of the earth and plant spells, each as a name, a ground colour and a drawing
 * action. Building the list draws nothing: SpellBook gathers it with the other lists and runs an
 * action inside a round clip, where 0,0 is the middle and 50 the reach. Calls within an action
 * paint in order, so later ones lie on top.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Effects;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Spells;

internal static class EarthSpells
{
    /// <summary>
    /// Static fields are set from top to bottom and All copies both colours while it is built, so
    /// they must stay above it.
    /// </summary>
    private static readonly SKColor ground = SKColor.Parse("#7A5236"),
        leaf = SKColor.Parse("#3E7048");

    // csharpier-ignore
    public static readonly SpellPicture[] All =
    [
        new("thrown rock", ground, pen =>
        {
            foreach (float y in (float[])[-8, 10, 26])
                pen.Put("breeze", -24, y + 2, .5f, -24);
            pen.Put("thrown rock", 10, -4, 1.15f);
        }),
        new("stone spikes", ground, pen =>
        {
            pen.Put("stone spike", -22, 36, .62f, -12);
            pen.Put("stone spike", 24, 36, .66f, 12);
            pen.Put("stone spike", 0, 42, .9f);
        }),
        new("quake", ground, pen =>
        {
            pen.Put("earth crack", 0, 10, .72f);
            // x serves as the tilt too: the chips at -24, 2 and 26 are turned by that many
            // degrees.
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-24, -14, 1.2f), (2, -26, 1.5f), (26, -12, 1.1f)])
                pen.Put("stone chip", x, y, size, x);
        }),
        new("stone skin", ground, pen =>
        {
            // The lambda supplies the shield's colour, since Put hands its action nothing but the
            // pen.
            pen.Put(inner => StatIcons.DrawShield(inner, SKColor.Parse("#A89890")), 0, 0, 2);
            foreach (Shape line in (Shape[])["-18,-8 -6,-2 -10,10", "6,-22 12,-8 4,4", "10,14 2,20 4,28"])
                pen.Brush(line, 3, Palette.Ink.Faded(.7f));
        }),
        new("vines", leaf, pen =>
        {
            pen.Put("vine", -20, 40, .86f, -10);
            pen.Put("vine", 22, 40, .8f, 12, mirrored: true);
            pen.Put("vine", 2, 44, 1);
        }),
        new("roots", leaf, pen =>
        {
            pen.Put(ElementIcons.Moves, 2, -8, 1.35f);
            pen.Put("roots", 0, 22, .66f);
        }),
        new("mushrooms", leaf, pen =>
        {
            pen.Put("heal wave", 0, 22, .5f);
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-24, 22, .8f), (26, 20, .7f), (0, 30, 1.2f)])
                pen.Put(SignEffects.Mushroom, x, y, size);
        }),
        new("growth", leaf, pen => pen.Put(ElementIcons.Earth, 0, 2, 1.8f)),
    ];
}
