using System.Numerics;

namespace Viruzurive.Common.Figures;

/// <summary>
/// Finds where the bones of a body are in a pose, in units from its place on the ground, y up. The fighter looks to the left.
/// </summary>
public sealed class Skeleton(Measures measures)
{
    private static readonly Vector2 waist = new(0, 8);

    private readonly Vector2[] joints = new Vector2[Bones.Count];
    private readonly Vector2[] axes = new Vector2[Bones.Count]; // cosine and sine of each turn
    private readonly float[] turns = new float[Bones.Count];

    public Vector2 Joint(Bone bone) => joints[(int)bone];

    /// <summary>Gets how far a bone's piece is turned from the way it was drawn, in degrees anticlockwise.</summary>
    public float Turn(Bone bone) => turns[(int)bone];

    public Vector2 Axis(Bone bone) => axes[(int)bone];

    /// <summary>Calculates where a point of a bone's piece lies.</summary>
    public Vector2 Point(Bone bone, Vector2 within)
    {
        Vector2 axis = axes[(int)bone];
        return joints[(int)bone] + new Vector2(within.X * axis.X - within.Y * axis.Y, within.X * axis.Y + within.Y * axis.X);
    }

    public void Take(in Pose pose)
    {
        Turn(pose);
        Vector2 shrug = new(0, pose.Shoulders);
        joints[(int)Bone.Hips] = new(-pose.Ahead, 0);
        Hang(Bone.Torso, Bone.Hips, waist);
        Hang(Bone.Head, Bone.Torso, measures.Neck - new Vector2(pose.Stoop, pose.Stoop * .5f));
        Hang(Bone.Hair, Bone.Head, measures.Hair);
        Hang(Bone.Cape, Bone.Torso, measures.Cape);
        Hang(Bone.MainUpperArm, Bone.Torso, measures.MainShoulder + shrug);
        Hang(Bone.MainLowerArm, Bone.MainUpperArm, new(0, -measures.Elbow));
        Hang(Bone.MainHand, Bone.MainLowerArm, new(0, -measures.Wrist));
        Hang(Bone.OffUpperArm, Bone.Torso, measures.OffShoulder + shrug);
        Hang(Bone.OffLowerArm, Bone.OffUpperArm, new(0, -measures.Elbow));
        Hang(Bone.OffHand, Bone.OffLowerArm, new(0, -measures.Wrist));
        Hang(Bone.MainThigh, Bone.Hips, measures.MainLeg);
        Hang(Bone.MainShin, Bone.MainThigh, new(0, -measures.Knee));
        Hang(Bone.OffThigh, Bone.Hips, measures.OffLeg);
        Hang(Bone.OffShin, Bone.OffThigh, new(0, -measures.Knee));

        Vector2 rise = new(0, pose.Jump - Lowest());
        for (int i = 0; i < joints.Length; i++)
            joints[i] += rise;
    }

    private void Turn(in Pose pose)
    {
        for (int i = 0; i < turns.Length; i++)
            turns[i] = -pose[(Bone)i];
        for (Bone leg = Bone.MainThigh; leg <= Bone.OffShin; leg++)
            turns[(int)leg] = -pose.Hips + (pose.Hips - pose[leg]) * measures.Stride;
        turns[(int)Bone.Hair] -= measures.HairTurn;
        for (int i = 0; i < turns.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(turns[i] * (MathF.PI / 180));
            axes[i] = new(cos, sin);
        }
    }

    private void Hang(Bone bone, Bone parent, Vector2 joint) => joints[(int)bone] = Point(parent, joint);

    // Whatever is lowest carries the figure: a sole, and in a fall the back or the head. So no pose says how high the hips stand.
    private float Lowest()
    {
        const float Sunk = 6; // soft parts sink into the grass
        float feet = Math.Min(Foot(Bone.MainShin) - measures.MainLeg.Y, Foot(Bone.OffShin) - measures.OffLeg.Y);
        float back = Math.Min(Point(Bone.Hips, new(26, 0)).Y, Point(Bone.Torso, new(38, 60)).Y);
        return Math.Min(feet, Math.Min(back, Point(Bone.Head, new(50, 80)).Y) + Sunk);
    }

    private float Foot(Bone shin) => Math.Min(Point(shin, new(8, -measures.Sole)).Y, Point(shin, new(-26, -measures.Sole)).Y);
}
