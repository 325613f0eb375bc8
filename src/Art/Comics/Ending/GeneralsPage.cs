/*
 * Paints one night scene from back to front, so the order of the calls in Draw decides what hides
 * what. ListSheet supplies the sky, the dimming of the land, the seated soldiers and the hanging
 * paper, while the crown and the helmets are private helpers drawn around their own origin and
 * then placed. The paper goes on last, so it hangs in front of everything else.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: the generals sit on the rim of a crater like a crown, their helmets beside them.</summary>
internal static class GeneralsPage
{
    /// <summary>
    /// Goes to both Sky and Dim, so that land and sky keep the same hour. At 1 the sky gets 91
    /// stars and the land a dark layer at .5 opacity.
    /// </summary>
    private const float Night = 1;

    private static readonly Tone rock = new("#6A5878", "#3A2E52", "#E08A6A", "#30264A");

    public static void Draw(Pen pen, FighterBook cast)
    {
        ListSheet.Sky(pen, Night);
        pen.Distance("embers", (1, 300), (3, 350));
        ListSheet.Dim(pen, Night);
        pen.Glow(830, 360, 560, 260, SKColor.Parse("#FF7A3A"), .7f);
        // Must come before the rock: the foot of the crown reaches down to y 480, and the rock,
        // whose rim lies near y 440, covers it.
        Crown(pen, 830, 400, 1, SKColor.Parse("#4A3C62"));
        pen.Glow(830, 400, 330, 90, SKColor.Parse("#FFB05A"), .8f);
        pen.Inked(
            ink =>
                ink.Surface(
                    "440,660! 452,520! 500,452! 620,436 830,444 1040,434 1160,452! 1216,520! 1230,660!",
                    rock,
                    20,
                    8,
                    0,
                    inside: () =>
                        ink.Strokes(5, rock.Fold, "560,470 550,540 570,630", "760,470 770,540 750,620", "1000,470 990,550 1010,630")
                ),
            4.2f
        );
        // The generals follow the rock so that they sit on top of it, with their legs swung far
        // forward by the 84 and 74.
        foreach ((float x, float lean, float arm) in ((float, float, float)[])[(618, -3, 158), (806, 3, 150), (996, 0, 164)])
            ListSheet.Soldier(
                pen,
                cast,
                x,
                546,
                .74f,
                idle =>
                    idle with
                    {
                        Torso = lean,
                        Head = 6,
                        MainArm = new(arm, arm + 16, 170),
                        OffArm = new(-26, 6, 10),
                        MainLeg = new(84, 2),
                        OffLeg = new(74, -6),
                    },
                cloth: "#8A4A4A"
            );
        // Each helmet stands 82 to 86 to the right of its general, so the two lists of x values
        // must move together.
        foreach ((float x, string plume) in ((float, string)[])[(700, "#C8413C"), (892, "#3F6FB0"), (1082, "#D9A441")])
            Helmet(pen, x, 448, plume);
        ListSheet.Paper(pen, 1);
    }

    private static void Crown(Pen pen, float x, float y, float size, SKColor colour) =>
        pen.Placed(
            x,
            y,
            () =>
                pen.Inked(
                    ink =>
                        ink.Surface(
                            "-360,80! -390,-40! -330,-190! -250,-60! -170,-230! -84,-76! 0,-270! 90,-76! 176,-226! 254,-60! 336,-186! 392,-40! 360,80!",
                            (Tone)colour,
                            20,
                            6,
                            0,
                            inside: () => ink.Glow(0, 60, 360, 190, SKColor.Parse("#FF8A42"), .7f)
                        ),
                    4
                ),
            size
        );

    /// <summary>
    /// The plume comes first, so that the steel bowl hides its foot, and the brass rim then covers
    /// the lower edge of the bowl.
    /// </summary>
    private static void Helmet(Pen pen, float x, float y, string plume) => pen.Placed(x, y, () => pen.Inked(
                ink =>
                {
                    Tone steel = "#A9A6BA";
                    ink.Surface("0,-50! 10,-84 44,-88 70,-66 76,-30 60,-36 40,-52!", plume, 8, 3, 0);
                    ink.Surface("-40,0! -42,-34 -20,-58 14,-58 36,-36 38,0!", steel, 10, 4, 0);
                    ink.Surface("-48,-8! 46,-8! 50,4! -52,4!", Palette.Brass, 3, 2, 0);
                },
                3.2f
            ));
}
