/*
 * Builds the complete set of clips for one fighter from his manner, the grips of both hands and
 * whether he is rooted. The constructor lists the movements as steps; Add sends them to AddFor
 * once for each side, and AddFor passes each step through Fit, which puts the arms where the held
 * things need them. Falls go to AddFor directly, because the two sides fall differently. Fit reads
 * the fields, so they must be set before the first Add.
 */
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions;

/// <summary>All clips of a fighter, fitted to what the hands hold. Each exists for both sides: "hit_front" and "hit_back".</summary>
public sealed class Movements
{
    /// <summary>
    /// These are only the first part of a clip's name. Ending adds the side, and the stride also
    /// gets a number before it, as in "stride_2_back".
    /// </summary>
    public const string Idle = "idle",
        Move = "move",
        Action = "action",
        Cast = "cast",
        Hit = "hit",
        Fall = "fall",
        Win = "win",
        Fun = "fun",
        Hop = "hop",
        Dash = "dash",
        Stride = "stride";

    private readonly Grip main,
        off;
    private readonly Manner manner;
    private readonly Pose ready;
    private readonly bool isRooted;
    private readonly List<FigureClip> clips = [];

    private Movements(Manner manner, Grip main, Grip off, bool isRooted)
    {
        (this.manner, ready) = (manner, manner.Ready);
        (this.main, this.off, this.isRooted) = (main, off, isRooted);
        // Waiting ends in ready but doesn't start with it, so ready is put in front at 0 to close
        // the loop.
        Add(Idle, repeats: true, [], [new(0, ready), .. manner.Waiting]);
        AddWays();
        Add(Action, Attacks.Of(main.Attack, ready));
        Add(Cast, Attacks.Spell(ready));
        Add(Hit, repeats: false, [], new(0, ready), new(.07f, Stances.Struck, Ease.Late), new(.24f, Stances.Reeling), new(.5f, ready));
        AddFalls();
        Add(Win, repeats: true, [], manner.Cheering);
        Add(
            Fun,
            repeats: false,
            [],
            new(0, ready),
            new(.35f, Stances.Glance),
            new(.9f, Stances.Glance),
            new(1.3f, Stances.Stretch, Ease.Late),
            new(1.7f, Stances.Stretch),
            new(2.1f, ready)
        );
    }

    /// <summary>The ending of the name of a movement, for the side from which the fighter is seen.</summary>
    public static string Ending(FigureSide side) => side == FigureSide.Front ? "_front" : "_back";

    /// <summary>
    /// Builds a new set at each call and keeps none, so a caller that needs the same set often
    /// should hold on to it.
    /// </summary>
    public static IReadOnlyList<FigureClip> Of(Bearing bearing, Grip main, Grip off, bool isRooted = false) =>
        new Movements(Manner.Of(bearing), main, off, isRooted).clips;

    private void AddWays()
    {
        Step[] walk = [.. manner.Walk.Steps];
        Add(Move, repeats: true, manner.Walk.Marks, walk);
        // The three parts of a stride join without a jump: the first ends in Walk.First, the
        // second starts and ends there, and the third starts there.
        Add(Stride + "_1", repeats: false, [], new(0, ready), new(.2f, Stances.Crouch), new(.42f, manner.Walk.First, Ease.Hard));
        Add(Stride + "_2", repeats: true, manner.Walk.Marks, walk);
        Add(
            Stride + "_3",
            repeats: false,
            [new(.1f, "step")],
            new(0, manner.Walk.First),
            new(.14f, Stances.Crouch, Ease.Late),
            new(.45f, ready)
        );
        // Starts and ends crouched, not in ready. The mark lies at .46, together with the landing.
        Add(
            Hop,
            repeats: false,
            [new(.46f, "step")],
            new(0, Stances.Crouch),
            new(.24f, Stances.Aloft, Ease.Late),
            new(.46f, Stances.Crouch, Ease.Hard),
            new(.52f, Stances.Crouch)
        );
        // Ends in the lunge and holds it; the way back to ready isn't part of the clip.
        Add(
            Dash,
            repeats: false,
            [new(.2f, "step")],
            new(0, ready),
            new(.16f, Stances.Crouch, Ease.Late),
            new(.24f, Stances.Lunge, Ease.Hard),
            new(.6f, Stances.Lunge)
        );
    }

    // A fighter seen from the front falls on his back, one seen from behind falls forwards.
    private void AddFalls()
    {
        // A rooted fighter sinks down on the spot, the same for both sides. The return matters:
        // without it the falls below would add clips with the same names again.
        if (isRooted)
        {
            Add(
                Fall,
                repeats: false,
                [new(1, "ground")],
                new(0, ready),
                new(.1f, Stances.Struck, Ease.Late),
                new(.45f, Stances.Reeling),
                new(1, Stances.Slumped, Ease.Hard, Dropped: 1),
                new(1.2f, Stances.Slumped, Dropped: 1)
            );
            return;
        }
        // The hands have let go fully at the first impact. The bounce at .64 goes back to .8,
        // which lifts the arms a little towards their hold before they drop again.
        AddFor(
            FigureSide.Front,
            Fall,
            repeats: false,
            [new(.54f, "ground")],
            new(0, ready),
            new(.08f, Stances.Struck, Ease.Late),
            new(.34f, Stances.SinkingBack),
            new(.54f, Stances.OnTheBack, Ease.Hard, Dropped: 1),
            new(.64f, Stances.Bounced, Ease.Late, Dropped: .8f),
            new(.76f, Stances.OnTheBack, Ease.Hard, Dropped: 1)
        );
        // Two marks, since the knees meet the ground at .34 and the face at .74.
        AddFor(
            FigureSide.Back,
            Fall,
            repeats: false,
            [new(.34f, "ground"), new(.74f, "ground")],
            new(0, ready),
            new(.08f, Stances.Struck, Ease.Late),
            new(.34f, Stances.OnTheKnees, Ease.Hard, Dropped: .3f),
            new(.52f, Stances.OnTheKnees, Dropped: .4f),
            new(.74f, Stances.OnTheFace, Ease.Hard, Dropped: 1),
            new(.8f, Stances.OnTheFace, Dropped: 1)
        );
    }

    private void Add(string name, (Step[] Steps, Mark[] Marks) attack) =>
        Add(name, repeats: false, attack.Marks, [new(0, ready), .. attack.Steps]);

    private void Add(string name, bool repeats, Mark[] marks, params Step[] steps)
    {
        AddFor(FigureSide.Front, name, repeats, marks, steps);
        AddFor(FigureSide.Back, name, repeats, marks, steps);
    }

    private void AddFor(FigureSide side, string name, bool repeats, Mark[] marks, params Step[] steps) =>
        clips.Add(
            new(name + Ending(side), repeats, [.. steps.Select(step => new PoseKey(step.Seconds, Fit(step), step.Ease))]) { Marks = marks }
        );

    /// <summary>
    /// Turns a written pose into one for these hands. Arms are read as a movement away from
    /// Stances.Ready, which the grip then carries from its own resting place.
    /// </summary>
    private Pose Fit(Step step)
    {
        // Sway scales only the Hand of the manner's offset, because "with" binds tighter than the
        // plus: a Hand of 20 and a Sway of .5 add 10.
        Limb arm = step.Pose.MainArm,
            held = Carry(
                main,
                manner.EmptyMain,
                main.MainArm + manner.Weapon with { Hand = manner.Weapon.Hand * main.Sway },
                arm - Stances.Ready.MainArm
            );
        // An arm that leads still takes its hand from the carried limb, so that the thing keeps
        // its angle; only a blow is used exactly as written.
        arm = step.Lead switch
        {
            Lead.Blow => arm,
            Lead.Arm => arm with { Hand = held.Hand },
            _ => held,
        };
        Limb other = Carry(off, manner.EmptyOff, off.OffArm + manner.Shield, step.Pose.OffArm - Stances.Ready.OffArm);
        // The legs of a rooted fighter stay as written, while what would shift or lift the body is
        // set to 0.
        Pose pose = isRooted ? step.Pose with { Hips = 0, Torso = step.Pose.Torso * .45f, Ahead = 0, Jump = 0 } : step.Pose;
        return pose with
        {
            MainArm = LetGo(arm, step.Pose.MainArm, main, step.Dropped),
            OffArm = LetGo(other, step.Pose.OffArm, off, step.Dropped),
        };
    }

    private static Limb Carry(Grip grip, Limb empty, Limb holding, Limb move) => grip.Carry(grip == Grip.Free ? empty : holding, move);

    /// <summary>
    /// Blends from the carried arm to the written one: a share of 0 gives held, 1 gives limp with
    /// the grip's Dropped hand, and .3 takes seven tenths of the first.
    /// </summary>
    private static Limb LetGo(Limb held, Limb limp, Grip grip, float share) =>
        held * (1 - share) + limp with { Hand = grip.Dropped } * share;
}
