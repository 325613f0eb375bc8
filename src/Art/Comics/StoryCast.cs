using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics;

/// <summary>The game's own people in a story, with gestures, and with other things in their hands than in battle.</summary>
internal static class StoryCast
{
    private const float Reach = 300,
        High = 560; // a figure is drawn in layers, and they should be small

    /// <summary>A fighter without his weapons, for a story.</summary>
    public static FighterDesign Unarmed(this FighterBook cast, string name, string? cloth = null, string? head = null) =>
        cast.Read(name, recipe =>
            recipe with
            {
                mainHand = "nothing",
                offHand = "nothing",
                head = head ?? recipe.head,
                dyes = cloth is null ? recipe.dyes : recipe.dyes with { cloth = cloth },
            }
        );

    public static void Actor(
        this Pen pen,
        FighterBook cast,
        string name,
        float x,
        float y,
        float size,
        FigureSide side = FigureSide.Front,
        bool looksRight = false,
        Func<Pose, Pose>? pose = null,
        Mood mood = Mood.Calm
    ) => pen.Actor(cast.Read(name), x, y, size, side, looksRight, pose, mood: mood);

    /// <param name="pose">Changes the pose in which the fighter stands at rest.</param>
    /// <param name="mainHand">
    /// Draws the thing in the main hand, about the palm. The fist is drawn once more over it, so that it holds the thing.
    /// </param>
    public static void Actor(
        this Pen pen,
        FighterDesign design,
        float x,
        float y,
        float size,
        FigureSide side = FigureSide.Front,
        bool looksRight = false,
        Func<Pose, Pose>? pose = null,
        Action? mainHand = null,
        Action? offHand = null,
        IReadOnlyCollection<Bone>? shown = null,
        Mood mood = Mood.Calm
    )
    {
        Pose rest = design.Clips[0].At(0) with { Ahead = 0 },
            taken = pose?.Invoke(rest) ?? rest;
        pen.Placed(
            x,
            y,
            () =>
            {
                pen.Within(Shapes.Box(-Reach, -High, Reach * 2, High + 60), () => new StillFigure(design, side)
                    {
                        Mirrored = looksRight,
                        Shown = shown ?? Bones.All,
                        Mood = mood,
                    }.Draw(pen.Canvas, taken));
                Skeleton bones = new(design.Measures(side));
                bones.Take(taken);
                Hold(Bone.MainHand, mainHand);
                Hold(Bone.OffHand, offHand);

                void Hold(Bone hand, Action? thing)
                {
                    if (thing is null)
                        return;
                    Vector2 wrist = bones.Joint(hand) * design.Size,
                        palm = bones.Point(hand, new(0, -15)) * design.Size;
                    float facing = looksRight ? -1 : 1;
                    pen.Placed(palm.X * facing, -palm.Y, thing);
                    pen.Placed(
                        wrist.X * facing,
                        -wrist.Y,
                        () => design.Piece(hand, side)?.Invoke(pen, design.Dyes),
                        design.Size,
                        -bones.Turn(hand) * facing,
                        looksRight
                    );
                }
            },
            size
        );
    }
}
