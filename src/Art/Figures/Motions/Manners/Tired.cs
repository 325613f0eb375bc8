/*
 * Sets out how the tired fighter rests, nods off, walks and cheers, as values that Movements reads
 * once for each set of clips. The poses are variations of ready, and the steps in Manner decide
 * how long each is held. Since static fields are filled in written order, ready comes first and
 * Manner last.
 */
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions.Manners;

internal static class Tired
{
    private static readonly Pose ready = Stances.Ready with
    {
        Hips = 2,
        Torso = -17,
        Head = -19,
        Hair = 8,
        Cape = -4,
        Shoulders = -8,
        Stoop = 12,
        MainLeg = new(32, -18),
        OffLeg = new(16, -36),
        Ahead = -26,
    };
    private static readonly Pose nodding = ready with
    {
        Torso = -24,
        Head = -36,
        Hair = 16,
        Shoulders = -11,
        Stoop = 16,
        MainArm = new(20, 84, 72),
        OffArm = new(-24, -2, 6),
        MainLeg = new(36, -20),
        OffLeg = new(18, -38),
    };
    /// <summary>
    /// Copies ready, not nodding, so what nodding changed is undone unless written here: OffArm
    /// goes back to rest while the main arm jerks up.
    /// </summary>
    private static readonly Pose startled = ready with
    {
        Torso = -6,
        Head = 2,
        Hair = -14,
        Shoulders = 2,
        Stoop = 4,
        MainArm = new(38, 108, 96),
        MainLeg = new(22, -6),
        OffLeg = new(4, -20),
    };
    /// <summary>
    /// Shoulders must be written although it is 0, or the -8 of ready would remain.
    /// </summary>
    private static readonly Pose lifted = ready with
    {
        Torso = -8,
        Head = -4,
        Hair = -4,
        Shoulders = 0,
        MainArm = new(98, 122, 80),
        OffArm = new(-40, -20, 0),
    };

    /// <summary>
    /// The start takes .14 seconds after a nod that needed 2 to sink, and this contrast makes it
    /// read as a fright. Keep the gap short when changing the times.
    /// </summary>
    public static readonly Manner Manner = new()
    {
        Ready = ready,
        Weapon = new(-12, -10, -8),
        Shield = new(24, 10),
        EmptyMain = new(4, 14, 0),
        EmptyOff = new(-2, 10, 0),
        Waiting = [new(2, nodding), new(2.5f, nodding), new(2.64f, startled, Ease.Late), new(3.1f, startled), new(4.2f, ready)],
        // A tired fighter hardly lifts his feet from the ground, and his arms are only taken along.
        Walk = new(
            new()
            {
                Torso = -15,
                Head = -17,
                Stoop = 12,
                Shoulders = -8,
                MainLeg = new(6, -8),
                OffLeg = new(6, -8),
            },
            Legs: .78f,
            Arms: .4f
        ),
        // A tired fighter cheers as far as his arm goes.
        Cheering =
        [
            new(0, ready),
            new(.6f, lifted),
            new(1.1f, lifted),
            new(1.3f, nodding, Ease.Hard),
            new(1.9f, nodding),
            new(2.5f, ready),
        ],
    };
}
