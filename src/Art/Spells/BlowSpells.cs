/*
 * Lists the pictures for spells of weapons and bodily force, each as a name, a ground colour and a
 * painter. Most painters combine pictures found by name with painters borrowed from the icon
 * classes, the effect first and the weapon or figure over it. The fork, the noose and the hook are
 * drawn here by hand.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Spells;

/// <summary>The pictures of spells that are done with weapons, fists and feet.</summary>
internal static class BlowSpells
{
    /// <summary>
    /// All copies these colours while it is being built, so they have to be declared before it.
    /// </summary>
    private static readonly SKColor red = SKColor.Parse("#8A3A32"),
        steel = SKColor.Parse("#5A6484"),
        wood = SKColor.Parse("#6E5A3E");

    // csharpier-ignore
    public static readonly SpellPicture[] All =
    [
        new("slash", red, pen =>
        {
            pen.Put("slash", 0, 8, .84f, -8);
            pen.Put(inner => ThingIcons.DrawSword(inner, 45, 1), 2, -2, 1.7f);
        }),
        new("double slash", red, pen =>
        {
            pen.Put("slash", -2, -8, .8f, -20);
            pen.Put("slash", 2, 20, .8f, -20);
        }),
        new("crossed blades", red, pen => pen.Put(StatIcons.DrawAttack, 0, 0, 2)),
        new("claws", red, pen => pen.Put("claws", 0, 0, 1.05f)),
        new("heavy blow", steel, pen =>
        {
            pen.Put("impact", 14, 18, .72f);
            pen.Put(PlaceIcons.DrawHammer, -6, -6, 1.7f);
        }),
        new("arrow", wood, pen => pen.Put("arrow", 0, 0, 1.05f, -40)),
        new("aimed shot", wood, pen => pen.Put(StatIcons.DrawRange, 0, 0, 2.1f)),
        new("thrown axe", steel, pen => pen.Put("thrown axe", 0, 0, 1.3f, -42)),
        new("thrown dagger", steel, pen =>
        {
            pen.Put("thrown dagger", -8, 16, .9f, -30);
            pen.Put("thrown dagger", 6, -12, 1.1f, -30);
        }),
        new("letter", wood, pen =>
        {
            pen.Put(ThingIcons.DrawLetter, 2, 8, 1.8f, -8);
            pen.Put("thrown dagger", -4, -10, 1.2f, 42);
        }),
        new("spear", steel, pen => pen.Put("thrown spear", 0, 0, .92f, -42)),
        new("fork", wood, pen =>
        {
            // The tines are 6 wide and 12 apart, so the left one spans x -15 to -9. They end at y
            // -8, behind the crossbar drawn afterwards, which covers -14 to -7.
            foreach (int tine in (int[])[-1, 0, 1])
                pen.Inked(
                    ink =>
                        ink.Surface(
                            $"{tine * 12 - 3},-40! {tine * 12 + 3},-40! {tine * 12 + 3},-8! {tine * 12 - 3},-8!",
                            SKColor.Parse("#C9CFD8"),
                            2,
                            line: 0
                        ),
                    2.4f
                );
            pen.Inked(ink => ink.Surface("-16,-14! 16,-14! 16,-7! 4,-7! 4,44! -4,44! -4,-7! -16,-7!", "#B98452", 3, line: 0), 2.4f);
        }),
        new("snare", wood, pen =>
        {
            pen.Put("vine", -16, 34, .8f, -8);
            Shape noose = "-6,-34! -2,-12 18,-6 24,10 8,24 -14,18 -18,2 -4,-10";
            // The same shape is stroked in ink and then in rope colour, which leaves an edge of
            // 2.2 on both sides. The other order would hide the rope.
            pen.Line(noose, 9, Palette.Ink);
            pen.Line(noose, 4.6f, SKColor.Parse("#E2C48E"));
        }),
        new("charge", red, pen =>
        {
            pen.Put("impact", 22, -4, .7f);
            // The streaks trail on the left and the impact lies on the right, which gives the
            // charge its direction.
            foreach (float y in (float[])[-16, 4, 22])
                pen.Put("breeze", -26, y, .5f);
            pen.Put(ElementIcons.Moves, 0, 4, 1.5f);
        }),
        new("pull", wood, pen =>
        {
            // Chain and hook share the turn of -38. The step between them, 30 across and 24 up,
            // has nearly the same slope, so the hook continues the line of the chain. Change one
            // and the other has to follow.
            pen.Put("chain", -12, 12, .84f, -38);
            pen.Put(Hook, 18, -12, 1.1f, -38);
        }),
        new("push", steel, pen =>
        {
            pen.Put("gust", 10, 2, .6f);
            pen.Put(ActionIcons.DrawPalm, -12, 2, 1.5f);
        }),
        new("rage", red, pen =>
        {
            pen.Put("flame", 0, 36, 1.1f);
            pen.Put(PeopleIcons.DrawOrc, 0, 8, 1.5f);
        }),
    ];

    private static void Hook(Pen pen)
    {
        Shape hook = "-14,0 4,0 14,-8 12,-20 2,-22";
        // The ink is shifted down and to the right, so its edge is thicker below (2.8 + 1) than
        // above (2.8 - 1). The white line is shifted the opposite way, which puts the light at the
        // upper left. These shifts turn along with the hook.
        pen.Line(hook.Moved(.6f, 1), 12, Palette.Ink);
        pen.Line(hook, 6.4f, SKColor.Parse("#A9A4BC"));
        pen.Line(hook.Moved(-.6f, -1), 2.2f, SKColors.White);
    }
}
