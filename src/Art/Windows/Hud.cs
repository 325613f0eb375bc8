using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Spells;

namespace Viruzurive.Art.Windows;

/// <summary>The pieces at the edges of the screen in a battle: small and without panels, so that the field stays free.</summary>
internal static class Hud
{
    // The more health somebody can have, the more parts the bar below the portrait has.
    private static readonly int[] healthParts = [3, 4, 5, 6];

    public static readonly Artwork[] All =
    [
        new BoxDrawing("hud/spell/chosen", 64, 64, 16, DrawChosen),
        new BoxDrawing("hud/spell/dim", 64, 64, 0, (pen, box) => pen.Dot(box.MidX, box.MidY, 29.2f, Palette.Ink)),
        new BoxDrawing("hud/spell/far", 64, 64, 4, DrawFar),
        new BoxDrawing("hud/spell/dim/large", SpellBook.PageSize, SpellBook.PageSize, 0, (pen, box) =>
            pen.Dot(box.MidX, box.MidY, box.Width / 2 - 7, Palette.Ink)
        ),
        BoxDrawing.Three("hud/cost", 22, 11, 11, 2, DrawCost),
        .. healthParts.SelectMany(parts =>
            new Artwork[]
            {
                new BoxDrawing($"hud/health/{parts}", 42, 9, 1, (pen, box) => DrawHealth(pen, box, parts)),
                new BoxDrawing($"hud/health/{parts}/big", 56, 10, 1, (pen, box) => DrawHealth(pen, box, parts)),
            }
        ),
        new BoxDrawing("hud/health/frozen", 42, 9, 1, DrawFrozen),
        new BoxDrawing("hud/health/frozen/big", 56, 10, 1, DrawFrozen),
        new BoxDrawing("hud/shade", 700, 180, 0, DrawShade),
        new BoxDrawing("hud/dusk", 500, 170, 0, static (pen, box) => pen.Glow(box.MidX, box.Bottom + 10, 246, 175, Palette.Ink, .86f, .4f)),
        BoxDrawing.Three("hud/round", 32, 26, 26, 6, DrawRound),
        BoxDrawing.Nine("hud/turn", Edges.All(26), 16, DrawTurn),
        new BoxDrawing("hud/turn/round", 80, 80, 16, (pen, box) =>
            pen.Glow(box.MidX, box.MidY, 54, 54, SKColor.Parse("#FFEBA6"), .95f, .7f)
        ),
    ];

    /// <summary>Light round the spell that is about to be cast.</summary>
    private static void DrawChosen(Pen pen, SKRect box)
    {
        pen.Glow(box.MidX, box.MidY, 48, 48, SKColor.Parse("#FFE9A0"), .95f, .62f);
        pen.Line(Shapes.Oval(box.MidX, box.MidY, 33.4f), 3.4f, SKColor.Parse("#FFF8DC"));
    }

    /// <summary>Mist over a spell that could be paid but reaches nobody, and a target that is crossed out.</summary>
    private static void DrawFar(Pen pen, SKRect box)
    {
        pen.Dot(box.MidX, box.MidY, 27.4f, SKColor.Parse("#D9D2DC").Faded(.62f));
        float x = box.MidX + 20,
            y = box.MidY - 20;
        pen.Dot(x, y, 11.5f, Palette.Ink);
        pen.Dot(x, y, 9.6f, Palette.Paper);
        pen.Line(Shapes.Oval(x, y, 5.4f), 2, SKColor.Parse("#7A5F58"));
        pen.Line($"{x - 6},{y + 6}! {x + 6},{y - 6}!", 2.6f, SKColor.Parse("#C8402F"));
    }

    private static void DrawCost(Pen pen, SKRect box)
    {
        pen.Fill(Shapes.Box(box, box.Height / 2), Palette.Ink.Faded(.92f));
        pen.Crescent(Shapes.Box(pen.Inner(box, 1.4f), box.Height / 2 - 1.4f), 0, 1, SKColor.Parse("#7A6478").Faded(.8f));
    }

    /// <summary>Dusk in the lower left corner, so that light letters are read over any ground.</summary>
    private static void DrawShade(Pen pen, SKRect box) => pen.Glow(200, box.Bottom + 10, 500, 175, Palette.Ink, .62f, .3f);

    /// <summary>
    /// A bar of health that is divided into the given number of parts. It is white, so that the game can tint it as full or empty.
    /// </summary>
    private static void DrawHealth(Pen pen, SKRect box, int parts)
    {
        SKRect face = DrawHealthFace(pen, box, SKColors.White);
        for (int i = 1; i < parts; i++)
        {
            float x = pen.Thickness(face.Left + face.Width * i / parts);
            pen.Fill(Shapes.Box(x - .6f, face.Top, 1.2f, face.Height), Palette.Ink.Faded(.7f));
        }
    }

    private static void DrawFrozen(Pen pen, SKRect box)
    {
        SKRect face = DrawHealthFace(pen, box, SKColor.Parse("#F2FBFF"));
        for (float x = face.Left + 4; x < face.Right - 2; x += 9)
            pen.Line($"{x},{face.Bottom}! {x + 4},{face.Top}!", 1.4f, SKColor.Parse("#9CCBEA"));
    }

    private static SKRect DrawHealthFace(Pen pen, SKRect box, SKColor colour)
    {
        pen.Fill(Shapes.Box(box, 3), Palette.Ink);
        SKRect face = pen.Inner(box, 1.8f);
        pen.Fill(Shapes.Box(face, 1.6f), colour.Mix(Palette.Ink, .22f));
        pen.Fill(Shapes.Box(face with { Bottom = face.Top + face.Height * .6f }, 1.6f), colour);
        return face;
    }

    /// <summary>A slip of parchment with folded ends, for the round's number.</summary>
    private static void DrawRound(Pen pen, SKRect box)
    {
        float band = pen.Thickness(26);
        foreach ((float end, int way) in ((float, int)[])[(box.Left, 1), (box.Right, -1)])
        {
            Shape tail = ((Shape)"M20,7 L1,7 L7,19 L1,31 L20,31 Z").Scaled(way, 1).Moved(end, box.Top);
            pen.Line(tail, 4, Palette.Ink, closed: true);
            pen.Raised(tail, SKColor.Parse("#B08A5A"), 2, 1);
        }
        SKRect paper = new(box.Left + pen.Thickness(12), box.Top, box.Right - pen.Thickness(12), box.Top + band);
        pen.Fill(Shapes.Box(paper, 2).Moved(0, 1.6f), Palette.Ink.Faded(.4f));
        SKRect face = pen.Edged(paper, 2);
        pen.Fill(Shapes.Box(face), Palette.Paper);
        pen.Fill(Shapes.Box(face with { Top = face.Bottom - pen.Thickness(6) }), SKColor.Parse("#EAD8B2"));
    }

    /// <summary>The light behind the fighter whose turn it is.</summary>
    private static void DrawTurn(Pen pen, SKRect box) => pen.Soft(Shapes.Box(box, 20), SKColor.Parse("#FFE9A0"), .9f, 4);
}
