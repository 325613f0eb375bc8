/*
 * Holds the materials that icons share and the two steps by which they are built. Pieces first
 * lays one silhouette below all shapes, then paints them in the order given, so a later piece
 * covers an earlier one but no piece covers another with its outer ink.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Icons;

/// <summary>How icons are drawn: one silhouette in ink, then the pieces on it.</summary>
internal static class IconPen
{
    public const float Ink = 2.5f;

    public static readonly Tone Steel = new("#C9CFD8", "#8088A0", "#FFFFFF", "#5A607A"),
        Gold = new("#F0B93E", "#C07F28", "#FFE9A8", "#9A5E22"),
        Leather = SKColor.Parse("#B9783F"),
        Wood = SKColor.Parse("#9A6440"),
        Sheet = SKColor.Parse("#FBEBC6"),
        Red = SKColor.Parse("#D03F50"),
        Blue = SKColor.Parse("#3F7FC4"),
        Green = SKColor.Parse("#5FA84E"),
        Violet = SKColor.Parse("#8E5CC4"),
        Bone = SKColor.Parse("#F2E8D4"),
        Stone = SKColor.Parse("#A39AA8");

    public static void Pieces(this Pen pen, params (Shape Shape, Tone Tone)[] pieces)
    {
        pen.Silhouette(Ink, pieces.Select(piece => piece.Shape));
        // Inner lines of 1.7 part the pieces from each other. A single piece has nothing to be
        // parted from and gets none.
        foreach ((Shape shape, Tone tone) in pieces)
            pen.Piece(shape, tone, pieces.Length > 1 ? 1.7f : 0);
    }

    public static void Piece(this Pen pen, Shape shape, Tone tone, float line = 0, Action? inside = null) =>
        pen.Surface(shape, tone, 3.4f, 1.7f, line, inside: inside);
}
