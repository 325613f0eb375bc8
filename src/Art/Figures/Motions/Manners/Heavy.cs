/*
 * Gives the heavy fighter's poses and their timing as plain data, which Movements turns into clips
 * through Manner.Of. A pose is a copy of an earlier one with some values replaced, going back to
 * Stances.Ready. Static fields are filled from top to bottom, so ready must stay above sunk, sunk
 * above landed, and Manner below them all.
 */
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions.Manners;

internal static class Heavy
{
    private static readonly Pose ready = Stances.Ready with
    {
        Hips = 0,
        Torso = -5,
        Head = -4,
        Shoulders = 5,
        Stoop = 6,
        MainLeg = new(62, -10),
        OffLeg = new(-60, 10),
    };
    private static readonly Pose sunk = ready with
    {
        Torso = -9,
        Head = -8,
        Hair = 6,
        Shoulders = 1,
        MainArm = new(38, 98, 92),
        OffArm = new(-36, -14, 0),
        MainLeg = new(66, -16),
        OffLeg = new(-64, 16),
    };
    private static readonly Pose leftFoot = ready with
    {
        Hips = 12,
        Torso = 14,
        Head = 6,
        Hair = -10,
        Cape = -8,
        MainArm = new(120, 150, 100),
        OffArm = new(-80, -96, -30),
        MainLeg = new(88, 20),
        OffLeg = new(-26, -4),
        Jump = 4,
    };
    private static readonly Pose rightFoot = ready with
    {
        Hips = -12,
        Torso = -16,
        Head = -8,
        Hair = 10,
        Cape = 8,
        MainArm = new(104, 134, 100),
        OffArm = new(-96, -116, -40),
        MainLeg = new(26, 4),
        OffLeg = new(-88, -20),
        Jump = 4,
    };
    /// <summary>
    /// Copies sunk, not ready, so that Torso -9 and Hair 6 come from there. Cheering opens and
    /// closes with this pose, which lets the loop start again without a jerk.
    /// </summary>
    private static readonly Pose landed = sunk with
    {
        MainArm = new(70, 96, 70),
        OffArm = new(-66, -50, -10),
        MainLeg = new(74, -24),
        OffLeg = new(-72, 24),
    };

    /// <summary>
    /// Roll is added to Torso in the first half of the walk and taken off in the second: the shared
    /// -5 becomes 4 when the main foot comes down and -14 when the off foot does.
    /// </summary>
    public static readonly Manner Manner = new()
    {
        Ready = ready,
        Weapon = new(30, -8, 4),
        Shield = new(-26, -14),
        EmptyMain = new(62, 2, 10),
        EmptyOff = new(-64, -4, 10),
        Waiting = [new(1.4f, sunk), new(1.7f, sunk), new(3, ready)],
        Walk = new(
            new()
            {
                Head = -4,
                Stoop = 6,
                Shoulders = 5,
            },
            Legs: 1.05f,
            Arms: .8f,
            Roll: 9
        ),
        // A heavy fighter cheers by stamping one foot, then the other, so that the crockery of the whole street joins in.
        Cheering =
        [
            new(0, landed),
            new(.3f, leftFoot, Ease.Late),
            new(.48f, landed, Ease.Hard),
            new(.62f, landed),
            new(.92f, rightFoot, Ease.Late),
            new(1.1f, landed, Ease.Hard),
            new(1.24f, landed),
        ],
    };
}
