/*
 * Paints the market's stalls, their awnings and three loose pieces: the street, a board for a
 * present and a half-closed shutter. Stall turns a name, awning colours and a painter of goods
 * into two pictures, so that the awning can lie as a layer of its own over the stall's body.
 * DrawStall paints that body from back to front and calls the painter of goods between the dark
 * inside and the counter. Where a stall has a second painter, a shutter covers the inside and that
 * painter comes last. The helpers share the measures Roof and Counter, by which goods, shutter,
 * counter and awning meet.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Chests;
using Viruzurive.Art.Comics;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Shop;

/// <summary>The market's eight stalls side by side: an awning, a counter with one thing on it, and a board for the name.</summary>
public static class MarketStalls
{
    /// <summary>
    /// Width sets the spacing of the awning's strips, but the stall's body, the shutter and the
    /// goods use plain numbers laid out for 250 by 440. Another Width would therefore stretch the
    /// awning alone.
    /// </summary>
    public const int Width = 250,
        Height = 440,
        ShutterHeight = 130,
        PresentWidth = 60,
        PresentHeight = 64,
        StreetWidth = 700,
        StreetHeight = 96;

    /// <summary>
    /// Roof is where the inside begins and the awning's cloth ends; Counter is the height on which
    /// goods stand. Between them lie 258 - 62 = 196 units for the goods.
    /// </summary>
    private const float Roof = 62,
        Counter = 258,
        Line = 3;

    /// <summary>
    /// Static fields are set from top to bottom, and All reads paper while it is being built, so
    /// these tones have to stay above it. The colour of paper is also the mark by which DrawAwning
    /// knows the parcels' stall.
    /// </summary>
    private static readonly Tone wood = "#A97750",
        darkWood = "#7A4E38",
        board = "#F3E3C3",
        grey = "#7C6A72",
        paper = "#C89A62",
        brass = "#D9A441";
    private static readonly SKColor cloth = SKColor.Parse("#F6E7C8"),
        twine = SKColor.Parse("#F0DDB4");
    /// <summary>
    /// With eight strips of cloth, these four colours come round twice, and no strip lies next to
    /// one of its own colour. All takes this array, so it too has to stand above it.
    /// </summary>
    private static readonly SKColor[] patches =
    [
        SKColor.Parse("#D5693F"),
        SKColor.Parse("#4C8FD6"),
        SKColor.Parse("#E3B04B"),
        SKColor.Parse("#5E9E6B"),
    ];

    /// <summary>Each stall and its awning, which hangs over the shutter.</summary>
    public static readonly IReadOnlyList<Artwork> All =
    [
        .. Stall("chests", [SKColor.Parse("#D5693F"), cloth], DrawChest),
        .. Stall("things", [SKColor.Parse("#4C8FD6"), cloth], DrawHat),
        .. Stall("parcels", [paper.Colour, SKColor.Parse("#D9B07A")], DrawParcels),
        .. Stall("new", patches, static pen => pen.Placed(22, 122, () => StallPictures.DrawCart(pen), .62f)),
        .. Stall("scales", [SKColor.Parse("#D9A35B"), cloth], DrawScales),
        .. Stall("coins", [SKColor.Parse("#8C2B43"), cloth], DrawCoins),
        .. Stall("album", [SKColor.Parse("#2E8B7D"), cloth], DrawAlbum),
        .. Stall("closed", [SKColor.Parse("#8E8690"), SKColor.Parse("#B4ACB2")], static _ => { }, DrawCat),
        new BoxDrawing("street", StreetWidth, StreetHeight, 0, DrawStreet),
        new BoxDrawing("present", PresentWidth, PresentHeight, 4, (pen, _) =>
            pen.Placed(PresentWidth / 2f, 20, () => DrawPresentBoard(pen), .72f)
        ),
        new BoxDrawing("shutter", Width, ShutterHeight, 4, (pen, _) => DrawHalfShutter(pen)),
    ];

    /// <summary>
    /// The name goes into both pictures, such as "stall_coins" and "awning_coins". The stripes
    /// reach just the awning and the two painters just the stall. A height of 92 is enough for the
    /// awning because its hem ends at 62 + 24 = 86.
    /// </summary>
    private static IEnumerable<Artwork> Stall(string name, SKColor[] stripes, Action<Pen> draw, Action<Pen>? front = null) =>
        [
            new BoxDrawing("stall_" + name, Width, Height, 6, (pen, _) => DrawStall(pen, draw, front)),
            new BoxDrawing("awning_" + name, Width, 92, 6, (pen, _) => DrawAwning(pen, stripes)),
        ];

    /// <summary>
    /// Later strokes cover earlier ones, so the order of the steps is what puts goods behind the
    /// counter and the second painter's work before it.
    /// </summary>
    private static void DrawStall(Pen pen, Action<Pen> draw, Action<Pen>? front)
    {
        // The shadow on the ground comes first. It reaches from 416 to 440, and the posts, which
        // end at 422, and the counter's front, which ends at 426, cover its upper part.
        pen.Soft(Shapes.Oval(125, 428, 116, 12), Palette.Violet, .5f, 7);
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(16, Roof, 218, Counter - Roof), "#5A3B4E", 0, 0, 0, inside: () =>
                {
                    ink.Glow(125, 180, 120, 90, SKColor.Parse("#FFCF8A"), .5f, .1f);
                    foreach (float x in (float[])[58, 100, 142, 184])
                        ink.Line(Shapes.Angular(new(x, Roof), new(x, Counter)), 1.8f, SKColor.Parse("#432A3C"));
                    // The shade under the roof is laid last, so that it darkens the lamp's glow
                    // and the seams between the planks as well.
                    ink.Fill(Shapes.Box(16, Roof, 218, 52), Palette.Ink, .3f);
                });
                // The posts overlap the sides of the inside, which lie at 16 and 234, and hide
                // them. They begin 20 above Roof, so that they go on behind the awning.
                foreach (float x in (float[])[8, 228])
                    ink.Surface(Shapes.Box(x, Roof - 20, 14, 380, 3), darkWood, 4, 2, 0);
            },
            Line
        );
        // Goods are painted before the counter, whose top begins at 258. Whatever hangs a little
        // below that height is covered and seems to stand behind the edge.
        draw(pen);
        // Placed makes Roof the shutter's zero. Its height is 258 - 62 - 4 = 192, so it ends at
        // 254 and leaves a gap of 4 above the counter.
        if (front is not null)
            pen.Placed(0, Roof, () => DrawShutter(pen, Counter - Roof - 4));
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(4, Counter + 14, 242, 154, 4), wood, 10, 3, 0, inside: () =>
                {
                    foreach (float y in (float[])[312, 352, 392])
                        ink.Line(Shapes.Angular(new(0, y), new(250, y)), 2, wood.Fold);
                    // This shade spans 270 to 282, but the counter's top, painted next, covers 258
                    // to 276. What remains is a strip of 6 that looks like the shadow of the
                    // overhanging top.
                    ink.Fill(Shapes.Box(0, Counter + 12, 250, 12), Palette.Ink, .28f);
                });
                ink.Surface(Shapes.Box(0, Counter, 250, 18, 5), wood.Towards(SKColors.White, .15f), 4, 3, 1.6f);
            },
            Line
        );
        DrawBoard(pen);
        // The second painter comes after the counter and the board because its subject lies on the
        // edge and hangs over it: the key's teeth reach down to 268, which the counter's top would
        // otherwise hide.
        front?.Invoke(pen);
    }

    /// <summary>The board for a name and a line, nailed to the stall's front.</summary>
    private static void DrawBoard(Pen pen)
    {
        pen.Inked(ink => ink.Surface("16,291! 234,287! 236,411! 14,414!", board, 5, 2, 0), 2.4f);
        // The board's corners are a little askew, so the nails have places of their own instead of
        // being mirrored.
        foreach ((float x, float y) in ((float, float)[])[(25, 300), (225, 297), (24, 403), (226, 402)])
            pen.Dot(x, y, 3, SKColor.Parse("#8A5E3C"));
    }

    /// <summary>
    /// The stripes are used in turn and repeated as often as needed. The array must hold at least
    /// one colour, since its length is the divisor.
    /// </summary>
    private static void DrawAwning(Pen pen, SKColor[] stripes)
    {
        const int Count = 8;
        // The cast keeps the fraction: 250 / 8 is 31.25, while whole numbers would give 31 and
        // leave 2 units bare at the right end.
        const float Wide = Width / (float)Count;
        // A strip is narrower at the top than at the bottom, which makes the awning flare. The top
        // edge runs from 12 to 238 and the lower one from 0 to 250, so strip 0 goes from 12 to
        // 40.25 above and from 0 to 31.25 below.
        Shape Cloth(int i) =>
            Shapes.Angular(
                new(12 + i * (Width - 24f) / Count, 4),
                new(12 + (i + 1) * (Width - 24f) / Count, 4),
                new((i + 1) * Wide, Roof),
                new(i * Wide, Roof)
            );
        // The flap starts 1 above Roof, so that no gap shows between it and the cloth. It draws in
        // by 2 on either side and sags to 86 in the middle, which gives the scalloped edge.
        Shape Hem(int i) =>
            $"{i * Wide},{Roof - 1}! {(i + 1) * Wide},{Roof - 1}! {(i + 1) * Wide - 2},{Roof + 14} {(i + .5f) * Wide},{Roof + 24} {i * Wide + 2},{Roof + 14}";
        pen.Soft(Shapes.Box(14, Roof + 8, 222, 26, 10), Palette.Ink, .4f, 6);
        // The silhouette gets all sixteen shapes at once and comes before the strips, which then
        // cover what lies beneath them. Inking strip by strip would lay one strip's outline over
        // its neighbour.
        pen.Silhouette(Line, [.. Enumerable.Range(0, Count).SelectMany(i => (Shape[])[Cloth(i), Hem(i)])]);
        for (int i = 0; i < Count; i++)
        {
            pen.Surface(Cloth(i), stripes[i % stripes.Length], 5, 2, 1.6f);
            pen.Surface(Hem(i), stripes[i % stripes.Length].Shaded(.3f), 5, 1.6f, 1.6f);
        }
        // Cords are tied round the awning whose first stripe has the colour of paper, which in All
        // is the one for the parcels. A stall that began with the same colour would get them too,
        // and swapping the parcels' two stripes would take them away.
        if (stripes[0] == paper.Colour)
            foreach (string string_ in (string[])["74,4! 62,62! 62,84!", "176,4! 188,62! 188,84!", "2,40! 248,40!"])
            {
                // The wide dark line under the narrow light one leaves a rim of 1 on both sides,
                // so that the cord stands out from cloth of nearly the same colour.
                pen.Line(string_, 4.4f, paper.Fold);
                pen.Line(string_, 2.4f, twine);
            }
    }

    /// <summary>The cobbles on which all stalls stand. The picture's ends fit each other.</summary>
    private static void DrawStreet(Pen pen, SKRect box)
    {
        const int Stones = 20;
        pen.Fill(Shapes.Box(0, 10, box.Width, 76), SKColor.Parse("#6E6270"));
        // The columns run from -1 to 20, one more than needed at either end, because odd rows are
        // shifted by half a stone and would otherwise leave a hole at the edge.
        for (int row = 0; row < 5; row++)
        for (int i = -1; i <= Stones; i++)
        {
            // The seed counts columns round the street, so a stone cut by one end is the same as
            // the one cut by the other. In row 1, columns -1 and 19 both get seed 39 and lie at
            // -17.5 and 682.5, exactly one width of 700 apart.
            Random chance = new(row * Stones + (i + Stones) % Stones);
            // Stones are 35 apart and 28 to 33 wide, which leaves joints of 2 to 7. The width is
            // drawn from chance before the colour; swapping the two would change the whole
            // pavement.
            float x = (i + row % 2 * .5f) * box.Width / Stones,
                wide = 31 + chance.Between(-3, 2),
                y = 13 + row * 14.4f;
            SKColor stone = SKColor.Parse("#A2949A").Mix(SKColor.Parse("#857887"), chance.NextSingle());
            pen.Fill(Shapes.Box(x, y, wide, 12.4f, 5), stone);
            pen.Fill(Shapes.Box(x + 3, y + 1.2f, wide - 8, 2.4f, 1), stone.Lit(.45f));
        }
        // The two edges are laid over the stones' ground, which reaches from 10 to 86. The last
        // row of stones ends at 13 + 4 * 14.4 + 12.4 = 83, just before the lower edge at 84.
        pen.Fill(Shapes.Box(0, 6, box.Width, 6, 2), SKColor.Parse("#4B3F52"));
        pen.Fill(Shapes.Box(0, 84, box.Width, 6, 2), SKColor.Parse("#4B3F52"));
    }

    /// <summary>A shutter that isn't quite down, with a handwritten note on it.</summary>
    private static void DrawHalfShutter(Pen pen)
    {
        // The shutter ends at 118 in a picture 130 high, so the lowest 12 units stay open.
        DrawShutter(pen, ShutterHeight - 12);
        pen.Placed(
            128,
            66,
            () =>
            {
                pen.Inked(ink => ink.Surface("-40,-22! 38,-24! 41,22! -38,25!", SKColor.Parse("#FCF3DD"), 3, 1, 0), 2.2f);
                // A fixed seed gives the same handwriting at every drawing. The three lines begin
                // at -30 and the longest ends at 32, inside the note's edge.
                Random chance = new(7);
                foreach ((float y, float length) in ((float, float)[])[(-10, 58), (3, 62), (15, 34)])
                    pen.Handwriting(chance, -30, y, length, 7, SKColor.Parse("#5A4A7A"));
                pen.Dot(0, -20, 3.4f, SKColor.Parse("#B0304A"));
            },
            1,
            -4
        );
    }

    /// <summary>The board of a stall that has a present for the player. It hangs on two strings.</summary>
    private static void DrawPresentBoard(Pen pen)
    {
        // The strings come first, so that the board covers their lower ends. At the size .72 and
        // from a middle at 20, they begin at about 1 and the board ends at about 62, which just
        // fits the height of 64.
        foreach (float x in (float[])[-24, 24])
            pen.Line(Shapes.Angular(new(x, -26), new(x, 4)), 2, twine);
        pen.Inked(ink => ink.Surface("-38,0! 38,2! 37,58! -37,57!", SKColor.Parse("#FCF3DD"), 4, 2, 0), 2.6f);
        pen.Placed(-31, 5, () => StoreMarks.DrawPresent(pen));
    }

    /// <summary>A shutter of grey planks, let down to the given height.</summary>
    private static void DrawShutter(Pen pen, float height)
    {
        // The shutter is drawn from its own zero downwards, and callers place it. Seams follow at
        // 18, 37, 56 and so on while they are above the given height; a height of 18 or less has
        // none. The dark bar at the bottom is painted last, over any seam that falls on it.
        pen.Inked(ink => ink.Surface(Shapes.Box(14, 0, 222, height, 2), grey, 6, 0, 0, inside: () =>
                {
                    for (float y = 18; y < height; y += 19)
                    {
                        ink.Line(Shapes.Angular(new(10, y), new(240, y)), 2.6f, grey.Fold);
                        ink.Line(Shapes.Angular(new(10, y + 2), new(240, y + 2)), 1.4f, grey.Light.Faded(.5f));
                    }
                    ink.Fill(Shapes.Box(10, height - 12, 230, 14), grey.Colour.Shaded(.9f));
                }), 2.6f);
    }

    /// <summary>A chest whose lid is ajar.</summary>
    private static void DrawChest(Pen pen) =>
        pen.Placed(
            125,
            200,
            () =>
            {
                WoodenChest chest = new();
                chest.DrawBox(pen);
                // The glow lies over the box and under the lid, so that the light seems to come
                // out of the gap.
                pen.Glow(0, -4, 120, 30, SKColor.Parse("#FFE08A"), .95f, .3f);
                // The outer Placed turns about the point -112, and the inner one shifts the lid
                // back by 112, so the lid swings on its left end instead of its middle. At 11
                // degrees the right end rises by about 224 * sin 11° = 43 units before the chest
                // is shrunk.
                pen.Placed(-112, 0, () => pen.Placed(112, -2, () => chest.DrawLid(pen)), 1, -11);
            },
            .56f
        );

    /// <summary>A hat that is too large for the head on which it is shown.</summary>
    private static void DrawHat(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("96,258! 104,236 146,236 154,258!", darkWood, 4, 2, 2);
                // The head reaches up to 142, but the brim and the crown, painted after it, hide
                // it down to about 205. That is what makes the hat look too large.
                ink.Surface(
                    "112,240! 110,222 96,206 92,178 104,150 126,142 148,150 160,178 154,206 140,222 138,240!",
                    "#E0B882",
                    11,
                    4,
                    2.2f,
                    inside: () => ink.Strokes(2, SKColor.Parse("#B98A58"), "112,216 124,220 136,216", "104,196 108,206 116,212")
                );
                ink.Surface("40,186 70,170 126,164 182,170 212,186 180,200 126,205 72,200", "#4A6A9E", 7, 3, 2.2f);
                ink.Surface("80,176! 84,132 92,110 126,100 160,110 168,132 172,176! 126,184", "#5B7FB8", 13, 4, 2.2f);
                // The band covers the seam where the crown meets the brim, and the feather comes
                // after it, so that it seems to be stuck into it.
                ink.Surface("80,160! 126,168 172,160! 172,177! 126,185 80,177!", "#B23A52", 4, 2, 2);
                ink.Surface(Shapes.Tube("158,166 176,132 178,96", 4, 15, 3), "#F0C860", 4, 2, 2);
            },
            Line
        );

    /// <summary>A pile of parcels, of which the uppermost is about to fall.</summary>
    private static void DrawParcels(Pen pen)
    {
        foreach (
            (float x, float y, float wide, float high, float turn) in ((float, float, float, float, float)[])
                [(84, 226, 104, 62, 0), (172, 230, 76, 54, 0), (124, 164, 92, 58, 9)]
        )
            pen.Placed(
                x,
                y,
                () =>
                    pen.Inked(
                        ink =>
                        {
                            ink.Surface(Shapes.Box(-wide / 2, -high / 2, wide, high, 3), paper, 9, 3, 0, inside: () =>
                            {
                                // The strings are twice as long as the parcel is high or wide, so
                                // that they surely reach its edges. They cross off the middle, and
                                // the seal lies beside them.
                                foreach (
                                    Shape tie in (Shape[])
                                        [
                                            Shapes.Angular(new(-wide * .12f, -high), new(-wide * .12f, high)),
                                            Shapes.Angular(new(-wide, -high * .06f), new(wide, -high * .06f)),
                                        ]
                                )
                                {
                                    ink.Line(tie, 5.4f, paper.Fold);
                                    ink.Line(tie, 3, twine);
                                }
                            });
                            ink.Surface(Shapes.Oval(wide * .22f, high * .2f, 9, 8), "#B0304A", 3, 2, 1.6f);
                        },
                        Line
                    ),
                1,
                turn
            );
    }

    /// <summary>Scales with a log against five coins, and a thumb on the rim.</summary>
    private static void DrawScales(Pen pen)
    {
        pen.Placed(125, 256, () => ScalesPictures.DrawStand(pen), .62f);
        // The tilt and the heights of the pans belong together: over the 142 units between the
        // pans, 6 degrees make about 15, and the pans are 16 apart in height. Whoever changes one
        // has to move the other.
        pen.Placed(125, 129, () => ScalesPictures.DrawBeam(pen), .62f, -6);
        pen.Placed(54, 139, () => ScalesPictures.DrawPan(pen), .62f);
        pen.Placed(196, 123, () => ScalesPictures.DrawPan(pen), .62f);
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(32, 180, 44, 18, 9), "#8A5636", 5, 2, 2);
                ink.Surface(Shapes.Oval(74, 189, 6, 9), "#E9BE84", 2, 1, 2);
                // The third coin lies higher than the first two and is laid last, so that it rests
                // on both.
                foreach ((float x, float y) in ((float, float)[])[(184, 180), (206, 181), (196, 172)])
                    Coins.Silver.Lay(ink, x, y, 11);
            },
            2.4f
        );
        pen.Inked(ink => ink.Surface("238,168 222,166 214,172 218,182 232,186 250,184! 250,166!", "#E8B088", 4, 2, 2), 2.6f);
    }

    private static void DrawCoins(Pen pen) =>
        pen.Inked(
            ink =>
            {
                foreach (
                    (Coins coins, float x, float y, int count) in ((Coins, float, float, int)[])
                        [(Coins.Silver, 176, 238, 9), (Coins.Gold, 92, 236, 13), (Coins.Silver, 146, 248, 4), (Coins.Gold, 52, 247, 3)]
                )
                    for (int i = 0; i < count; i++)
                        coins.Lay(ink, x + i % 3 * 1.6f - 1.6f, y - i * 9.4f, 29, 0, .5f);
            },
            Line
        );

    /// <summary>An album with one stamp in it and seven free places.</summary>
    private static void DrawAlbum(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("28,158! 124,168! 222,158! 234,250! 124,258! 16,250!", "#7A4A34", 6, 2, 2);
                // Both pages come from one outline, mirrored about the spine at 124 by the sign of
                // side.
                foreach (int side in (int[])[-1, 1])
                {
                    ink.Surface(
                        $"124,162! {124 + side * 50},148 {124 + side * 90},152! {124 + side * 100},242! {124 + side * 52},240 124,252!",
                        board,
                        6,
                        2,
                        2
                    );
                    for (int i = 0; i < 4; i++)
                    {
                        (float x, float y) = (124 + side * (34 + i % 2 * 36), 178 + i / 2 * 38);
                        // Place 1 of the left page is left out: it is at 124 - 70 = 54 and 178,
                        // exactly where the stamp is placed below.
                        if (side > 0 || i != 1)
                            ink.Fill(Shapes.Box(x - 13, y - 14, 27, 28, 2), SKColor.Parse("#E2CDA0"));
                    }
                }
                ink.Placed(
                    54,
                    178,
                    () =>
                    {
                        ink.Surface(Shapes.Box(-15, -17, 30, 34, 1), SKColors.White, 2, 0, 2);
                        ink.Fill(Shapes.Box(-11, -13, 22, 26), SKColor.Parse("#7FC4D8"));
                        ink.Brush("-8,4 0,-6 9,-2", 7, SKColor.Parse("#8A5636"), .5f, .1f);
                    },
                    1,
                    -7
                );
            },
            Line
        );

    /// <summary>A cat, asleep on the sill with the key under its chin.</summary>
    private static void DrawCat(Pen pen)
    {
        Tone ginger = "#E08A3C",
            light = "#F6CE98";
        pen.Inked(
            ink =>
            {
                // Tail, body and head follow each other from back to front, and the paw comes
                // after the head, so that it lies before the cheek.
                ink.Surface(Shapes.Tube("178,250 214,254 214,232 190,228", 15, 15, 14, 10), ginger, 4, 2, 2.2f);
                ink.Surface("66,258 62,228 92,206 140,202 180,214 194,240 184,258", ginger, 12, 4, 2.2f, inside: () =>
                    ink.Strokes(
                        6,
                        ginger.Fold.Mix(ginger.Colour, .3f),
                        "124,202 128,214 126,226",
                        "146,204 152,216 150,230",
                        "168,210 172,222 168,236"
                    )
                );
                ink.Surface("50,214! 56,194! 70,204 90,204 104,194! 110,214 112,234 98,252 80,256 62,252 48,234", ginger, 8, 3, 2.2f);
                ink.Surface("66,240 80,234 94,240 92,252 80,255 68,252", light, 3, 0, 0);
                ink.Surface("96,254 110,246 128,250 130,259 98,260", light, 3, 1, 2);
                foreach (string eye in (string[])["60,228 67,232 74,228", "86,228 93,232 100,228"])
                    ink.Brush(eye, 2.8f, Palette.Ink, .6f, .6f);
                ink.Dot(80, 239, 2.6f, SKColor.Parse("#8A3B3A"));
            },
            Line
        );
        // The key has a pass of its own after the cat, with a thinner outline for its small parts.
        // Just the shaft and two teeth of unequal length are drawn; they hang from the counter's
        // edge.
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(46, 256, 34, 5, 2), brass, 1, 1, 1.4f);
                ink.Surface(Shapes.Box(46, 258, 5, 10, 1), brass, 1, 1, 1.4f);
                ink.Surface(Shapes.Box(55, 258, 5, 8, 1), brass, 1, 1, 1.4f);
            },
            2.2f
        );
    }
}
