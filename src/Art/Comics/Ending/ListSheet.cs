/*
 * Holds what several pages of the ending share: the sky and the dimming for a given hour, the long
 * paper with its lines, a soldier without a weapon, empty boots and the light above them. A page
 * calls Sky first, then its land, then Dim with a matching hour, then its figures, and Paper at
 * the end, because each call paints over the ones before. The random sources are seeded from the
 * arguments, so equal arguments give the same picture.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>
/// The list that hangs down through several pages of the ending, with the land behind it. Whoever is called answers, takes off his boots
/// and lies down.
/// </summary>
internal static class ListSheet
{
    /// <summary>
    /// X is the middle of the sheet and not its left edge: with a width of 150 it runs from about
    /// 255 to 405.
    /// </summary>
    private const float X = 330,
        Wide = 150;

    /// <param name="night">The hour: 1 is midnight, 0 is morning.</param>
    public static void Sky(Pen pen, float night)
    {
        (SKColor top, SKColor low) =
            night > .5f
                ? (
                    SKColor.Parse("#10143C").Mix(SKColor.Parse("#0A0C2A"), night * 2 - 1),
                    SKColor.Parse("#3E4680").Mix(SKColor.Parse("#262A60"), night * 2 - 1)
                )
                : (
                    SKColor.Parse("#8CA0B8").Mix(SKColor.Parse("#3A4478"), night * 2),
                    SKColor.Parse("#FFD8B0").Mix(SKColor.Parse("#8A86A4"), night * 2)
                );
        // Each half of the range has its own pair of colours and is stretched to a mix of 0 to 1:
        // a night of .8 mixes at .6, and .18 at .36. Exactly .5 falls in the morning half.
        pen.Gradient(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), new(0, 0), new(0, 400), top, low);
        Random chance = new((int)(night * 100));
        // The count falls with the hour: 91 stars at 1 and none at .3 or below, where the limit is
        // zero or negative. Their opacity shrinks with the hour too.
        for (int i = 0; i < 130 * (night - .3f); i++)
            pen.Dot(
                chance.Between(0, StoryPages.Width),
                chance.Between(0, 260),
                chance.Between(.7f, 2.3f),
                SKColors.White.Faded(chance.Between(.3f, 1) * night)
            );
    }

    /// <summary>Darkens the land, so that it fits the hour of the sky.</summary>
    public static void Dim(Pen pen, float night) =>
        pen.Fill(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), SKColor.Parse("#12143E"), night * .5f);

    /// <param name="line">The line of the list that is being read.</param>
    public static void Paper(Pen pen, int line)
    {
        // Each line number has its own seed, so the handwriting differs from page to page but
        // stays the same for one page.
        Random chance = new(line * 7 + 3);
        pen.Soft(Shapes.Box(X - Wide / 2 + 14, -30, Wide, 700), SKColor.Parse("#080820"), .5f, 12);
        Shape sheet =
            $"{X - Wide / 2},-30! {X + Wide / 2},-30! {X + Wide / 2 + 8},150 {X + Wide / 2 - 5},330 {X + Wide / 2 + 6},500 {X + Wide / 2},660! {X - Wide / 2},660! {X - Wide / 2 + 6},500 {X - Wide / 2 - 6},330 {X - Wide / 2 + 7},150";
        pen.Surface(sheet, SKColor.Parse("#E4D4B4"), 8, 3, 3.4f, inside: () =>
        {
            pen.Glow(X, 318, 150, 120, SKColor.Parse("#FFEDB8"), .95f, .2f);
            for (float y = 10 - line * 9 % 20; y < 640; y += 31)
            {
                bool read = y < 300,
                    now = MathF.Abs(y - 318) < 16;
                SKColor ink = now ? Palette.Ink : SKColor.Parse("#8A7490");
                pen.Handwriting(chance, X - 60, y, chance.Between(60, 92), now ? 9 : 7, ink);
                if (read)
                    pen.Brush($"{X + 48},{y - 5} {X + 53},{y + 1} {X + 62},{y - 12}", 2.6f, SKColor.Parse("#A0503E"), .6f, .3f);
            }
        });
        // Lies outside the sheet's outline, so this light also falls on the land beside it.
        pen.Glow(X, 318, 260, 200, SKColor.Parse("#FFD890"), .3f);
    }

    /// <summary>
    /// Fixes the figure and gives defaults for head and cloth, so the pages state little more than
    /// place, size and pose. A page passes a function that changes the idle pose.
    /// </summary>
    public static void Soldier(
        Pen pen,
        FighterBook cast,
        float x,
        float y,
        float size,
        Func<Pose, Pose> pose,
        bool looksRight = false,
        string head = "rusty skull",
        string cloth = "#6E5A7A",
        Action? mainHand = null
    ) => pen.Actor(cast.Unarmed("skeleton", cloth, head), x, y, size, looksRight: looksRight, pose: pose, mainHand: mainHand);

    /// <summary>A pair of boots side by side, as one leaves them before going to sleep.</summary>
    public static void Boots(this Pen pen, float x, float y, float size = 1, string leather = "#7A5140", bool stand = true) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                // The shadow belongs to boots on the ground; a caller that puts them in a hand
                // turns it off.
                if (stand)
                    pen.Soft("-40,4 60,-2 110,12 40,18", SKColor.Parse("#0C0A24"), .5f, 4);
                // The farther boot, 22 to the right and 5 higher, is drawn first, so that the
                // nearer one overlaps it.
                foreach (float aside in (float[])[22, -14])
                    pen.Placed(aside, aside > 0 ? -5 : 0, () => pen.Inked(
                            ink =>
                            {
                                Tone hide = leather;
                                ink.Surface("-14,-68! 15,-68! 13,-24 16,0! -42,0! -46,-14 -30,-24 -14,-28", hide, 8, 3, 0);
                                ink.Surface("-17,-72! 18,-72! 17,-58! -16,-58!", hide.Towards(SKColors.White, .16f), 3, 2, 0);
                                ink.Surface("-45,-5! 18,-5! 18,3! -44,3!", hide.Fold, 0, 0, 0);
                            },
                            2.8f
                        ));
            },
            size
        );

    /// <summary>The small light of a soldier who has gone.</summary>
    public static void Gone(this Pen pen, float x, float y, float size = 1) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                pen.Glow(0, 0, 60, 60, SKColor.Parse("#FFE6A8"), .5f);
                pen.Dot(0, 0, 3.4f, SKColor.Parse("#FFF8DC"));
                // The wisp rises 180 above the light before scaling, so leave that much room above
                // the given point.
                pen.Brush("0,-8 -14,-50 10,-92 -8,-140 4,-180", 7, SKColor.Parse("#FFF0CC").Faded(.5f), .5f, .02f, .2f);
            },
            size
        );
}
