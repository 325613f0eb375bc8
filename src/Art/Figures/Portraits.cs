using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>
/// Fighters' heads for the frames of a battle, turned to the right: NAME for the large round one, NAME_mini for the small ones of both
/// sides. What they wear on their heads rises over the frame, since that is what they are known by.
/// </summary>
public static class Portraits
{
    private const float Large = 104,
        Small = 64;
    private const float FaceAboveNeck = 52;
    private const float LargeSink = 8,
        SmallSink = 6; // the face stands so much below the middle
    private const float LargeBleed = 26;
    private const float LargeView = 232,
        SmallView = 236; // how much of a fighter is seen across the frame

    private static readonly Bone[] bust = [Bone.Hips, Bone.Torso, Bone.Cape, Bone.MainUpperArm, Bone.OffUpperArm],
        head = [Bone.Head, Bone.Hair];

    // The holes that the frames leave free. A shield grows narrow below, so the small hole does too.
    private static readonly Shape largeHole = Shapes.Oval(0, 0, 40.4f),
        smallHole = "M-22,-20 L22,-20 C22,8 13,17 0,22.4 C-13,17 -22,8 -22,-20 Z";

    // The areas in which a portrait may be drawn: above the hole the head may rise over the frame.
    private static readonly Shape overLarge = "M-80,-80 L80,-80 L80,52 L48,52 L38,14 A40.4,40.4 0 0 1 -38,14 L-48,52 L-80,52 Z";
    private static readonly Shape overSmall =
        "M-60,-60 L60,-60 L60,32 L30,32 L20,7 C17,14 9,19 0,22.4 C-9,19 -17,14 -20,7 L-30,32 L-60,32 Z";

    /// <summary>How large a unit of a fighter's measures is in the large portrait.</summary>
    public const float LargeScale = Large / LargeView;

    /// <summary>The neck's joint below the middle of the large portrait.</summary>
    public const float NeckBelowMiddle = FaceAboveNeck * LargeScale + LargeSink;

    public static Artwork LargeOf(FighterDesign fighter) => new BoxDrawing(fighter.Name, Large, Large, LargeBleed, (pen, box) =>
        {
            DrawLarge(pen, box, fighter, bust, largeHole);
            DrawLarge(pen, box, fighter, head, overLarge);
        });

    public static Artwork SmallOf(FighterDesign fighter) => new BoxDrawing(fighter.Name + "_mini", Small, Small, 18, (pen, box) =>
        {
            Draw(pen, box, fighter, bust, smallHole, Small / SmallView, SmallSink);
            Draw(pen, box, fighter, head, overSmall, Small / SmallView, SmallSink);
        });

    /// <summary>The large portrait in two pieces, "body" and "head", for one that moves.</summary>
    public static IReadOnlyList<Artwork> PiecesOf(FighterDesign fighter) =>
        [
            new BoxDrawing("body", Large, Large, LargeBleed, (pen, box) => DrawLarge(pen, box, fighter, bust, largeHole)),
            new BoxDrawing("head", Large, Large, LargeBleed, (pen, box) => DrawLarge(pen, box, fighter, head, overLarge)),
        ];

    private static void DrawLarge(Pen pen, SKRect box, FighterDesign fighter, Bone[] shown, Shape within) =>
        Draw(pen, box, fighter, shown, within, LargeScale, LargeSink);

    private static void Draw(Pen pen, SKRect box, FighterDesign fighter, Bone[] shown, Shape within, float scale, float sink)
    {
        Pose ready = fighter.Clips[0].At(0);
        Skeleton skeleton = new(fighter.Measures(FigureSide.Front));
        skeleton.Take(ready);
        Vector2 face = skeleton.Joint(Bone.Head) + new Vector2(0, FaceAboveNeck);
        pen.Within(within.Moved(box.MidX, box.MidY), () =>
        {
            pen.Canvas.Save();
            pen.Canvas.Translate(box.MidX, box.MidY + sink);
            pen.Canvas.Scale(scale / fighter.Size);
            pen.Canvas.Translate(face.X * fighter.Size, face.Y * fighter.Size);
            new StillFigure(fighter, FigureSide.Front)
            {
                Mirrored = true,
                Ink = 4.4f,
                Shown = shown,
            }.Draw(pen.Canvas, ready);
            pen.Canvas.Restore();
        });
    }
}
