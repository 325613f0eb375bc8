/*
 * Shows the kings' table again at night, built on the tent and the table that SupperPage draws,
 * here with darker colours. Layers go from back to front: tent, floor, table, the things on it,
 * King Odo, then the bag, the writer's arm and the nearest letters. Heaps of letters are put
 * between these steps, so that some lie behind a figure and others in front. Of the writing king
 * there is just an arm and a crown, while King draws the other one whole around his own origin.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.OldInvoices;

/// <summary>A page of a story, much later at the kings' table: one king writes letters, the other licks the envelopes.</summary>
internal static class NinetyLettersPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        SupperPage.Tent(pen, SKColor.Parse("#5C6FA6"), SKColor.Parse("#4A3F70"), SKColor.Parse("#2A1F40"));
        pen.Glow(620, 330, 760, 430, SKColor.Parse("#FFC46E"), .6f);
        // Tent ends its stripes at y 420, so this strip has to start there. It comes before Table,
        // whose cloth covers its upper part.
        pen.Fill(Shapes.Box(0, 420, StoryPages.Width, 210), SKColor.Parse("#2E1D38"));
        SupperPage.Table(pen);
        pen.Letters(3, 70, 180, 1130, 400, 100, .95f);
        pen.Candle(606, 392, 44);
        // Narrow and tall like the crown at 826 in SupperPage, and the writing arm below has the
        // same plum sleeve and skin as the arm there. These values let the reader know the king
        // again, so they should change together.
        pen.Crown(300, 398, 30, 58);
        King(pen);
        // King reaches left to about 854 and these letters go on to 900, so by coming after him
        // they can lie over his sleeve.
        pen.Letters(8, 66, 60, 900, 474, 46, 1.2f);
        // The bag and the letters on it share one frame, so they move and grow together. The
        // letters' -112 becomes about 125 above the bag's foot at scale 1.12.
        pen.Placed(
            196,
            600,
            () =>
            {
                pen.Bag(1);
                pen.Letters(5, 9, -60, 60, -112, 22);
            },
            1.12f
        );
        pen.WritingArm("520,700 560,620 580,560 590,510", 84, 56, new(596, 496), StoryPen.Plum, "#F0CDB0", .95f, mirrored: false);
        pen.Letter(700, 512, 6, 1.9f, isOpen: true);
        pen.Letters(12, 26, 900, 1400, 566, 40, 1.35f);
        pen.Daylight(.25f, 1.1f);
    }

    /// <summary>King Odo, wide and content, licking an envelope.</summary>
    private static void King(Pen pen) => pen.Placed(1044, 486, () =>
        {
            // Held as Tone and not as plain colours because Fold, Colour and Towards are read from
            // them further down.
            Tone skin = "#E8A886",
                beard = "#F4EEE6",
                fur = "#F6EEDC",
                coat = StoryPen.Mustard;
            pen.Soft(Shapes.Oval(30, -60, 190, 150), Palette.Violet, .4f, 14);
            pen.Inked(
                ink =>
                {
                    // The order builds him up from below: coat, fur collar over its neckline, head
                    // over the collar, and the beard over the chin. The face goes on afterwards,
                    // in front of the beard.
                    ink.Surface("-190,40! -182,-70 -120,-128 0,-142 130,-122 196,-50 206,40!", coat, 26, 6, 0);
                    ink.Surface("-136,-104 -60,-80 40,-74 146,-92 158,-126 40,-160 -80,-158 -150,-130", fur, 12, 4, 0, inside: () =>
                        ink.Strokes(
                            4,
                            Palette.Ink,
                            "-96,-120 -92,-112 -94,-104",
                            "-30,-104 -26,-96 -28,-90",
                            "50,-100 54,-92 52,-86",
                            "116,-112 120,-104 118,-98"
                        )
                    );
                    ink.Surface("-86,-218 -104,-176 -92,-130 -40,-104 30,-106 78,-140 86,-196 60,-246 0,-262 -56,-250", skin, 14, 5, 0);
                    ink.Surface(
                        "-78,-160! -100,-130 -92,-84 -50,-50 0,-40 58,-58 92,-104 92,-170! 62,-136 20,-148 -14,-134 -40,-150",
                        beard,
                        12,
                        4,
                        0,
                        inside: () =>
                            ink.Strokes(3.4f, beard.Fold, "-60,-130 -58,-96 -36,-66", "0,-126 4,-92 2,-56", "56,-130 58,-100 42,-70")
                    );
                },
                4
            );
            // King Odo's face: shut eyes, a red nose, and the envelope at the tip of his tongue.
            pen.Brush("-70,-194 -56,-202 -42,-194", 5.4f, Palette.Ink, .4f, .4f);
            pen.Brush("-8,-196 10,-206 28,-194", 6, Palette.Ink, .4f, .4f);
            pen.Brush("-78,-214 -58,-226 -40,-216", 9, beard.Colour, .4f, .5f);
            pen.Brush("-12,-220 12,-232 36,-216", 10, beard.Colour, .4f, .5f);
            pen.Surface("-44,-184 -62,-168 -56,-152 -34,-150 -20,-162 -26,-180", skin.Towards(Palette.Health, .35f), 5, 3, 2.4f);
            pen.Surface("-66,-142 -40,-150 -16,-142 -12,-130 -40,-122 -68,-128", SKColor.Parse("#5A2434"), 0, 0, 2);
            // The tongue starts within the dark mouth and ends near -112,-122. The envelope on the
            // next line is placed by that tip, so mouth, tongue and envelope have to move
            // together.
            pen.Surface("-58,-136 -96,-132 -112,-122 -98,-112 -50,-122", SKColor.Parse("#E27484"), 4, 2, 2.4f);
            pen.Letter(-138, -112, -22, 1.7f);
            // Comes after the envelope so that the fingers lie over it and seem to hold it. The
            // cuff is drawn last and hides the joint of hand and sleeve.
            pen.Inked(
                ink =>
                {
                    Tone hand = skin;
                    ink.Surface(Shapes.Tube("-20,20 -100,10 -150,-30 -166,-66", 96, 76, 54), coat, 12, 4, 0);
                    ink.Surface("-196,-96 -180,-118 -150,-112 -132,-92 -140,-66 -176,-58 -198,-72", hand, 8, 3, 0);
                    ink.Strokes(2.6f, hand.Fold, "-182,-66 -178,-80 -182,-90", "-166,-62 -162,-78 -166,-90");
                    ink.Surface("-190,-58 -140,-52 -132,-30 -196,-36", fur, 5, 2, 0);
                },
                3.6f
            );
            // Crown is given no tilt here, so it is drawn at 0,0 and Placed turns it by 9. Its
            // foot sits 8 below the top of the head at -262, which leaves no gap.
            pen.Placed(4, -254, () => pen.Crown(0, 0, 52, 34), 1, 9);
        });
}
