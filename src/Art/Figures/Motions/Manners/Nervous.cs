/*
 * Holds the nervous fighter's poses, timings and hand offsets, without any logic. Manner strings
 * the poses into steps whose seconds count from the start of the clip, not from the step before.
 * The fields are set in the order in which they are written, so a pose moved below Manner would be
 * read before it has its value.
 */
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions.Manners;

internal static class Nervous
{
    /// <summary>
    /// Must not write the arms: Fit subtracts the arms of Stances.Ready from a pose, and only equal
    /// arms give a movement of zero for the resting hands.
    /// </summary>
    private static readonly Pose ready = Stances.Ready with
    {
        Hips = 5,
        Torso = 4,
        Head = -3,
        Shoulders = 16,
        MainLeg = new(-14, 34),
        OffLeg = new(16, -36),
    };
    private static readonly Pose looksAhead = ready with { Torso = -3, Head = -12, Hair = 8, Stoop = 6, MainArm = new(26, 104, 84) };
    private static readonly Pose looksBack = ready with
    {
        Hips = 8,
        Torso = 12,
        Head = 12,
        Hair = -10,
        Shoulders = 18,
        MainArm = new(36, 96, 98),
        OffArm = new(-36, 4, 10),
    };
    private static readonly Pose crouched = ready with { Torso = -8, Head = -6, MainLeg = new(10, -20), OffLeg = new(30, -44) };
    private static readonly Pose hopping = ready with
    {
        Torso = 8,
        Head = 10,
        Hair = -16,
        Cape = -10,
        MainArm = new(138, 166, 96),
        OffArm = new(-130, -156, -60),
        MainLeg = new(10, -34),
        OffLeg = new(26, -52),
        Jump = 26,
    };

    /// <summary>
    /// Two neighbouring steps with the same pose hold it, as looksBack from 1.44 to 2 seconds.
    /// Hurry 2 fits two rounds of the walk into its .72 seconds, so a foot comes down every .18
    /// seconds instead of every .36.
    /// </summary>
    public static readonly Manner Manner = new()
    {
        Ready = ready,
        Weapon = new(-30, 22),
        Shield = new(22, 26),
        EmptyMain = new(12, -128, 160),
        EmptyOff = new(-26, 104, 100),
        Waiting =
        [
            new(.5f, ready),
            new(.62f, looksAhead, Ease.Late),
            new(1.3f, looksAhead),
            new(1.44f, looksBack, Ease.Late),
            new(2, looksBack),
            new(2.2f, ready, Ease.Late),
            new(2.9f, ready),
        ],
        Walk = new(
            new()
            {
                Torso = 3,
                Head = -2,
                Shoulders = 14,
            },
            Legs: .62f,
            Arms: .3f,
            Hurry: 2
        ),
        // A nervous fighter makes so many small hops that nobody can say he didn't cheer.
        Cheering =
        [
            new(0, crouched),
            new(.13f, hopping, Ease.Late),
            new(.26f, crouched, Ease.Hard),
            new(.39f, hopping, Ease.Late),
            new(.52f, crouched, Ease.Hard),
            new(.65f, hopping, Ease.Late),
            new(.78f, crouched, Ease.Hard),
            new(1, looksBack),
            new(1.3f, looksBack),
            new(1.5f, crouched),
        ],
    };
}
