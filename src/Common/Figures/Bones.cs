namespace Viruzurive.Common.Figures;

/// <summary>All bones of a fighter, and the order in which they are drawn.</summary>
public static class Bones
{
    public const int Count = (int)Bone.OffShin + 1;

    public static readonly Bone[] All = Enum.GetValues<Bone>();

    private static readonly Bone[][] fromFront = Front(skirted: false),
        fromFrontSkirted = Front(skirted: true),
        fromBehind = Back(skirted: false),
        fromBehindSkirted = Back(skirted: true);

    /// <summary>Gets the bones in drawing order, limb by limb, the farthest first.</summary>
    /// <param name="skirted">The thighs carry a skirt, which lies over the feet.</param>
    public static ReadOnlySpan<Bone[]> Order(FigureSide side, bool skirted) =>
        side == FigureSide.Front
            ? skirted
                ? fromFrontSkirted
                : fromFront
            : skirted
                ? fromBehindSkirted
                : fromBehind;

    // What the near hand holds is nearer than the head: a light on the palm is not hidden by a collar.
    private static Bone[][] Front(bool skirted) =>
        [
            [Bone.Cape],
            [Bone.Hair],
            [Bone.MainUpperArm, Bone.MainLowerArm, Bone.MainHand],
            .. Legs(Bone.MainThigh, Bone.MainShin, Bone.OffThigh, Bone.OffShin, skirted),
            [Bone.Hips, Bone.Torso],
            [Bone.OffUpperArm, Bone.OffLowerArm],
            [Bone.Head],
            [Bone.OffHand],
        ];

    private static Bone[][] Back(bool skirted) =>
        [
            [Bone.OffUpperArm, Bone.OffLowerArm, Bone.OffHand],
            .. Legs(Bone.OffThigh, Bone.OffShin, Bone.MainThigh, Bone.MainShin, skirted),
            [Bone.Hips, Bone.Torso],
            [Bone.MainUpperArm, Bone.MainLowerArm, Bone.MainHand],
            [Bone.Cape],
            [Bone.Head],
            [Bone.Hair],
        ];

    private static Bone[][] Legs(Bone farThigh, Bone farShin, Bone nearThigh, Bone nearShin, bool skirted) =>
        skirted
            ?
            [
                [farShin],
                [nearShin],
                [farThigh],
                [nearThigh],
            ]
            :
            [
                [farThigh, farShin],
                [nearThigh, nearShin],
            ];
}
