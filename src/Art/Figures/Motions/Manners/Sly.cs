/*
 * Supplies the sly fighter's poses and the steps that play them while he waits, walks and cheers.
 * Each pose starts from ready, so a value that it doesn't write, such as Ahead 14, stays the same
 * through the whole clip. Manner reads the poses while it is built and therefore has to come after
 * them.
 */
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions.Manners;

internal static class Sly
{
    private static readonly Pose ready = Stances.Ready with
    {
        Hips = -6,
        Torso = 24,
        Head = -8,
        Hair = 6,
        Cape = 22,
        Stoop = 8,
        MainLeg = new(-30, -22),
        OffLeg = new(32, 24),
        Ahead = 14,
    };
    private static readonly Pose swayed = ready with
    {
        Hips = -4,
        Torso = 18,
        Head = 2,
        Hair = -4,
        Cape = 16,
        MainArm = new(40, 108, 104),
        OffArm = new(-38, -18, -4),
    };
    private static readonly Pose weighing = ready with { Hips = -9, Torso = 27, Head = -15, Hair = 8, MainArm = new(22, 84, 74) };
    /// <summary>
    /// Fit keeps only .45 of Torso for a rooted fighter and sets Hips and Ahead to 0, so that this
    /// bow of -46 shrinks to -20.7.
    /// </summary>
    private static readonly Pose bowed = ready with
    {
        Hips = -14,
        Torso = -46,
        Head = -40,
        Hair = 24,
        Cape = -20,
        MainArm = new(36, 100, 92),
        OffArm = new(-96, -128, -40),
        MainLeg = new(46, 42),
        OffLeg = new(16, -44),
    };
    private static readonly Pose laughing = ready with
    {
        Hips = 2,
        Torso = 22,
        Head = 20,
        Hair = -16,
        Cape = -6,
        Shoulders = 6,
        MainArm = new(52, 116, 106),
        MainLeg = new(34, 22),
        OffLeg = new(-6, -30),
    };

    /// <summary>
    /// The legs in the Walk's carried pose are added after Legs has scaled the swing: 32 at the
    /// first step becomes 30.4, then 42.4. In Cheering, the two changed copies of laughing shake
    /// Torso between 22 and 16 every .15 seconds.
    /// </summary>
    public static readonly Manner Manner = new()
    {
        Ready = ready,
        Weapon = new(16, -14, 26),
        Shield = new(14, 10),
        EmptyMain = new(10, 142, 60),
        EmptyOff = new(-18, 58, 40),
        Waiting = [new(.9f, swayed), new(1.5f, swayed), new(2.3f, weighing), new(2.9f, weighing), new(3.6f, ready)],
        // A sly fighter walks on the balls of his feet, with the head ahead of them.
        Walk = new(
            new()
            {
                Torso = -9,
                Head = -4,
                Stoop = 10,
                Shoulders = 3,
                MainLeg = new(12, -12),
                OffLeg = new(12, -12),
            },
            Legs: .95f,
            Arms: .5f
        ),
        // A sly fighter bows, as after a trick that nobody saw.
        Cheering =
        [
            new(0, ready),
            new(.4f, bowed, Ease.Late),
            new(1.05f, bowed),
            new(1.35f, laughing, Ease.Late),
            new(1.5f, laughing with { Torso = 16, Head = 12 }),
            new(1.65f, laughing),
            new(1.8f, laughing with { Torso = 16, Head = 12 }),
            new(1.95f, laughing),
            new(2.4f, ready),
        ],
    };
}
