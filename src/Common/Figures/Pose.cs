namespace Viruzurive.Common.Figures;

/// <summary>
/// Directions on the picture, not turns against the parent: a staff stays upright while its arm moves, and a pose reads like a drawing.
/// The fighter looks to the left. Hips, torso, head, hair and cape lean back with positive values.
/// </summary>
public readonly record struct Pose
{
    public float Hips { get; init; }
    public float Torso { get; init; }
    public float Head { get; init; }
    public float Hair { get; init; }
    public float Cape { get; init; }

    /// <summary>How high the shoulders are drawn up.</summary>
    public float Shoulders { get; init; }

    /// <summary>How far the neck pokes ahead; the head sinks with it.</summary>
    public float Stoop { get; init; }

    /// <summary>The arm with the weapon. Its hand's direction is that of the weapon: 0 points ahead, 90 up.</summary>
    public Limb MainArm { get; init; }
    public Limb OffArm { get; init; }
    public Limb MainLeg { get; init; }
    public Limb OffLeg { get; init; }

    /// <summary>How far the body has gone ahead of its place.</summary>
    public float Ahead { get; init; }

    /// <summary>How high the body has jumped. On the ground the legs alone carry the hips.</summary>
    public float Jump { get; init; }

    /// <summary>How much pain the face shows; from one half on the eyes are shut.</summary>
    public float Pain { get; init; }

    public float this[Bone bone] =>
        bone switch
        {
            Bone.Hips => Hips,
            Bone.Torso => Torso,
            Bone.Head => Head,
            Bone.Hair => Hair,
            Bone.Cape => Cape,
            Bone.MainUpperArm => MainArm.Upper,
            Bone.MainLowerArm => MainArm.Lower,
            Bone.MainHand => MainArm.Hand,
            Bone.OffUpperArm => OffArm.Upper,
            Bone.OffLowerArm => OffArm.Lower,
            Bone.OffHand => OffArm.Hand,
            Bone.MainThigh => MainLeg.Upper,
            Bone.MainShin => MainLeg.Lower,
            Bone.OffThigh => OffLeg.Upper,
            Bone.OffShin => OffLeg.Lower,
            _ => throw new ArgumentOutOfRangeException(nameof(bone), bone, null),
        };

    public static Pose Mix(in Pose a, in Pose b, float share) => a * (1 - share) + b * share;

    public static Pose operator +(in Pose a, in Pose b) =>
        new()
        {
            Hips = a.Hips + b.Hips,
            Torso = a.Torso + b.Torso,
            Head = a.Head + b.Head,
            Hair = a.Hair + b.Hair,
            Cape = a.Cape + b.Cape,
            Shoulders = a.Shoulders + b.Shoulders,
            Stoop = a.Stoop + b.Stoop,
            MainArm = a.MainArm + b.MainArm,
            OffArm = a.OffArm + b.OffArm,
            MainLeg = a.MainLeg + b.MainLeg,
            OffLeg = a.OffLeg + b.OffLeg,
            Ahead = a.Ahead + b.Ahead,
            Jump = a.Jump + b.Jump,
            Pain = a.Pain + b.Pain,
        };

    public static Pose operator *(in Pose a, float share) =>
        new()
        {
            Hips = a.Hips * share,
            Torso = a.Torso * share,
            Head = a.Head * share,
            Hair = a.Hair * share,
            Cape = a.Cape * share,
            Shoulders = a.Shoulders * share,
            Stoop = a.Stoop * share,
            MainArm = a.MainArm * share,
            OffArm = a.OffArm * share,
            MainLeg = a.MainLeg * share,
            OffLeg = a.OffLeg * share,
            Ahead = a.Ahead * share,
            Jump = a.Jump * share,
            Pain = a.Pain * share,
        };
}
