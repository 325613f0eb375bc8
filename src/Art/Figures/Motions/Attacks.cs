/*
 * Builds the timed steps and marks of an attack from a fixed set of poses. Of picks the list by
 * Attack, with Swing and any unlisted value taking the last case, and closes it with the caller's
 * ready pose; Spell reuses the Cast list under another lead. Step times count from the start of
 * the movement, and a pose given twice in a row is held between its two times: Slam keeps heaved
 * from .34 to .5.
 */
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions;

/// <summary>
/// The movements of all attacks. Light things are quick; heavy ones are held up long, fall hard and are slow to lift again. The main arm is
/// written as it is seen.
/// </summary>
internal static class Attacks
{
    /// <summary>
    /// Names the one mark of each movement. Its time equals that of the step where the stroke
    /// lands, .37 for cut and .62 for dropped, so both have to change together. Shoot differs: its
    /// mark at .41 falls just after the aim ends at .4, before kicked at .46.
    /// </summary>
    private const string Hit = "hit";

    /// <summary>
    /// The wind-up of a swing and the base of heaved, levelled and tossBack, which keep its Hair
    /// and Cape. It has to stay above them, because static fields are initialised in textual order.
    /// </summary>
    private static readonly Pose drawnBack = new()
    {
        Hips = 8,
        Torso = 20,
        Head = 8,
        Hair = -14,
        Cape = -10,
        MainArm = new(142, 176, 132),
        OffArm = new(40, 72, 14),
        MainLeg = new(30, 22),
        OffLeg = new(4, -44),
        Ahead = -22,
    };
    /// <summary>
    /// The moment a swing lands, and the base of cutThrough, dropped, driven and toss. A change
    /// here reaches each of them in the values they don't set.
    /// </summary>
    private static readonly Pose cut = new()
    {
        Hips = -10,
        Torso = -24,
        Head = -6,
        Hair = 26,
        Cape = 24,
        MainArm = new(84, 78, -12),
        OffArm = new(-72, -96, -40),
        MainLeg = new(66, 6),
        OffLeg = new(-50, -58),
        Ahead = 62,
    };
    /// <summary>
    /// Carries the arm on past the hit while Hair and Cape fall back, from 26 to -14 and from 24 to
    /// -4. The legs stay as in cut.
    /// </summary>
    private static readonly Pose cutThrough = cut with
    {
        Torso = -28,
        Hair = -14,
        Cape = -4,
        MainArm = new(58, 44, -42),
        OffArm = new(-84, -108, -48),
        Ahead = 66,
    };

    private static readonly Pose heaved = drawnBack with
    {
        Hips = 12,
        Torso = 30,
        Head = 16,
        MainArm = new(168, 206, 176),
        OffArm = new(70, 118, 40),
        MainLeg = new(24, 10),
        OffLeg = new(-6, -30),
        Ahead = -30,
    };
    private static readonly Pose dropped = cut with
    {
        Hips = -16,
        Torso = -40,
        Head = -22,
        Hair = 34,
        Cape = 34,
        MainArm = new(64, 50, -22),
        OffArm = new(-50, -70, -30),
        MainLeg = new(78, -14),
        OffLeg = new(-44, -74),
        Ahead = 56,
    };
    /// <summary>
    /// A small bounce after the drop: the torso comes up from -40 to -32, and Of then returns to
    /// dropped before the slow lift to ready.
    /// </summary>
    private static readonly Pose rebound = dropped with
    {
        Torso = -32,
        Head = -12,
        Hair = -10,
        Cape = 6,
        MainArm = new(68, 60, -10),
        MainLeg = new(72, -8),
        Ahead = 54,
    };

    private static readonly Pose levelled = drawnBack with
    {
        Hips = 10,
        Torso = 14,
        Head = -2,
        MainArm = new(-34, 52, 2),
        OffArm = new(34, 70, 20),
        MainLeg = new(34, 16),
        OffLeg = new(-10, -40),
        Ahead = -30,
    };
    /// <summary>
    /// Moves the body furthest of the landing poses: Ahead goes from -30 in levelled to 84, a lunge
    /// of 114 in .08 seconds.
    /// </summary>
    private static readonly Pose driven = cut with
    {
        Hips = -14,
        Torso = -30,
        Head = 4,
        MainArm = new(80, 92, -4),
        OffArm = new(-60, -80, -20),
        MainLeg = new(74, 4),
        OffLeg = new(-56, -62),
        Ahead = 84,
    };

    /// <summary>
    /// The three Cast poses take what they don't set from Stances.Ready, not from the ready pose
    /// handed to Of, which serves only as the last step.
    /// </summary>
    private static readonly Pose gathered = Stances.Ready with
    {
        Torso = -8,
        Head = -10,
        Hair = 10,
        Cape = 8,
        MainArm = new(10, 60, 82),
        OffArm = new(20, 62, 16),
        MainLeg = new(46, -12),
        OffLeg = new(-16, -44),
    };
    /// <summary>
    /// Sets Jump for the lift. Since planted is built from Stances.Ready and not from this pose,
    /// the lift doesn't carry over into it.
    /// </summary>
    private static readonly Pose raised = Stances.Ready with
    {
        Hips = 4,
        Torso = 10,
        Head = 14,
        Hair = -26,
        Cape = -16,
        MainArm = new(128, 156, 96),
        OffArm = new(-70, -96, -30),
        MainLeg = new(22, 2),
        OffLeg = new(-18, -8),
        Jump = 6,
    };
    private static readonly Pose planted = Stances.Ready with
    {
        Hips = -4,
        Torso = -12,
        Head = -4,
        Hair = 26,
        Cape = 18,
        MainArm = new(52, 92, 88),
        OffArm = new(60, 86, 20),
        MainLeg = new(52, -4),
        OffLeg = new(-36, -40),
        Ahead = 20,
    };

    private static readonly Pose tossBack = drawnBack with { MainArm = new(-10, 34, 8), OffArm = new(30, 60, 10), Torso = 12 };
    private static readonly Pose toss = cut with
    {
        Torso = -14,
        Head = 6,
        MainArm = new(96, 126, -6),
        OffArm = new(-50, -66, -20),
        Ahead = 40,
    };

    private static readonly Pose aimed = Stances.Ready with
    {
        Torso = -4,
        Head = -4,
        MainArm = new(62, 90, 2),
        OffArm = new(44, 84, 6),
        MainLeg = new(44, 4),
        OffLeg = new(-34, -26),
        Ahead = 6,
    };
    /// <summary>
    /// The recoil: legs and off arm stay as aimed, while Ahead drops from 6 to -14 and the main
    /// hand turns up from 2 to 34.
    /// </summary>
    private static readonly Pose kicked = aimed with
    {
        Hips = 6,
        Torso = 16,
        Head = 6,
        Hair = -16,
        Cape = -10,
        MainArm = new(66, 118, 34),
        Ahead = -14,
    };

    /// <param name="ready">The pose in which the fighter stands again after the blow.</param>
    public static (Step[] Steps, Mark[] Marks) Of(Attack attack, Pose ready) =>
        attack switch
        {
            Attack.Slam => (
                [
                    Blow(.34f, heaved, Ease.Late),
                    Blow(.5f, heaved),
                    Blow(.62f, dropped, Ease.Hard),
                    Blow(.72f, rebound, Ease.Late),
                    Blow(.86f, dropped),
                    new(1.25f, ready),
                ],
                [new(.62f, Hit)]
            ),
            Attack.Thrust => (
                [Blow(.2f, levelled, Ease.Late), Blow(.28f, levelled), Blow(.36f, driven, Ease.Hard), Blow(.5f, driven), new(.85f, ready)],
                [new(.36f, Hit)]
            ),
            Attack.Cast => (
                [
                    Blow(.22f, gathered),
                    Blow(.42f, raised, Ease.Late),
                    Blow(.6f, raised),
                    Blow(.72f, planted, Ease.Hard),
                    Blow(.88f, planted),
                    new(1.2f, ready),
                ],
                [new(.72f, Hit)]
            ),
            Attack.Throw => (
                [Blow(.22f, tossBack, Ease.Late), Blow(.3f, tossBack), Blow(.42f, toss, Ease.Hard), Blow(.56f, toss), new(.9f, ready)],
                [new(.42f, Hit)]
            ),
            Attack.Shoot => ([Blow(.24f, aimed), Blow(.4f, aimed), Blow(.46f, kicked, Ease.Late), new(.9f, ready)], [new(.41f, Hit)]),
            _ => (
                [
                    Blow(.2f, drawnBack, Ease.Late),
                    Blow(.27f, drawnBack),
                    Blow(.37f, cut, Ease.Hard),
                    Blow(.5f, cutThrough, Ease.Late),
                    new(.85f, ready),
                ],
                [new(.37f, Hit)]
            ),
        };

    /// <summary>The movement for casting a spell. It needs no weapon, so every fighter has it.</summary>
    public static (Step[] Steps, Mark[] Marks) Spell(Pose ready)
    {
        (Step[] steps, Mark[] marks) = Of(Attack.Cast, ready);
        // Only steps led by Blow are changed; the closing step keeps its lead. Times and marks
        // stay those of Cast, so a spell also hits at .72.
        return ([.. steps.Select(step => step.Lead == Lead.Blow ? step with { Lead = Lead.Arm } : step)], marks);
    }

    /// <summary>
    /// Gives a step Lead.Blow, which Spell later looks for. The return to ready is made with new
    /// instead, so it takes the defaults of Step.
    /// </summary>
    private static Step Blow(float seconds, in Pose pose, Ease ease = Ease.Soft) => new(seconds, pose, ease, Lead.Blow);
}
