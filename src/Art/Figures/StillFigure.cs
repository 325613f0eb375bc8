/*
 * Paints a posed fighter limb by limb, later limbs over earlier ones. Draw poses the one skeleton,
 * makes a PieceDrawing for each shown bone, then goes over the limbs twice: once for a shifted ink
 * below everything, once for each limb's cast shadow, ink and colours. Enter and Light read that
 * skeleton, so they fit the pose only after Take.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>A fighter in one pose, drawn whole: for portraits, cards and whatever stands still. Its feet are at 0,0.</summary>
public sealed class StillFigure(FighterDesign design, FigureSide side)
{
    private static readonly Vector2 shift = new(3.4f, 4.2f),
        castShift = new(6, 10);

    private readonly Skeleton skeleton = new(design.Measures(side));

    /// <summary>Whether the fighter looks to the right instead of the left.</summary>
    public bool Mirrored { get; init; }
    public float Ink { get; init; } = 3.6f;
    public Mood Mood { get; init; }

    /// <summary>The pieces that are drawn; all of them unless others are given.</summary>
    public IReadOnlyCollection<Bone> Shown { get; init; } = Bones.All;

    public void Draw(SKCanvas canvas, in Pose pose)
    {
        skeleton.Take(pose);
        Mood mood = pose.Pain >= .5f ? Mood.Hurt : Mood;
        // The index is the bone's number, so Bones.All must list the bones in the order of their
        // values. A bone that isn't shown or has no piece keeps its place as null.
        PieceDrawing?[] pieces =
        [
            .. Bones.All.Select(bone =>
                Shown.Contains(bone) && design.Piece(bone, side, mood) is { } draw ? new PieceDrawing(draw, design.Dyes, bone) : null
            ),
        ];
        canvas.Save();
        canvas.Scale(Mirrored ? -design.Size : design.Size, design.Size);
        // Cast shadows fall on whatever is painted already. This layer starts empty, so the canvas
        // behind the fighter takes none.
        canvas.SaveLayer();
        ReadOnlySpan<Bone[]> order = Bones.Order(side, design.Measures(side).Skirted);
        foreach (Bone[] limb in order)
            DrawInk(canvas, pieces, limb, shift, Ink);
        foreach (Bone[] limb in order)
        {
            DrawCastShadow(canvas, pieces, limb);
            DrawInk(canvas, pieces, limb, default, Ink);
            foreach (Bone bone in limb)
                DrawColours(canvas, pieces[(int)bone], bone);
        }
        canvas.Restore();
        canvas.Restore();
        foreach (PieceDrawing? piece in pieces)
            piece?.Dispose();
    }

    private void DrawInk(SKCanvas canvas, PieceDrawing?[] pieces, Bone[] limb, Vector2 aside, float width)
    {
        foreach (Bone bone in limb)
        {
            if (pieces[(int)bone] is not { } piece)
                continue;
            Enter(canvas, bone, aside);
            piece.DrawInk(canvas, width);
            canvas.Restore();
        }
    }

    // The shadow falls only on pieces that lie below, never on the ground.
    private void DrawCastShadow(SKCanvas canvas, PieceDrawing?[] pieces, Bone[] limb)
    {
        using SKPaint onto = new() { BlendMode = SKBlendMode.SrcATop, Color = SKColors.Black.Faded(.3f) };
        // The ink is gathered at full strength and faded once as a layer, so overlapping pieces of
        // a limb don't darken twice.
        canvas.SaveLayer(onto);
        DrawInk(canvas, pieces, limb, castShift, Ink * .7f);
        canvas.Restore();
    }

    private void DrawColours(SKCanvas canvas, PieceDrawing? piece, Bone bone)
    {
        if (piece is null)
            return;
        Enter(canvas, bone, default);
        // Without a layer of its own the wash would tint the limbs painted before as well.
        canvas.SaveLayer();
        piece.DrawColours(canvas, Light(bone));
        piece.DrawWash(canvas);
        canvas.Restore();
        canvas.Restore();
    }

    private void Enter(SKCanvas canvas, Bone bone, Vector2 aside)
    {
        Vector2 joint = skeleton.Joint(bone);
        canvas.Save();
        // Joints count upwards and the canvas downwards, hence the minus. In a mirrored figure
        // aside.X is turned round too, which keeps the shadows on the right of the paper.
        canvas.Translate(joint.X + (Mirrored ? -aside.X : aside.X), -joint.Y + aside.Y);
        canvas.RotateDegrees(-skeleton.Turn(bone));
    }

    private Vector2 Light(Bone bone)
    {
        (float sin, float cos) = MathF.SinCos(skeleton.Turn(bone) * MathF.PI / 180);
        Vector2 sun = Mirrored ? Pen.Sun with { X = -Pen.Sun.X } : Pen.Sun;
        // Turning by +Turn undoes the -Turn of Enter: at 90 degrees a sun at (x, y) becomes (-y,
        // x) in the piece's own axes.
        return new(sun.X * cos - sun.Y * sin, sun.X * sin + sun.Y * cos);
    }
}
