/*
 * Lists the announcement icons, taking some drawings from the money, parcel and letter icons and
 * adding its own. Everything goes through Make, which gives each icon the same square box and
 * scale, so a drawing only has to keep to coordinates around 0,0.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Shop;

/// <summary>Icons of the announcements below the town's name: parcels, reductions, letters.</summary>
public static class AnnouncementIcons
{
    private const float Size = 46,
        Reach = 18;

    public static readonly IReadOnlyList<Artwork> All =
    [
        Make("own_chest", static pen => MoneyIcons.DrawChest(pen, "#B98048", "#8C93A4")),
        .. ParcelIcons.All.Select(static parcel => Make(parcel.Name, parcel.Draw)),
        Make("double_gold", DrawDoubleGold),
        Make("second_chest", DrawSecondChest),
        Make("pocket", DrawPocket),
    ];

    /// <summary>
    /// Drawings reach 18 from the middle, so the scale is 46 / 36, about 1.28, and fills the box
    /// from edge to edge.
    /// </summary>
    private static BoxDrawing Make(string name, Action<Pen> draw) =>
        new(name, Size, Size, 2, (pen, box) => pen.Placed(box.MidX, box.MidY, () => draw(pen), Size / (2 * Reach)));

    /// <summary>Doubled gold: a coin, and a second one that looks like its shadow.</summary>
    private static void DrawDoubleGold(Pen pen)
    {
        // Lies under both coins and repeats their ovals, so a coin that is moved or resized must
        // be changed here too.
        pen.Silhouette(Ink, Shapes.Oval(5.4f, 4.4f, 10.6f), Shapes.Oval(-5, -4, 11.4f));
        pen.Fill(Shapes.Oval(5.4f, 4.4f, 10.6f), SKColor.Parse("#7A4E8A"));
        pen.Fill(Shapes.Star(6.6f, 5.6f, 4, 6.4f, 2.2f), SKColor.Parse("#A376B4"));
        pen.Piece(Shapes.Oval(-5, -4, 11.4f), Gold, 1.7f);
        pen.Line(Shapes.Oval(-5, -4, 7.8f), 1.5f, Gold.Fold);
        pen.Fill(Shapes.Star(-5, -4, 4, 6.6f, 2.3f), Gold.Light);
    }

    private static void DrawSecondChest(Pen pen)
    {
        // The smaller chest comes first, so that the larger one stands in front of it.
        pen.Placed(8, -6, () => MoneyIcons.DrawChest(pen, "#4A7CC4", "#D9E1EA"), .6f);
        pen.Placed(-3, 4, () => MoneyIcons.DrawChest(pen, "#EDB443", "#B0304A"), .84f);
    }

    /// <summary>The side pocket of a traveller's bag.</summary>
    private static void DrawPocket(Pen pen)
    {
        // Drawn before the pocket, whose leather then hides the letter's lower part.
        pen.Placed(1, -6, () => ThingIcons.DrawLetter(pen), .74f, degrees: -9);
        pen.Pieces(("-15,-2! 15,-2! 14,12 10,16 -10,16 -14,12", Leather));
        pen.Line("-11.6,1.6 -10.6,11 -8,13 8,13 10.6,11 11.6,1.6", 1.2f, Leather.Light);
        pen.Pieces(("-4,-5! 4,-5! 4,5 0,8 -4,5", "#8E5530"));
        pen.Dot(0, 3, 1.9f, Gold.Colour);
    }
}
