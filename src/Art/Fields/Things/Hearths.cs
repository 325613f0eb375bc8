/*
 * Draws the cells that do something to a fighter: fire, spring, bog, mud, spikes, and the plates
 * and posts that carry a sign. Fire and spring have a separate method for their floor. Shrine and
 * Post draw nothing themselves but return a DrawThing that does so when it is called with a pen
 * and a land. Ground, Plate and Ring hold the shared parts, and Strengthens and Weakens the sign
 * with its arrow; other prizes call Strengthens directly. Within a method the order of calls is
 * the order from back to front.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Effects;

namespace Viruzurive.Art.Fields.Things;

/// <summary>
/// Cells that affect the fighters who step on them. Those that heal and bless are round and bright, those that hurt are ragged and dark.
/// </summary>
internal static class Hearths
{
    /// <summary>
    /// The last two tell good from bad at a glance: gold for panes, plates and arrows that
    /// strengthen, violet for those that weaken.
    /// </summary>
    private static readonly SKColor cream = SKColor.Parse("#FFF6EC"),
        strong = SKColor.Parse("#FFD25A"),
        weak = SKColor.Parse("#A07AD6");

    public static void Fire(Pen pen, LandPalette land)
    {
        // The large flame comes third, over the two behind it, and the small ones last at the
        // front. Flames left of the middle turn one way and those right of it the other, so the
        // fire spreads like a fan.
        foreach (
            (float x, float y, float size, float turn) in ((float, float, float, float)[])
                [(-26, -8, .62f, -6), (27, -8, .66f, 6), (0, 12, 1, 0), (-40, 12, .42f, -8), (38, 14, .44f, 8)]
        )
            pen.Placed(x, y, () => FireEffects.Flame(pen), size, turn);
    }

    public static void FireFloor(Pen pen, LandPalette land)
    {
        // The glow lies under the half-clear pane and tints it. The ash that follows is nearly
        // solid, so the light remains mostly around its edge.
        pen.Glow(0, 0, 110, 68, SKColor.Parse("#FF9A3A"), .5f);
        Ground(pen, SKColor.Parse("#3A2230"), .5f, Palette.Fire);
        pen.Fill("-62,2 -40,-20 -12,-27 18,-32 44,-18 64,0 40,17 10,33 -20,27 -44,20", SKColor.Parse("#2E2029"), .92f);
        foreach (
            Shape ember in (Shape[])
                ["-50,4 -28,8 -10,2", "-20,20 -4,14 10,22", "16,18 30,6 52,4", "-30,-14 -14,-8 0,-16", "14,-22 24,-10 40,-12"]
        )
        {
            pen.Brush(ember, 4.5f, Palette.Fire);
            pen.Brush(ember, 2, SKColor.Parse("#FFD25A"));
        }
    }

    public static void Spring(Pen pen, LandPalette land)
    {
        // Both rings draw from this one sequence. The sizes of the front stones therefore depend
        // on how many stones the back ring has taken before them.
        Random chance = new(3);
        // This arc from 1.06 to 1.94 has negative sines, so its stones lie above the middle,
        // behind the water. The arc from 0 to 1 is drawn after the water and stands in front of
        // it.
        Ring(pen, chance, 1.06f, 1.94f, 7);
        Shape water = Shapes.Oval(0, -1, 50, 29);
        pen.Fill(water, SKColor.Parse("#57A6B0"));
        // The lighter oval is 5 lower than the water and would reach y 33, beyond the edge at 28;
        // Within holds it back. The strip left dark at the top looks like the shaded bank.
        pen.Within(water, () =>
        {
            pen.Fill(water.Moved(-3, 5), SKColor.Parse("#A9E2DC"));
            pen.Fill(water.Scaled(.66f).Moved(2, 5), SKColor.Parse("#C4EFE6"));
        });
        pen.Line(Shapes.Oval(2, 3, 22, 11), 2, SKColors.White.Faded(.8f));
        Ring(pen, chance, 0, 1, 8);
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-14, -34, .8f), (12, -52, 1.1f), (28, -24, .6f)])
            pen.Placed(x, y, () => HealingEffects.Cross(pen), size);
        Plants.Seat(pen, land, 8, .9f, (-58, 22), (-30, 40), (34, 38), (60, 18));
    }

    public static void SpringFloor(Pen pen, LandPalette land)
    {
        Ground(pen, cream, .4f, SKColor.Parse("#FFB9B4"));
        // Here the glow lies over the pane and brightens it, unlike on the fire's floor, where it
        // goes below.
        pen.Glow(0, -4, 100, 64, SKColor.Parse("#FFE9D8"), .7f);
        pen.CastShadow(64, 36, 26, .34f);
    }

    /// <summary>A bog, which poisons. It fills its cell to the edge, so that many of them are one marsh.</summary>
    public static void Bog(Pen pen, LandPalette land)
    {
        SKColor mire = SKColor.Parse("#4E5B48"),
            slime = SKColor.Parse("#8FAE46");
        pen.Flat(() =>
        {
            pen.Fill(Shapes.Box(-50, -50, 100, 100, 22), SKColor.Parse("#2C3433"));
            // Leaves 4 of the darker box visible on each side, a border where two bogs meet.
            pen.Fill(Shapes.Box(-46, -46, 92, 92, 19), mire);
        });
        Shape scum = "-52,4 -34,-12 -8,-22 18,-18 46,-6 50,6 24,14 6,26 -18,22 -34,10";
        pen.Fill(scum, slime, .75f);
        pen.Fill("-26,8 -10,0 12,4 22,10 4,16 -16,14", SKColor.Parse("#C3DC6A"), .8f);
        pen.Brush("-64,-2 -40,-18 -14,-32", 3, slime.Faded(.7f), .2f, .4f);
        // The sizes are in tenths: 8 places a bubble at a scale of .8.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-30, -2, 8), (30, -2, 9), (12, 14, 5), (-48, 10, 4)])
            pen.Placed(x, y, () => PoisonEffects.Bubble(pen), size / 10);
        // Each reed is a curve from y 6 upwards that has most of its lean near the tip. The first
        // goes from (46,6) by (46.9,-9.6) to (49,-20).
        foreach ((float x, float lean, float high) in ((float, float, float)[])[(46, 3, 26), (52, 7, 34), (58, 10, 22)])
            pen.Brush(
                Shapes.Through(new(x, 6), new(x + lean * .3f, 6 - high * .6f), new(x + lean, 6 - high)),
                3.4f,
                SKColor.Parse("#3F5330"),
                .1f,
                .6f
            );
        // Drawn last, so that neither scum nor bubbles cover the sign of the poison.
        pen.Placed(0, -10, () => PoisonEffects.Skull(pen), .58f);
    }

    /// <summary>Mud, which slows fighters down.</summary>
    public static void Mud(Pen pen, LandPalette land)
    {
        Shape pool = "-66,0 -46,-18 -16,-30 18,-28 52,-18 66,2 44,22 10,34 -24,30 -52,18";
        // Starts from the soil of the land, and the pool, waves and prints are mixed from it in
        // turn, so one change here alters the whole cell.
        SKColor mud = land.Soil.Mix(Palette.Violet, .25f);
        Ground(pen, mud, .35f, Palette.Moves);
        pen.Fill(pool, mud.Mix(Palette.Ink, .55f));
        // Slightly smaller and moved down, it leaves the dark pool visible as a bank: almost 4 at
        // the top and next to nothing at the bottom.
        pen.Fill(pool.Scaled(.94f).Moved(1, 2), mud);
        foreach (Shape wave in (Shape[])["-44,4 -20,-4 4,4", "0,-12 22,-18 42,-8", "-10,20 14,14 36,18", "-30,-12 -14,-18 0,-16"])
        {
            pen.Brush(wave.Moved(0, 2), 5, mud.Mix(Palette.Ink, .3f));
            pen.Brush(wave, 3.4f, mud.Mix(land.StoneLit, .35f));
        }
        // The prints share a turn of 50 and differ around it, at 26, 62 and 38, like steps that go
        // one way.
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(-18, 8, -24), (6, 0, 12), (28, 8, -12)])
            pen.Placed(x, y, () => pen.Fill("-5,7 -6,-4 0,-9 6,-4 5,7 0,9", mud.Mix(Palette.Ink, .6f)), .8f, turn + 50);
    }

    /// <summary>Iron spikes under the grass.</summary>
    public static void Spikes(Pen pen, LandPalette land)
    {
        Ground(pen, SKColor.Parse("#3A2A3A"), .5f, Palette.Theirs);
        Tone steel = new(SKColor.Parse("#B9C0CC"), SKColor.Parse("#6C728C"), SKColors.White, Palette.Ink);
        // Rows run from 1 down to -1 because a larger grid y lies farther back, as with the basalt
        // columns. Spikes in front then cover the feet of those behind.
        for (int row = 1; row >= -1; row--)
        for (int column = -1; column <= 1; column++)
        {
            System.Numerics.Vector2 foot = Grid.Paper(column * .27f, row * .27f);
            // At makes the foot the new 0,0, so the same hole and blade serve all nine spikes.
            pen.At(foot, () =>
            {
                pen.Dot(0, 1, 11, Palette.Ink, 6);
                pen.Inked(
                    ink =>
                        ink.Surface("-6.4,0! 0,-32! 6.4,0! 0,3!", steel, 4, 0, 0, inside: () =>
                            ink.Fill("-8,2! 0,-34! 0,4!", SKColors.White.Faded(.6f))
                        ),
                    2
                );
            });
        }
    }

    /// <summary>A round plate that gives what its sign says.</summary>
    public static DrawThing Shrine(SKColor light, Action<Pen> sign) =>
        (pen, land) =>
        {
            // Runs at each call of the returned delegate, and sign runs with it. A sign that does
            // nothing leaves an empty plate, which is how BellRope gets a base for its rope.
            pen.Glow(0, 0, 96, 60, light.Mix(SKColors.White, .4f), .55f, .3f);
            Plate(pen, land, Shapes.Oval(0, 0, 60, 39), light);
            pen.Placed(0, -6, () => sign(pen), .92f);
        };

    /// <summary>
    /// A cell that strengthens or weakens the unit on it: an arrow up on a plate with gold, or an arrow down on violet ground. The
    /// weakening one is drawn flat, since some maps cover half of the field with it.
    /// </summary>
    public static DrawThing Post(bool strengthens, Action<Pen> sign) =>
        (pen, land) =>
        {
            // The weak cell returns here without a plate, so it gets only the pane, the sign and
            // the arrow.
            if (!strengthens)
            {
                pen.Flat(() => pen.Pane(-50, -50, weak, .3f, weak, .5f, 2.4f));
                Weakens(pen, sign);
                return;
            }
            pen.Flat(() => pen.Pane(-50, -50, strong, .34f, strong, 1, 3.4f));
            // The corners are given in grid units, so the plate takes the slant of the cell, with
            // a margin to the pane's edge at .5.
            Plate(
                pen,
                land,
                Shapes.Angular(Grid.Paper(-.36f, -.36f), Grid.Paper(.36f, -.36f), Grid.Paper(.36f, .36f), Grid.Paper(-.36f, .36f)),
                strong
            );
            Strengthens(pen, sign);
        };

    /// <summary>Draws the sign of what this cell strengthens, and a golden arrow up.</summary>
    public static void Strengthens(Pen pen, Action<Pen> sign)
    {
        // Sign and arrow stand side by side around the caller's 0,0, the sign at -13 and the arrow
        // at 23. Callers such as Ward and Axe wrap the call in Placed to move or shrink both
        // together.
        pen.Placed(-13, -5, () => sign(pen), .86f);
        Tone arrow = new(strong, strong.Shaded(), strong.Lit(.6f), Palette.Ink);
        pen.Placed(
            23,
            -3,
            () => pen.Inked(ink => ink.Surface("0,-17! 13,-2! 6,-2! 6,14! -6,14! -6,-2! -13,-2!", arrow, 3, 2, 0), 2.6f),
            .8f
        );
    }

    /// <summary>Draws the sign of what this cell weakens, and a violet arrow down.</summary>
    public static void Weakens(Pen pen, Action<Pen> sign)
    {
        pen.Placed(-12, 0, () => sign(pen), .7f);
        // The outline is that of the golden arrow; the turn of 180 makes it point down. It is a
        // plain fill without ink, in keeping with the flat pane.
        pen.Placed(18, 1, () => pen.Fill("0,-17! 13,-2! 6,-2! 6,14! -6,14! -6,-2! -13,-2!", weak.Shaded()), .74f, 180);
    }

    /// <summary>
    /// Draws a stone slab with a coloured line set into it. The outline has to be centred on 0,0,
    /// or the scaled line would not keep an even distance from the edge.
    /// </summary>
    private static void Plate(Pen pen, LandPalette land, Shape outline, SKColor inlay)
    {
        Tone stone = new(
            land.StoneLit.Mix(land.Stone, .3f),
            land.StoneDark,
            land.StoneLit.Mix(SKColors.White, .5f),
            land.StoneDark.Mix(Palette.Ink, .4f)
        );
        pen.Inked(
            ink =>
            {
                // The lower copy shows 6 below the top and becomes the slab's side.
                ink.Surface(outline.Moved(0, 6), land.StoneDark, 0, line: 1.4f);
                ink.Surface(outline, stone, 4, 2, 1.6f);
            },
            2.4f
        );
        // The dark groove is 4.4 wide and the inlay 2.4, so the groove shows by 1 on both sides of
        // the colour.
        pen.Line(outline.Scaled(.82f), 4.4f, stone.Fold.Faded(.7f), closed: true);
        pen.Line(outline.Scaled(.82f), 2.4f, inlay, closed: true);
    }

    private static void Ground(Pen pen, SKColor fill, float opacity, SKColor edge) =>
        pen.Flat(() => pen.Pane(-50, -50, fill, opacity, edge, 1, 3.6f));

    /// <summary>
    /// Sets stones at equal steps of angle along an ellipse of 53 by 32; from and to count in half
    /// turns. Both ends get a stone, hence count - 1, and count must be at least 2. From 1.06 to
    /// 1.94 with 7 stones, the fourth is at 1.5, which gives (0,-32), the top.
    /// </summary>
    private static void Ring(Pen pen, Random chance, float from, float to, int count)
    {
        Tone marble = new(SKColor.Parse("#CDB8A6"), SKColor.Parse("#CDB8A6"), SKColors.White, Palette.Ink);
        for (int i = 0; i < count; i++)
        {
            (float sin, float cos) = MathF.SinCos((from + (to - from) * i / (count - 1)) * MathF.PI);
            pen.Placed(
                cos * 53,
                sin * 32,
                () => pen.Inked(ink => ink.Surface("-15,3 -13,-10! 0,-15 13,-9! 15,3 6,10 -9,10", marble, 0, line: 2, inside: () =>
                        {
                            // The points at x 304 lie far beyond the stone, so the shade covers
                            // its whole right side and only the outline ends it.
                            ink.Fill("4,-3! 4,14! 304,74! 304,-63!", SKColor.Parse("#8D7A8C"));
                            ink.Fill("-16,-9! 0,-20! 16,-9! 2,-3!", SKColor.Parse("#F6E9D0"));
                        })),
                chance.Between(.92f, 1.15f)
            );
        }
    }
}
