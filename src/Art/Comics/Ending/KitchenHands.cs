using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>Hands in the kitchen: the player's in a blue sleeve, and Martha's, which have done a lot of washing.</summary>
internal static class KitchenHands
{
    public static readonly Tone Ours = new("#E2A27C", "#9A5A62", "#FFDCA8", "#7E4654");
    public static readonly Tone Hers = new("#E8B8A0", "#A86E78", "#FFE4C4", "#8A5664");

    /// <summary>A hand that comes from the lower left and holds something between finger and thumb, at 0,0.</summary>
    public static void Pinch(Pen pen, Tone skin, SKColor cloth) =>
        pen.Inked(
            ink =>
            {
                ink.Sleeve("-420,330 -330,230 -240,140", 190, 120, cloth);
                ink.Surface("-292,124! -214,58! -172,112! -248,190!", "#F6EEDC", 9, 4, 0);
                ink.Surface("-246,120 -216,40 -150,-6 -92,-8 -64,30 -76,84 -130,128 -200,160", skin, 16, 5, 0);
                ink.Surface("-134,104 -100,84 -62,90 -50,110 -70,128 -112,126", skin, 8, 3, 2.4f);
                ink.Surface("-130,70 -92,48 -50,54 -36,76 -54,96 -98,94", skin, 8, 3, 2.4f);
                ink.Surface("-142,2 -92,-48 -34,-46 4,-16 4,2 -12,4 -44,-14 -82,-12 -112,24", skin, 10, 4, 2.4f);
                ink.Surface("-170,92 -164,44 -96,26 -22,-6 4,-2 6,12 -18,28 -76,62 -124,92", skin, 10, 4, 2.4f);
                ink.Surface("-22,-16 0,-14 8,-4 -8,-2", skin.Light, 0, 0, 1.6f);
                ink.Strokes(2.6f, skin.Fold, "-74,-32 -66,-24 -68,-14", "-90,38 -82,46 -84,56", "-200,70 -180,58 -160,62");
            },
            4
        );

    /// <summary>A fist that rests on the table, the arm behind it.</summary>
    public static void Rest(Pen pen, float x, float y, bool mirrored = false) =>
        pen.Placed(
            x,
            y,
            () =>
                pen.Inked(
                    ink =>
                    {
                        ink.Sleeve("-130,250 -80,130 -30,50", 130, 84, "#4E6A8A");
                        ink.Surface("-66,66! -6,22! 26,64! -30,110!", "#F6EEDC", 7, 3, 0);
                        ink.Placed(-2, 54, () => ink.Fist(Ours), 2.2f, 200);
                    },
                    4
                ),
            1,
            0,
            mirrored
        );
}
