/*
 * Holds the key poses from which the common movements and the walk are put together, and the
 * resting pose from which every manner starts. Many are copies of an earlier pose with some values
 * replaced, so a change to one passes on to its copies wherever they don't write that value. The
 * copies are made while the static fields are filled from top to bottom, so a pose must stay below
 * the one it copies.
 */
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions;

/// <summary>The poses that all fighters share. Arms are written for a blade and a shield; a grip changes them for what is held.</summary>
internal static class Stances
{
    /// <summary>
    /// The zero point for arms: Fit and Walk measure a written arm by its distance from this one.
    /// If the first value of MainArm went from 32 to 42, an arm written as 120 would move by 78
    /// instead of 88.
    /// </summary>
    public static readonly Pose Ready = new()
    {
        Hips = 2,
        Torso = 5,
        MainArm = new(32, 100, 90),
        OffArm = new(-28, -6, 4),
        MainLeg = new(36, 4),
        OffLeg = new(-30, -18),
    };
    /// <summary>
    /// Copies the common resting pose, not the manner's own, so a fighter gives up his bearing for
    /// a moment: the tired one goes from Torso -17 to -2.
    /// </summary>
    public static readonly Pose Glance = Ready with
    {
        Hips = -2,
        Torso = -2,
        Head = -12,
        Hair = 8,
        Cape = 4,
        MainArm = new(18, 74, 70),
        OffArm = new(-12, 10, 8),
        MainLeg = new(30, 6),
        OffLeg = new(-34, -12),
    };
    public static readonly Pose Stretch = Ready with
    {
        Hips = 5,
        Torso = 14,
        Head = 16,
        Hair = -10,
        Cape = -8,
        MainArm = new(120, 148, 128),
        OffArm = new(-58, -40, -14),
        MainLeg = new(30, 4),
        OffLeg = new(-24, -16),
    };

    /// <summary>
    /// The first pose of the walk, at share 0. Arm and leg of the same side swing against each
    /// other: the main arm is 24 below its rest while the main leg is at 32, and 12 above it in
    /// OffStep, where that leg is at -24.
    /// </summary>
    public static readonly Pose MainStep = new()
    {
        Hips = -3,
        Torso = -5,
        Head = -2,
        Hair = 6,
        Cape = 10,
        MainArm = new(8, 66, 66),
        OffArm = new(22, 48, 14),
        MainLeg = new(32, 24),
        OffLeg = new(-24, -44),
    };
    /// <summary>
    /// Comes at .125 of the round, when the off leg is folded to -72 behind the standing one.
    /// </summary>
    public static readonly Pose MainWeight = MainStep with
    {
        Torso = -9,
        Head = 3,
        Hair = -4,
        MainArm = new(14, 74, 60),
        OffArm = new(12, 40, 10),
        MainLeg = new(30, -4),
        OffLeg = new(-8, -72),
    };
    public static readonly Pose MainPass = MainStep with
    {
        Torso = -4,
        Head = -1,
        Hair = 10,
        Cape = 6,
        MainArm = new(26, 88, 72),
        OffArm = new(-4, 22, 8),
        MainLeg = new(0, -6),
        OffLeg = new(30, -34),
    };
    /// <summary>
    /// Starts the second half of the round, at .5. The legs are those of MainStep exchanged and
    /// Hips changes its sign; OffWeight and OffPass do the same with their partners. Change both
    /// halves together, or the fighter limps.
    /// </summary>
    public static readonly Pose OffStep = MainStep with
    {
        Hips = 3,
        MainArm = new(44, 108, 82),
        OffArm = new(-26, 0, 2),
        MainLeg = new(-24, -44),
        OffLeg = new(32, 24),
    };
    public static readonly Pose OffWeight = MainWeight with
    {
        Hips = 3,
        MainArm = new(38, 100, 74),
        OffArm = new(-18, 4, 0),
        MainLeg = new(-8, -72),
        OffLeg = new(30, -4),
    };
    public static readonly Pose OffPass = MainPass with
    {
        Hips = 3,
        MainArm = new(24, 84, 70),
        OffArm = new(2, 26, 8),
        MainLeg = new(30, -34),
        OffLeg = new(0, -6),
    };

    /// <summary>
    /// Opens both the hit and the falls. Pain is 1 here and passes to Reeling and SinkingBack,
    /// which don't write it.
    /// </summary>
    public static readonly Pose Struck = new()
    {
        Hips = 12,
        Torso = 28,
        Head = 34,
        Hair = -34,
        Cape = -20,
        MainArm = new(70, 96, 40),
        OffArm = new(-4, 60, 34),
        MainLeg = new(44, 30),
        OffLeg = new(-8, -46),
        Ahead = -38,
        Pain = 1,
    };
    public static readonly Pose Reeling = Struck with
    {
        Torso = 18,
        Head = 8,
        Hair = 16,
        Cape = 8,
        MainArm = new(44, 84, 58),
        OffArm = new(-20, 24, 16),
        MainLeg = new(38, 12),
        Ahead = -32,
    };

    public static readonly Pose SinkingBack = Struck with
    {
        Hips = 34,
        Torso = 50,
        Head = 30,
        MainArm = new(110, 140, 70),
        OffArm = new(-30, -40, 0),
        MainLeg = new(84, 20),
        OffLeg = new(30, -40),
        Ahead = -56,
    };
    /// <summary>
    /// Starts from an empty pose, so Pain has to be written again. The thing has been let go when
    /// this pose is reached, so the arms apply as written, except for Hand, which the grip's
    /// Dropped replaces.
    /// </summary>
    public static readonly Pose OnTheBack = new()
    {
        Hips = 82,
        Torso = 86,
        Head = 78,
        Hair = 58,
        Cape = 86,
        MainArm = new(104, 84, 0),
        OffArm = new(46, 138, 142),
        MainLeg = new(104, 66),
        OffLeg = new(80, 92),
        Ahead = -70,
        Pain = 1,
    };
    /// <summary>
    /// Jump 8 lifts the body for the moment between two impacts; Ahead stays at -70, so it comes
    /// down where it lay.
    /// </summary>
    public static readonly Pose Bounced = OnTheBack with
    {
        Hips = 80,
        Torso = 80,
        Head = 64,
        MainArm = new(124, 112, 20),
        OffArm = new(62, 146, 124),
        MainLeg = new(118, 84),
        OffLeg = new(96, 100),
        Jump = 8,
    };

    /// <summary>
    /// Played with .3 and then .4 of the hold let go, so these arms count for less than half and
    /// the carried ones for the rest.
    /// </summary>
    public static readonly Pose OnTheKnees = new()
    {
        Hips = 4,
        Torso = -14,
        Head = -26,
        Hair = 20,
        Cape = 6,
        MainArm = new(16, 30, 30),
        OffArm = new(-8, 8, 20),
        MainLeg = new(30, -76),
        OffLeg = new(16, -84),
        Ahead = -10,
        Pain = 1,
    };
    /// <summary>
    /// Hips, Torso and Head have the opposite sign of OnTheBack, because this body turns over the
    /// other way, and Ahead is 30 instead of -70.
    /// </summary>
    public static readonly Pose OnTheFace = new()
    {
        Hips = -80,
        Torso = -84,
        Head = -70,
        Hair = -60,
        Cape = -80,
        MainArm = new(-150, -196, -4),
        OffArm = new(-40, -70, -20),
        MainLeg = new(-86, -96),
        OffLeg = new(-76, -70),
        Ahead = 30,
        Pain = 1,
    };

    /// <summary>The last pose of a beaten fighter who is rooted and can't fall.</summary>
    public static readonly Pose Slumped = new()
    {
        Torso = -34,
        Head = -30,
        Hair = 10,
        MainArm = new(4, -6, 0),
        OffArm = new(-10, 4, 0),
        Pain = 1,
    };

    /// <summary>
    /// The link between movements: a hop starts and ends here, and a dash and a stride pass through
    /// it. A change shows in each of them.
    /// </summary>
    public static readonly Pose Crouch = Ready with
    {
        Torso = -8,
        Head = -6,
        MainArm = new(40, 80, 60),
        OffArm = new(10, 50, 20),
        MainLeg = new(58, -26),
        OffLeg = new(-2, -62),
    };
    /// <summary>
    /// Aloft takes Torso, Head, Hair and Cape from here and raises Jump from 52 to 90.
    /// </summary>
    public static readonly Pose Leap = Ready with
    {
        Torso = 6,
        Head = 12,
        Hair = 24,
        Cape = 16,
        MainArm = new(140, 164, 84),
        OffArm = new(-80, -110, -30),
        MainLeg = new(40, -30),
        OffLeg = new(-14, -60),
        Jump = 52,
    };
    public static readonly Pose Aloft = Leap with
    {
        MainArm = new(96, 128, 84),
        OffArm = new(-60, -84, -24),
        MainLeg = new(62, -34),
        OffLeg = new(18, -58),
        Jump = 90,
    };
    /// <summary>
    /// The dash stops in this pose. A rooted fighter gets a Torso of -11.7 instead of -26, and Hips
    /// 0.
    /// </summary>
    public static readonly Pose Lunge = Ready with
    {
        Hips = -12,
        Torso = -26,
        Head = 2,
        Hair = 30,
        Cape = 30,
        MainArm = new(-30, 24, 30),
        OffArm = new(-70, -80, -30),
        MainLeg = new(64, 4),
        OffLeg = new(-48, -60),
    };
}
