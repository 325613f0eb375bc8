/*
 * Describes the proud fighter as data: a resting pose, four variations of it, and the Manner that
 * sets them in time. Movements puts ready at 0 in front of Waiting, but takes Cheering as it
 * stands, so only Cheering brings its own step at 0. Both end in ready, where their loops begin.
 */
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions.Manners;

internal static class Proud
{
    private static readonly Pose ready = Stances.Ready with
    {
        Hips = 3,
        Torso = 9,
        Head = 7,
        Cape = 12,
        Shoulders = 5,
        MainLeg = new(28, 24),
        OffLeg = new(-22, -16),
    };
    private static readonly Pose swelled = ready with
    {
        Torso = 13,
        Head = 11,
        Hair = -6,
        Cape = 7,
        Shoulders = 9,
        MainArm = new(38, 106, 93),
        OffArm = new(-36, -10, 2),
    };
    private static readonly Pose surveying = ready with { Torso = 8, Head = 2, Hair = 5, MainArm = new(28, 96, 88) };
    /// <summary>
    /// Less the arm of Stances.Ready, MainArm is a movement of (120, 72, 2), and that is what the
    /// grip gets to carry. OffArm isn't written, so the off hand stays at rest.
    /// </summary>
    private static readonly Pose raised = ready with
    {
        Hips = 5,
        Torso = 14,
        Head = 16,
        Hair = -10,
        Cape = 2,
        Shoulders = 6,
        MainArm = new(152, 172, 92),
        MainLeg = new(30, 24),
    };
    private static readonly Pose gathered = ready with
    {
        Torso = 2,
        Head = 2,
        Hair = 8,
        MainArm = new(70, 128, 92),
        MainLeg = new(40, -4),
        OffLeg = new(-12, -34),
    };

    /// <summary>
    /// Arms 1.3 widens the swing around Stances.Ready: an arm written 24 below it at the first step
    /// goes 31.2 below.
    /// </summary>
    public static readonly Manner Manner = new()
    {
        Ready = ready,
        Weapon = new(12, 10),
        Shield = new(-6, 4),
        EmptyMain = new(64, -64, 120),
        EmptyOff = new(-64, 62, 60),
        Waiting = [new(1.1f, swelled), new(1.9f, ready), new(2.5f, surveying), new(3, surveying), new(3.5f, ready)],
        Walk = new(
            new()
            {
                Torso = 13,
                Head = 9,
                Shoulders = 5,
            },
            Legs: 1.12f,
            Arms: 1.3f
        ),
        // A proud fighter doesn't leap: he lifts his weapon, and lets everybody look.
        Cheering =
        [
            new(0, ready),
            new(.22f, gathered),
            new(.42f, raised, Ease.Late),
            new(1.25f, raised),
            new(1.4f, gathered),
            new(1.56f, raised, Ease.Late),
            new(2.3f, raised),
            new(2.6f, ready),
        ],
    };
}
