using System.Numerics;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Figures.Motions;
using Viruzurive.Common.Figures;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Figures;

/// <summary>Collects all pieces of one fighter for the sheet, each only in the lights in which it will ever be seen.</summary>
internal sealed class Costume
{
    private const string Ink = "ink";
    private const float Swing = 12,
        LooseSwing = 45; // beyond all poses, while one passes into another

    private readonly FighterDesign design;
    private readonly FigureSide[] sides;
    private readonly PieceOrder[] orders; // a left and a right arm are often the same

    /// <param name="sides">The sides from which the fighter will be seen.</param>
    public Costume(FighterDesign design, FigureSide[] sides)
    {
        (this.design, this.sides) = (design, sides);
        orders = [.. sides.SelectMany(Orders).GroupBy(order => order.Draw).Select(PieceOrder.Join)];
    }

    public Atlas Bake(float pixelsPerUnit, float ink)
    {
        Lazy<PieceDrawing>[] drawings = [.. orders.Select(order => new Lazy<PieceDrawing>(() => new(order.Draw, design.Dyes, order.Bone)))];
        Atlas atlas = Baker.Bake(
            design.Name,
            orders.SelectMany(
                (order, i) =>
                    Lights(order)
                        .Select(light => new PieceArtwork(
                            $"{i} {light}",
                            drawings[i],
                            ink,
                            Paper(LightDirections.Towards(light, order.LightStart))
                        ))
                        .Append(new($"{i} {Ink}", drawings[i], ink, light: null))
            ),
            pixelsPerUnit
        );
        foreach (Lazy<PieceDrawing> drawing in drawings)
            drawing.Value.Dispose();
        return atlas;
    }

    /// <param name="sheet">The atlas's number among those of all fighters.</param>
    public IEnumerable<FigureLook> Describe(Atlas atlas, int sheet, float pixelsPerUnit)
    {
        Dictionary<DrawPiece, Piece> pieces = orders
            .Select((order, i) => (order.Draw, Piece: Describe(order, i, atlas, sheet)))
            .ToDictionary(pair => pair.Draw, pair => pair.Piece);
        return sides.Select(side => new FigureLook(
            design.Name,
            side,
            design.Measures(side),
            [.. Bones.All.Select(bone => Find(side, bone))],
            pixelsPerUnit,
            design.Size,
            Paper(design.Main.Tip)
        )
        {
            HurtFace = side == FigureSide.Front ? Find(side, Bone.Head, Mood.Hurt) : null,
            Gait = design.Gait,
            MarkHeight = design.MarkHeight,
            Clips = Clips(side).ToDictionary(clip => clip.name, StringComparer.Ordinal),
        });

        Piece? Find(FigureSide side, Bone bone, Mood mood = Mood.Calm) => design.Piece(bone, side, mood) is { } draw ? pieces[draw] : null;
    }

    // For a light in which the piece is never seen, the drawing for a neighbouring light stands in.
    private static Piece Describe(PieceOrder order, int number, Atlas atlas, int sheet)
    {
        Picture ink = atlas.Get($"{number} {Ink}");
        return new(
            ink.Pivot * new Vector2(ink.Area.Width, ink.Area.Height),
            order.LightStart,
            new(sheet, ink.Area),
            [
                .. Enumerable
                    .Range(0, LightDirections.Count)
                    .Select(light => new PieceArea(sheet, atlas.Get($"{number} {Lights(order).MinBy(other => Apart(light, other))}").Area)),
            ]
        );

        static int Apart(int a, int b) => Math.Min(Math.Abs(a - b), LightDirections.Count - Math.Abs(a - b));
    }

    private static IEnumerable<int> Lights(PieceOrder order) => Enumerable.Range(0, LightDirections.Count).Where(order.IsSeen);

    private static Vector2 Paper(Vector2 upright) => upright with { Y = -upright.Y };

    private IEnumerable<FigureClip> Clips(FigureSide side) =>
        design.Clips.Where(clip => clip.name.EndsWith(Movements.Ending(side), StringComparison.Ordinal));

    private IEnumerable<PieceOrder> Orders(FigureSide side)
    {
        FigureClip[] clips = [.. Clips(side)];
        Skeleton skeleton = new(design.Measures(side));
        foreach (Bone bone in Bones.All)
            if (design.Piece(bone, side) is { } draw)
                yield return Order(draw, bone, clips, skeleton, bone == Bone.Head && side == FigureSide.Front ? Mood.Calm : null);
        if (side == FigureSide.Front)
            yield return Order(design.Piece(Bone.Head, side, Mood.Hurt)!, Bone.Head, clips, skeleton, Mood.Hurt);
    }

    /// <param name="face">The mood in which alone the piece is seen: a calm face never lies on the ground.</param>
    private static PieceOrder Order(DrawPiece draw, Bone bone, FigureClip[] clips, Skeleton skeleton, Mood? face = null)
    {
        skeleton.Take(clips[0].At(0));
        // A thing in a hand is turned any way, so its directions of light start from how it rests. The left and the right limb share
        // theirs.
        float start = bone is Bone.MainHand or Bone.OffHand ? LightDirections.StartFor(skeleton.Turn(bone)) : .5f;
        (float least, float most) = (float.MaxValue, float.MinValue);
        foreach (FigureClip clip in clips)
        foreach (PoseKey key in clip.Keys)
        {
            if (face is { } worn && worn == Mood.Hurt != key.Pose.Pain >= .5f)
                continue;
            skeleton.Take(key.Pose);
            (least, most) = (Math.Min(least, skeleton.Turn(bone)), Math.Max(most, skeleton.Turn(bone)));
        }
        float beyond = bone is Bone.Hair or Bone.Cape ? LooseSwing : Swing;
        int lights = 0;
        for (float turn = least - beyond; turn <= most + beyond; turn += 3)
            foreach (bool mirrored in (ReadOnlySpan<bool>)[false, true])
            {
                (int first, int second, float share) = LightDirections.Find(start, turn, mirrored);
                if (share < 1)
                    lights |= 1 << first;
                if (share > 0)
                    lights |= 1 << second;
            }
        return new(draw, bone, start, lights);
    }
}
