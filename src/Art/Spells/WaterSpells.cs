/*
 * Lists the scenes of the water and ice spells, which differ in their ground colour. SpellBook
 * adds the list to the others and runs an action within its round clip when the picture is drawn,
 * so the calls inside an action are layers from back to front.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Spells;

internal static class WaterSpells
{
    private static readonly SKColor ground = SKColor.Parse("#2B5590"),
        frost = SKColor.Parse("#4C7DB0");

    /// <summary>
    /// Copies the two colours above while it is initialised, so it must stay below them.
    /// </summary>
    public static readonly SpellPicture[] All =
    [
        new("wave", ground, pen => pen.Put("breaker", 4, 32, .62f)),
        new("water ball", ground, pen =>
        {
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-32, 24, .8f), (-22, 4, .7f), (-14, 28, .9f)])
                pen.Put("drop", x, y, size, 50);
            pen.Put("water ball", 8, -4, 1.3f);
        }),
        new("splash", ground, pen => pen.Put("splash", 0, 32, .78f)),
        new("anchor", ground, pen =>
        {
            pen.Put("ripple", 0, 32, .5f);
            pen.Put("anchor", 0, 34, .56f);
        }),
        new("bubble", ground, pen =>
        {
            // The helmet comes first to be seen through the bubble: a fill of .3 opacity, then the
            // outline on the same oval, then a white shine.
            pen.Put(ThingIcons.DrawHelmet, 0, 6, 1.3f);
            pen.Fill(Shapes.Oval(0, 2, 34), SKColor.Parse("#8FE0F0"), .3f);
            pen.Line(Shapes.Oval(0, 2, 34), 3, SKColor.Parse("#D8F6FF"), closed: true);
            pen.Brush("-22,-8 -14,-22 0,-27", 5, SKColors.White.Faded(.9f));
            pen.Put("ripple", 0, 40, .3f);
        }),
        new("healing rain", ground, pen =>
        {
            // The drops keep to the edge of the field and leave the middle to the health sign.
            foreach ((float x, float y) in ((float, float)[])[(-28, -20), (-10, -32), (14, -28), (30, -14), (-30, 12), (30, 16)])
                pen.Put("drop", x, y, .9f);
            pen.Put(ElementIcons.Health, 0, 8, 1.3f);
        }),
        new("ice shard", frost, pen =>
        {
            // All three share the tilt of -24, so they fly the same way.
            pen.Put("ice shard", -12, -16, .8f, -24);
            pen.Put("ice shard", 8, 4, 1.3f, -24);
            pen.Put("ice shard", -10, 26, .7f, -24);
        }),
        new("freeze", frost, pen =>
        {
            // The ice block follows the helmet, to enclose it.
            pen.Put(ThingIcons.DrawHelmet, 0, 4, 1.4f);
            pen.Put("ice block", 0, 42, .56f);
        }),
    ];
}
