using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>
/// Fighters from the breast up: a large one that stands on the lower edge of a frame, and a small round one for the frames of both sides.
/// </summary>
public static class Avatars
{
    public const float Width = 168;
    public const float Height = 190;
    public const float MiniSize = 60;

    /// <summary>From the neck's joint to the middle of a usual head.</summary>
    private const float HeadHeight = 46;

    public static IReadOnlyList<Artwork> Of(FighterBook book) =>
    [
        .. book.Names.Select(book.Read).SelectMany(fighter => (Artwork[])
        [
            new BoxDrawing(fighter.Name, Width, Height, 0, (pen, box) => Draw(pen, box, fighter, new(.5f, .48f), .74f)),
            new BoxDrawing(fighter.Name + "_mini", MiniSize, MiniSize, 0, (pen, box) => DrawMini(pen, box, fighter)),
        ]),
    ];

    private static void DrawMini(Pen pen, SKRect box, FighterDesign fighter)
    {
        Shape disc = Shapes.Oval(box.MidX, box.MidY, box.Width * .46f, box.Height * .46f);
        pen.Within(disc, () => Draw(pen, box, fighter, new(.5f, .46f), .36f));
    }

    /// <param name="at">Where the head's middle lies, as shares of the box.</param>
    /// <param name="size">Against the drawn figure of usual height, whatever the fighter's own.</param>
    private static void Draw(Pen pen, SKRect box, FighterDesign fighter, Vector2 at, float size)
    {
        Pose pose = fighter.Clips[0].At(0);
        Skeleton skeleton = new(fighter.Measures(FigureSide.Front));
        skeleton.Take(pose);
        Vector2 head = skeleton.Point(Bone.Head, new(0, HeadHeight)) * fighter.Size;
        float scale = size / fighter.Size;
        pen.Placed(box.Width * at.X - head.X * scale, box.Height * at.Y + head.Y * scale, () => new StillFigure(fighter, FigureSide.Front) { Ink = size < .5f ? 5 : 3.6f }.Draw(pen.Canvas, pose), scale);
    }
}
