/*
 * Draws a healer's head with a band around the hair and a pincushion on top. Face paints Bun
 * first, so that the hair and the band cover its foot; Nape paints it last and mirrored, in front
 * of the hair. The front view adds pins held between the lips, which depend on the mood.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: hair out of the way under a linen band, pins between the lips, and the rest of them on top.</summary>
public sealed class HealerHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Lean,
        Mouth = Mouth.Smile,
        Freckled = true,
        HasLashes = true,
        Iris = SKColor.Parse("#5E8A6E"),
        BrowWidth = 3.6f,
        Shaded = -78,
    };
    /// <summary>
    /// These colours are fixed: the band, the cushion and its leaf stay the same whatever dyes are
    /// passed in.
    /// </summary>
    private static readonly Tone linen = "#F4EBDC",
        cushion = "#D8453E",
        leaf = "#6E9A4A";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Bun(pen, dyes);
        pen.Surface("10,-112 44,-104 62,-74 56,-38 40,-22! 34,-46", dyes.Hair, 7);
        // The face goes between two layers of hair: the first shows behind it, and the second
        // falls over the forehead, where the band then holds it down.
        face.Draw(pen, dyes, mood);
        pen.Surface("34,-58 45,-67 55,-59 51,-43 39,-38", dyes.Skin, 3, line: 2.4f);
        pen.Surface(
            "6,-124 -24,-118 -46,-94 -50,-66! -34,-82 -8,-92 18,-86 38,-58! 50,-52 58,-80 42,-112",
            dyes.Hair,
            7,
            line: 2.6f,
            inside: () => pen.Strokes(2.4f, dyes.Hair.Fold, "0,-118 -24,-104 -42,-78", "16,-116 34,-96 44,-66")
        );
        pen.Surface("-51,-92! -20,-112 20,-110 58,-88! 56,-70! 20,-92 -18,-94 -50,-74!", linen, 5, 2, 2.6f);
        // The pins need closed lips, so a mood that opens the mouth leaves them out. The three
        // share one point at -24,-15 and fan out from it by turns of 4, -9 and 17 degrees, the
        // later two drawn smaller.
        if (!mood.OpensMouth())
            foreach ((float turn, float size) in ((float, float)[])[(4, 1), (-9, .86f), (17, .8f)])
                pen.Placed(
                    -24,
                    -15,
                    () =>
                    {
                        // A thick dark line under a thin light one gives the pin its outline, so
                        // the dark one must come first.
                        pen.Line("0,0! -30,2!", 3.4f, Palette.Ink);
                        pen.Line("0,0! -30,2!", 1.5f, SKColor.Parse("#D6DCE8"));
                        pen.Stud(-32, 2, 2.4f, Palette.Health);
                    },
                    size,
                    turn
                );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-34,-24 -52,-50 -54,-86 -34,-118 4,-128 40,-116 58,-84 54,-48 36,-24 2,-14", dyes.Hair, 11, line: 2.6f, inside: () =>
            pen.Strokes(2.6f, dyes.Hair.Fold, "-10,-18 -32,-54 -20,-106", "6,-14 4,-60 6,-112", "20,-18 40,-54 28,-106")
        );
        SideFace.Draw(pen, dyes, isYoung: true);
        pen.Surface("-55,-92! 0,-104 58,-92! 58,-74! 0,-86 -55,-74!", linen, 5, 2, 2.6f);
        pen.Placed(0, 4, () => Bun(pen, dyes), mirrored: true);
    }

    private static void Bun(Pen pen, Dyes dyes)
    {
        foreach (
            (int x, int y, SKColor head) in ((int, int, SKColor)[])
                [
                    (-26, -196, Palette.Brass),
                    (4, -216, Palette.Water),
                    (34, -220, SKColors.White),
                    (64, -206, Palette.Earth),
                    (84, -176, Palette.Brass),
                ]
        )
        {
            // Every pin starts at 26,-136, deep within the cushion. The cushion is drawn after
            // them and hides that end, so they look stuck into it; drawn earlier, it would have
            // their shafts lying across it.
            pen.Line($"26,-136! {x},{y}!", 6.5f, Palette.Ink);
            pen.Line($"26,-136! {x},{y}!", 3, SKColor.Parse("#D6DCE8"));
            pen.Surface(Shapes.Oval(x, y, 9), head, 3, 2, 2.4f);
        }
        pen.Surface("-14,-112 -20,-140 -2,-168 28,-178 58,-166 72,-138 62,-110 26,-100", cushion, 12, 5, inside: () =>
            pen.Strokes(3, cushion.Fold, "26,-178 0,-150 -2,-108", "28,-178 28,-140 26,-100", "30,-178 54,-150 54,-108")
        );
        // The leaf comes last and covers the place near 28,-178 where the cushion's folds meet.
        pen.Surface("28,-160! 8,-166 2,-180! 20,-180 28,-192! 36,-180 54,-180! 48,-166!", leaf, 4, 2, 2.4f);
    }
}
