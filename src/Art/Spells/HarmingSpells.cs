/*
 * Holds the scenes of poison, curses and draining, grouped by three ground colours, with a colour
 * of its own for sleep. SpellBook reads the list and calls an action when it draws that picture.
 * Weakness and broken armour borrow HelpingSpells.Raise with the arrow turned down, so a change
 * there alters both helpful and harmful pictures.
 */
using SkiaSharp;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Spells;

/// <summary>The pictures of spells that harm: poison, curses, weakness.</summary>
internal static class HarmingSpells
{
    /// <summary>
    /// All takes these values as it is initialised. Below it they would still be default,
    /// transparent colours at that moment.
    /// </summary>
    private static readonly SKColor poison = SKColor.Parse("#4E6A2E"),
        curse = SKColor.Parse("#56347E"),
        blood = SKColor.Parse("#7A2440");

    // csharpier-ignore
    public static readonly SpellPicture[] All =
    [
        new("poison", poison, pen =>
        {
            // The clouds come first, at .84, .924 and 1.008 of their size, so that the skull and
            // bubbles stay in front.
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-20, 18, 1), (22, 14, 1.1f), (0, 26, 1.2f)])
                pen.Put("poison cloud", x, y, size * .84f);
            pen.Put("skull", 0, -6, 1.3f);
            pen.Put("bubble", 28, -20, .8f);
            pen.Put("bubble", -28, -12, .6f);
        }),
        new("poison flask", poison, pen =>
        {
            pen.Put("poison flask", 0, 4, 1.9f, 24);
            foreach ((float x, float y, float size) in ((float, float, float)[])[(26, -18, .7f), (32, -4, .5f), (14, -30, .6f)])
                pen.Put("bubble", x, y, size);
        }),
        new("poison blade", poison, pen =>
        {
            // The blade lies beneath its bubbles here, whereas the burning blade is drawn over its
            // flames.
            pen.Put(inner => ThingIcons.DrawSword(inner, 45, 1), 0, 0, 2);
            foreach ((float x, float y, float size) in ((float, float, float)[])[(20, 10, 1), (8, 24, .8f), (32, -6, .7f)])
                pen.Put("bubble", x, y, size);
        }),
        new("curse", curse, pen => pen.Put("curse eye", 0, 0, 1.25f)),
        new("soul flame", curse, pen =>
        {
            pen.Put("curse flame", -22, 34, .66f, -10);
            pen.Put("curse flame", 22, 34, .66f, 10);
            pen.Put("curse flame", 0, 42, 1.06f);
        }),
        new("candles", curse, pen =>
        {
            // The middle candle comes last and starts 12 higher: it is 50 tall, the outer two 38,
            // as all of them end at y = 44.
            foreach ((float x, float y) in ((float, float)[])[(-22, 6), (22, 6), (0, -6)])
            {
                // Drawn before the wax, so that the candle covers the foot of its flame.
                pen.Put("curse flame", x, y - 2, .42f);
                // For (0, -6) the outline reads "-8,-6! 0,-9 8,-6! 8,44! -8,44!". The coordinates
                // are whole numbers, so the text needs no decimal separator, which would depend on
                // the culture.
                pen.Inked(ink => ink.Surface($"{x - 8},{y}! {x},{y - 3} {x + 8},{y}! {x + 8},44! {x - 8},44!", "#F3E6C8", 4, 2, 0), 2.4f);
            }
        }),
        new("bell", curse, pen =>
        {
            pen.Put("curse wave", 0, 10, .66f);
            pen.Put(ThingIcons.DrawBell, 0, 0, 2.1f, 12);
        }),
        new("dark orb", curse, pen => pen.Put("curse orb", 0, 0, 1.5f)),
        new("weakness", curse, pen => HelpingSpells.Raise(pen, StatIcons.DrawMight, up: false)),
        new("broken armour", curse, pen => HelpingSpells.Raise(pen, StatIcons.DrawArmor, up: false)),
        new("slowness", curse, pen =>
        {
            pen.Put(ElementIcons.Moves, 2, -4, 1.5f);
            pen.Put("chain", 0, 20, .9f, -8);
        }),
        new("sleep", SKColor.Parse("#34407A"), pen =>
        {
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-20, 22, 1), (2, 0, 1.4f), (24, -24, 1.9f)])
                pen.Put("sleep", x, y, size, 8);
        }),
        new("drain", blood, pen =>
        {
            // The health sign stands left of the middle and low, which leaves the upper right for
            // the drops.
            pen.Put(ElementIcons.Health, -8, 10, 1.3f);
            foreach ((float x, float y, float size) in ((float, float, float)[])[(14, -8, 1), (24, -22, .9f), (8, -26, .7f)])
                pen.Put("blood drop", x, y, size * 1.3f, 30);
        }),
        new("fear", blood, pen => pen.Put(PeopleIcons.DrawSkull, 0, 0, 2.1f)),
    ];
}
