using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>One piece of a fighter. It is drawn once without a picture, to learn its outline, then once for each light.</summary>
internal sealed class PieceDrawing : IDisposable
{
    private static readonly SKColor[] washColours =
    [
        new(0xFF, 0xC7, 0x66, 0x34),
        new(0xFF, 0xC7, 0x66, 0),
        new(0x3B, 0x1F, 0x55, 0),
        new(0x3B, 0x1F, 0x55, 0x4C),
    ];
    private static readonly float[] washStops = [0, .42f, .55f, 1];

    private readonly DrawPiece draw;
    private readonly Dyes dyes;
    private readonly Bone bone;
    private readonly Pen sketch;

    public PieceDrawing(DrawPiece draw, Dyes dyes, Bone bone)
    {
        (this.draw, this.dyes, this.bone) = (draw, dyes, bone);
        using SKNoDrawCanvas nothing = new(1, 1);
        sketch = new(nothing);
        draw(sketch, dyes);
        Bounds = sketch.Outline[0].TightBounds;
        foreach (SKPath path in sketch.Outline)
            Bounds = SKRect.Union(Bounds, path.TightBounds);
    }

    public SKRect Bounds { get; }

    public void DrawInk(SKCanvas canvas, float width)
    {
        using SKPaint paint = new()
        {
            IsAntialias = true,
            Color = Palette.Ink,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = width * 2,
            StrokeJoin = SKStrokeJoin.Round,
        };
        foreach (SKPath path in sketch.Outline)
            canvas.DrawPath(path, paint);
    }

    /// <param name="light">The direction towards the light, in the axes of the paper.</param>
    public void DrawColours(SKCanvas canvas, Vector2 light)
    {
        using Pen pen = new(canvas, light);
        draw(pen, dyes);
    }

    /// <summary>
    /// Tints the piece as if light fell on the whole figure, warm above and violet below. Only what is painted already takes the tint.
    /// </summary>
    public void DrawWash(SKCanvas canvas)
    {
        float standing = Standing(bone);
        using SKShader shader = SKShader.CreateLinearGradient(
            new(-60, standing - 400),
            new(60, standing),
            washColours,
            washStops,
            SKShaderTileMode.Clamp
        );
        using SKPaint paint = new() { BlendMode = SKBlendMode.SrcATop, Shader = shader };
        canvas.DrawPaint(paint);
    }

    public void Dispose() => sketch.Dispose();

    // How high the joint of a piece is above the ground.
    private static float Standing(Bone bone) =>
        bone switch
        {
            Bone.Head => 240,
            Bone.Hair => 360,
            Bone.Cape or Bone.MainUpperArm or Bone.OffUpperArm => 220,
            Bone.MainLowerArm or Bone.OffLowerArm => 180,
            Bone.MainShin or Bone.OffShin => 65,
            _ => 135,
        };
}
