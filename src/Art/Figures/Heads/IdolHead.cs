/*
 * Paints a stone head with a ruined tower on top, from the front in Face and from behind in Nape.
 * Eyes, nose and mouth are cut here from plain shapes instead of going through a HumanFace, so the
 * mood is handled here too. Both views call Tower first and then set the head over its foot. Stone
 * takes the skin colour from Dyes, while moss has a colour of its own.
 */
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a face from before there were names, and what is left of a tower on top of it.</summary>
public sealed class IdolHead : Head
{
    private static readonly Tone moss = "#7E9E4E";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        // Only Mood.Hurt changes the picture. Any other mood gets the lit eyes and the narrow
        // mouth.
        bool hurt = mood == Mood.Hurt;
        Tone stone = dyes.Skin;
        Tower(pen, stone);
        pen.Surface("-58,-112! -64,-60! -58,-14! -34,12! 20,10! 50,-16! 60,-64! 54,-112! 0,-122!", stone, 15, 6, 3.4f);
        pen.Surface("-70,-84! -66,-104! -10,-100! 62,-108! 68,-88! 14,-76! -10,-64! -26,-74!", stone, 8, 6, 3.2f);
        // The eyes are uneven on purpose of the numbers: half-widths 11 and 15. For 14 and 15 the
        // socket spans x -1 to 29 at the top and 1 to 27 below. The glow is inset by 4, from 3 to
        // 25; when hurt it shrinks to a dim line between the same two x values.
        foreach ((int x, int width) in ((int, int)[])[(-40, 11), (14, 15)])
        {
            pen.Surface($"{x - width},-66! {x + width},-70! {x + width - 2},-50! {x - width + 2},-48!", Palette.Ink, 0, alone: false);
            if (hurt)
                pen.Line($"{x - width + 4},-56! {x + width - 4},-58!", 3, dyes.Glow.Shadow);
            else
                pen.Fill($"{x - width + 4},-62! {x + width - 4},-65! {x + width - 6},-54! {x - width + 6},-53!", dyes.Glow.Colour);
        }
        pen.Surface("-24,-74! -34,-30! -26,-22! -6,-24! -4,-70!", stone, 6, 5, 3);
        // The hurt mouth gapes from y -18 to 6, the usual one from -14 to 0.
        pen.Surface(
            hurt ? "-42,-14! -14,-16! 20,-18! 16,4! -34,6!" : "-42,-10! -14,-12! 20,-14! 16,-4! -36,0!",
            Palette.Ink,
            0,
            alone: false,
            inside: () =>
            {
                // Gaps between teeth at x -32, -20, -8, 4 and 16. They run from y -20 to 8, which
                // is taller than either mouth, so one loop serves both.
                for (int x = -32; x < 18; x += 12)
                    pen.Line($"{x},-20! {x},8!", 2.4f, stone.Colour);
            }
        );
        pen.Brush("40,-100 30,-80 42,-60 34,-40", 3.4f, stone.Fold);
        pen.Fill("-60,-30 -50,-22 -40,-26 -34,-12 -46,-2 -56,-12", moss.Colour);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Tower(pen, dyes.Skin);
        pen.Surface("-58,-112! -64,-60! -54,-8! -24,12! 26,12! 54,-8! 64,-60! 58,-112! 0,-122!", dyes.Skin, 17, 6, 3.4f, inside: () =>
        {
            pen.Brush("-20,-104 -8,-70 -22,-40 -12,-10", 3.6f, dyes.Skin.Fold);
            pen.Fill("-70,-110 -30,-100 0,-108 40,-98 70,-110 60,-84 40,-88 20,-76 0,-92 -30,-80 -50,-92", moss.Colour);
        });
    }

    private static void Tower(Pen pen, Tone stone)
    {
        // The plant comes before the masonry so that the stones hide its roots. The tower reaches
        // down to y -108, below the top of the head, and therefore has to be painted before the
        // head in both views.
        pen.Surface("20,-130 34,-164 60,-182! 50,-158 62,-150! 44,-136 34,-122", moss, 5, 3, 2.8f);
        pen.Surface(
            "-46,-110! -48,-156! -32,-158! -32,-144! -14,-146! -14,-164! 6,-166! 6,-146! 20,-144! 30,-128! 44,-124! 44,-108!",
            stone,
            12,
            5,
            3.4f,
            inside: () =>
            {
                pen.Line("-50,-128! 40,-130!", 2.6f, stone.Fold);
                foreach (Shape joint in (Shape[])["-28,-144! -28,-130!", "0,-146! 0,-130!", "-14,-128! -14,-110!", "18,-130! 18,-108!"])
                    pen.Line(joint, 2.6f, stone.Fold);
            }
        );
    }
}
