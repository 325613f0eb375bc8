/*
 * Gathers the motions of one chest opening and turns them into a clip. A caller first describes
 * the chest with Land, Hop, Throw or the Motion properties, sets the moment of opening with Burst,
 * and calls End last. End places the light, the things and the hint by that moment, so the chest's
 * own part may be of any length. Calls to the stage, such as thrown dust, are collected on the way
 * and written into the clip at the end.
 */
using Viruzurive.Engine.Clips;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>
/// Builds the clip of one opening in order: what the chest does, when its lid bursts, and then the things, one after another. The names of
/// pieces are those of the view template.
/// </summary>
internal sealed class ChestShow(string name, int places)
{
    public const float PanelWidth = 164,
        PanelGap = 14,
        PanelHeight = 176;

    /// <summary>
    /// The seconds between the starts of two things. A thing needs .44 to settle, so the next one
    /// sets off just before the last has come to rest.
    /// </summary>
    private const float EachThing = .42f;

    private readonly List<(float At, string Operation, string Text)> calls =
    [
        (0, nameof(LootboxOpenAnimationEvents.OnJumpAnimationStartedEvent), ""),
        (0, ChestStage.Dress, name),
    ];
    /// <summary>
    /// Set by Burst and read by End, which times the light and the things by it. Without a Burst it
    /// stays 0.
    /// </summary>
    private float burst;

    public Motion Place { get; } = new(new(0, 0));
    public Motion Size { get; } = new(Vector2.One);
    public Motion Tilt { get; } = new(default);
    public Motion LidPlace { get; } = new(new(0, ChestPieces.LidHeight));
    public Motion LidSize { get; } = new(Vector2.One);
    public Motion LidTilt { get; } = new(default);
    public Motion LatchPlace { get; } = new(default);
    public Motion LatchTilt { get; } = new(default);
    public Motion LatchSeen { get; } = new(Vector2.One);
    /// <summary>
    /// The open chest starts with no height, so it can't be seen until Burst lets it grow.
    /// </summary>
    public Motion Open { get; } = new(new(1, 0));
    public Motion Ground { get; } = new(default);

    public void Throw(float at, string what) => calls.Add((at, ChestStage.Throw, what));

    /// <summary>The chest falls in from above and lands hard.</summary>
    public void Land(float till, float height = 430)
    {
        Place.Cut(0, 0, height).To(0, till, 0, 0);
        // The chest is stretched while it falls, squashed to 1.14 by .82 within .07 after landing,
        // and back in shape .18 after it.
        Size.Cut(0, .92f, 1.1f).To(till - .04f, till, .94f, 1.1f).To(till, till + .07f, 1.14f, .82f).To(till + .07f, till + .18f, 1, 1);
        Throw(till, "dust");
    }

    /// <summary>The chest crouches, leaps, and comes down again.</summary>
    public void Hop(float from, float till, float height, float x = 0, float lean = 0)
    {
        // The first .07 is the crouch, and the leap starts after it. A hop from 1 to 1.5 leaves
        // the ground at 1.07, leans furthest at 1.285, lands at 1.5 and has its shape back at
        // 1.58.
        float up = from + .07f;
        Size.To(from, up, 1.08f, .88f).To(up, up + .08f, .94f, 1.08f).To(till - .03f, till, 1.08f, .9f).To(till, till + .08f, 1, 1);
        Place.Hop(up, till, height, x);
        Tilt.To(up, (up + till) / 2, lean).To((up + till) / 2, till, 0);
        Throw(till, "dust");
    }

    /// <summary>The lid swings up: light, a ring, and everything that was in the way.</summary>
    public void Burst(float at, string what, float swing = .12f)
    {
        burst = at;
        // The lid is pressed flat in the first half of the swing, and the open chest grows from
        // that very moment, so one seems to turn into the other. With a burst at 2 and a swing of
        // .12 the lid is flat at 2.06; the open chest is tallest at 2.12, sinks a little by 2.22
        // and rests at 2.32.
        LidSize.To(at, at + swing * .5f, 1.06f, 0);
        LidPlace.To(at, at + swing * .5f, 0, ChestPieces.Rim + 66);
        Open.Cut(at + swing * .5f, 1, 0)
            .To(at + swing * .5f, at + swing, 1.05f, 1.18f)
            .To(at + swing, at + swing + .1f, 1, .95f)
            .To(at + swing + .1f, at + swing + .2f, 1, 1);
        Size.To(at, at + .08f, .9f, 1.16f).To(at + .08f, at + .2f, 1.06f, .94f).To(at + .2f, at + .32f, 1, 1);
        Ground.Shake(at, at + .4f, 11, 8);
        Throw(at + .03f, what);
    }

    public Clip End(string state)
    {
        // With a burst at 1 and four things, the first starts at 1.38, the last at 2.64, and end
        // is 1.38 + 1.68 + .25 = 3.31. The last thing's blink is over at 3.24, just before that.
        float first = burst + .38f,
            end = first + EachThing * places + .25f;
        Clip clip = new(state, end + .3f);
        // The extra .3 is for the hint to fade in. The glow begins .3 before the burst, so the
        // burst must not come earlier than .3, or that key would lie before the first one at 0.
        clip.Move("", Ground.Keys)
            .Move("Chest/Body", Place.Keys)
            .Grow("Chest/Body", Size.Keys)
            .Turn("Chest/Body", Tilt.Numbers)
            .Move("Chest/Body/Lid", LidPlace.Keys)
            .Grow("Chest/Body/Lid", LidSize.Keys)
            .Turn("Chest/Body/Lid", LidTilt.Numbers)
            .Move("Chest/Body/Lock/Latch", LatchPlace.Keys)
            .Turn("Chest/Body/Lock/Latch", LatchTilt.Numbers)
            .Fade("Chest/Body/Lock/Latch", LatchSeen.Numbers)
            .Grow("Chest/Body/Open", Open.Keys)
            .Fade("Chest", (0, 0), (.06f, 1))
            .Fade("Flash", (0, 0), (burst, 0), (burst + .05f, .9f), (burst + .4f, 0))
            .Grow("Flash", (0, new(1)), (burst, new(1)), (burst + .3f, new(4)))
            .Grow("Ring", (0, default), (burst, default), (burst + .5f, new(4.4f)))
            .Fade("Ring", (0, 0), (burst, 0), (burst + .04f, .9f), (burst + .5f, 0))
            .Fade("Glow", (0, 0), (burst - .3f, 0), (burst, .3f), (burst + .15f, .75f), (end, .5f))
            .Fade("Rays", (0, 0), (burst, 0), (burst + .25f, .6f), (end, .36f))
            .Grow("Rays", (0, new(.3f)), (burst, new(.3f)), (burst + .35f, new(2.5f)))
            .Fade("Hint", (0, 0), (end, 0), (end + .3f, 1));
        for (int i = 0; i < places; i++)
            AddThing(clip, i, first + i * EachThing);
        // The collected calls enter the clip only here, so a Throw made after End doesn't reach
        // it.
        foreach ((float at, string operation, string text) in calls)
            clip.Call(at, operation, text);
        // The opening is reported as finished when the hint starts to appear, not at the clip's
        // last moment.
        return clip.Call(end, nameof(LootboxOpenAnimationEvents.OnOpenAnimationFinishedEvent));
    }

    private void AddThing(Clip clip, int i, float at)
    {
        string path = $"Thing {i + 1}";
        // Centres the row on the middle of the screen, with 164 + 14 = 178 from one thing to the
        // next: four things stand at -267, -89, 89 and 267, a single one at 0. Dividing by 2f
        // keeps the half that whole numbers would lose.
        float x = (i - (places - 1) / 2f) * (PanelWidth + PanelGap);
        // Each thing starts small at the chest's opening, at -290 + 121 * 1.22 = -142.38, and
        // flies to its place from there.
        Motion place = new(new(0, ChestPieces.Mouth));
        place.Hop(at, at + .34f, 110, x, PanelHeight);
        Motion size = new(new(.1f));
        size.To(at, at + .26f, 1.22f, 1.22f).To(at + .26f, at + .36f, .95f, .95f).To(at + .36f, at + .44f, 1, 1);
        // The thing is hidden until its turn, or it would be seen waiting in the chest's opening.
        // Things on the right start tilted by 40, all others by -40, the middle one included, and
        // stand straight when the hop ends.
        clip.Show(path, (0, false), (at, true))
            .Move(path, place.Keys)
            .Grow(path, size.Keys)
            .Turn(path, (0, 0), (at, x > 0 ? 40 : -40), (at + .34f, 0))
            .Fade(path + "/Blink", (0, 0), (at, 1), (at + .3f, 1), (at + .6f, 0));
    }
}
