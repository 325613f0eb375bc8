using Viruzurive.Art.Figures.Motions;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>One side of a fighter on its way to the sheet: which pieces it needs, and in which light they will ever be seen.</summary>
internal sealed class Costume
{
    private const float Swing = 12, LooseSwing = 45;   // beyond all poses, while one passes into another

    private readonly FighterDesign design;
    private readonly FigureSide side;
    private readonly FigureClip[] clips;
    private readonly Skeleton skeleton;

    public Costume(FighterDesign design, FigureSide side)
    {
        (this.design, this.side) = (design, side);
        string ending = Movements.Ending(side);
        clips = [.. design.Clips.Where(clip => clip.name.EndsWith(ending, StringComparison.Ordinal))];
        skeleton = new(design.Measures(side));
    }

    public IEnumerable<PieceOrder> Orders
    {
        get
        {
            foreach (Bone bone in Bones.All)
                if (design.Piece(bone, side) is { } draw) yield return Order(draw, bone);
            if (side == FigureSide.Front) yield return Order(design.Piece(Bone.Head, side, hurt: true)!, Bone.Head);
        }
    }

    public FigureLook Describe(IReadOnlyDictionary<PieceKey, Piece> baked, float pixelsPerUnit)
    {
        return new(design.Name, side, design.Measures(side), [.. Bones.All.Select(bone => Find(bone, hurt: false))], pixelsPerUnit * design.Size, design.Size, new(design.Main.Tip.X, -design.Main.Tip.Y))
        {
            HurtFace = side == FigureSide.Front ? Find(Bone.Head, hurt: true) : null,
            Clips = clips.ToDictionary(clip => clip.name, StringComparer.Ordinal),
        };

        Piece? Find(Bone bone, bool hurt) => design.Piece(bone, side, hurt) is { } draw ? baked[Key(draw)] : null;
    }

    private PieceKey Key(DrawPiece draw) => new(draw, design.Dyes, design.Size);

    private PieceOrder Order(DrawPiece draw, Bone bone)
    {
        skeleton.Take(clips[0].At(0));
        // What a hand holds is turned any way, so its directions follow from how it rests. Limbs share theirs, left and right.
        float start = bone is Bone.MainHand or Bone.OffHand ? LightDirections.StartFor(skeleton.Turn(bone)) : .5f;
        return new(Key(draw), bone, start, Lights(bone, start));
    }

    private int Lights(Bone bone, float start)
    {
        (float least, float most) = (float.MaxValue, float.MinValue);
        foreach (FigureClip clip in clips)
            foreach (PoseKey key in clip.Keys)
            {
                skeleton.Take(key.Pose);
                (least, most) = (Math.Min(least, skeleton.Turn(bone)), Math.Max(most, skeleton.Turn(bone)));
            }
        float beyond = bone is Bone.Hair or Bone.Cape ? LooseSwing : Swing;
        int lights = 0;
        for (float turn = least - beyond; turn <= most + beyond; turn += 3)
            foreach (bool mirrored in (ReadOnlySpan<bool>)[false, true])
            {
                (int first, int second, float share) = LightDirections.Find(start, turn, mirrored);
                if (share < 1) lights |= 1 << first;
                if (share > 0) lights |= 1 << second;
            }
        return lights;
    }
}
