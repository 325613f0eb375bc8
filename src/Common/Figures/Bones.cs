namespace Viruzurive.Common.Figures;

/// <summary>All bones, and which lies before which.</summary>
public static class Bones
{
    public const int Count = (int)Bone.OffShin + 1;

    public static readonly Bone[] All = Enum.GetValues<Bone>();

    private static readonly Bone[][] fromFront =
    [
        [Bone.Cape], [Bone.Hair], [Bone.MainUpperArm, Bone.MainLowerArm, Bone.MainHand], [Bone.MainThigh, Bone.MainShin], [Bone.OffThigh, Bone.OffShin],
        [Bone.Hips, Bone.Torso], [Bone.OffUpperArm, Bone.OffLowerArm, Bone.OffHand], [Bone.Head],
    ];

    private static readonly Bone[][] fromBehind =
    [
        [Bone.OffUpperArm, Bone.OffLowerArm, Bone.OffHand], [Bone.OffThigh, Bone.OffShin], [Bone.MainThigh, Bone.MainShin],
        [Bone.Hips, Bone.Torso], [Bone.MainUpperArm, Bone.MainLowerArm, Bone.MainHand], [Bone.Cape], [Bone.Head], [Bone.Hair],
    ];

    /// <summary>Limb by limb, the farthest first.</summary>
    public static ReadOnlySpan<Bone[]> Order(FigureSide side) => side == FigureSide.Front ? fromFront : fromBehind;
}
