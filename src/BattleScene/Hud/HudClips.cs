/*
 * Describes the HUD's movements as named clips with keys of time in seconds and value. Clips find
 * their parts by name or path below the animator, so these strings must match the built objects,
 * and whoever plays a clip must use its exact name. Calls tie methods of UiGameHud to moments of a
 * clip: the avatar changes at .16, just when the portrait is smallest. Clips that flash or grow a
 * part end at its resting look, and the queue's fire ends at .75, the brightness with which its
 * glow begins.
 */
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Hud;

/// <summary>How the parts of the HUD move. Paths are those of <see cref="UiGameHudTemplate"/>.</summary>
internal static class HudClips
{
    /// <summary>
    /// Must stay above the clip sets. Static fields are initialized in written order, so a set
    /// placed before this one would read (0, 0) and shrink its part to nothing.
    /// </summary>
    private static readonly Vector2 one = Vector2.One;

    /// <summary>The clips of the whole HUD: each part slides in from the edge at which it stands.</summary>
    public static readonly ClipSet Main = new(
        new Clip("hud_idle", .1f),
        new Clip("start_anim_1", .9f)
            .Move("Initiative", (0, new(0, 96)), (.35f, new(0, 96)), (.8f, new(0, -UiGameHudTemplate.Margin)))
            .Call(.1f, nameof(UiGameHud.AnimatePlayerTeamReveal))
            .Call(.4f, nameof(UiGameHud.PlayMiniAvatarChangeAudioSfx))
            .Call(.5f, nameof(UiGameHud.AnimateEnemyTeamReveal)),
        new Clip("start_anim_2", .6f)
            .Fade("PlayerTeam", (0, 0), (.4f, 1))
            .Move("PlayerTeam", (0, new(-200, UiGameHudTemplate.Margin)), (.5f, new(UiGameHudTemplate.Margin)))
            .Call(0, nameof(UiGameHud.PlayAvatarChangeAudioSfx))
            .Call(.45f, nameof(UiGameHud.PlayTeamHealthBarAnimation))
            .Call(.6f, nameof(UiGameHud.HideResorcesBaseRoot)),
        new Clip("start_anim_3", .7f)
            .Fade("Options", (0, 0), (.4f, 1))
            .Fade("Actions", (0, 0), (.4f, 1))
            .Move("Actions", (0, new(200, UiGameHudTemplate.Margin)), (.5f, new(-UiGameHudTemplate.Margin, UiGameHudTemplate.Margin)))
            .Call(.7f, nameof(UiGameHud.HideTopAnimationRoot)),
        new Clip("hud_turn_change", 1.2f)
            .Call(0, nameof(UiGameHud.PlayTurnChangeAudioSfx))
            .Call(.1f, nameof(UiGameHud.PlayMiniAvatarChangeAudioSfx))
            .Call(.2f, nameof(UiGameHud.ChangeAvatarEvent)),
        new Clip("hud_change_avatar_animation", 1.5f)
            .Grow("PlayerTeam/Portrait", (0, one), (.16f, new(.86f)), (.34f, new(1.05f)), (.45f, one))
            .Call(0, nameof(UiGameHud.PlayAvatarChangeAudioSfx))
            .Call(.1f, nameof(UiGameHud.PlayAvatarTransitionAnimation))
            .Call(.16f, nameof(UiGameHud.ChangeAvatarEvent))
    );

    /// <summary>The clips of an element's counter: it gains, pays, or has less than a spell asks for.</summary>
    public static ClipSet Element(string element) =>
        new(
            new Clip("hud_resources_idle", .1f),
            new Clip($"hud_resources_add_{element}", .5f)
                .Grow("Counter", (0, one), (.12f, new(1.35f)), (.4f, one))
                .Fade("Gain", (0, 0), (.12f, .7f), (.5f, 0)),
            new Clip($"hud_resources_consume_{element}", .4f).Grow("Counter", (0, one), (.1f, new(.75f)), (.3f, one)),
            new Clip($"hud_resources_not-enough_{element}", .6f)
                .Move("Counter", Shake)
                .Fade("Lack", (0, 0), (.1f, 1), (.35f, .8f), (.6f, 0))
        );

    /// <summary>
    /// Lost health flashes the "Lack" light up to .9. Spent moves pass 0, so that light stays dark
    /// and only the counter shrinks for a moment.
    /// </summary>
    public static readonly ClipSet Health = Counter("hud_lifebottle", lossLight: .9f),
        Moves = Counter("hud_speedboot", lossLight: 0);

    /// <summary>A ring of light that opens and fades.</summary>
    public static ClipSet Flare(string state, float seconds, float from, float to) =>
        new(
            new Clip("rest", .1f).Fade("Light", (0, 0)),
            new Clip(state, seconds).Fade("Light", (0, 1), (seconds, 0)).Grow("Light", (0, new(from)), (seconds, new(to)))
        );

    /// <summary>The clips of the light behind the active unit's avatar: it flares up and goes on glowing.</summary>
    public static readonly ClipSet QueueFire = new ClipSet(
        new Clip("glow", 2.4f, loop: true).Fade("Light", (0, .75f), (1.2f, .5f), (2.4f, .75f)),
        new Clip("hud_queue_fire", 1)
            .Fade("Light", (0, 0), (.35f, 0), (.6f, 1), (1, .75f))
            .Grow("Light", (0, one), (.4f, new(.7f)), (.65f, new(1.15f)), (1, one))
    ).After("hud_queue_fire", "glow");

    /// <summary>
    /// The swings shrink from 4 to 2 and end at zero, the place where CounterParts pins the
    /// counter; another last key would leave it displaced. The shake is over at .38, while the red
    /// light of its clip fades until .6.
    /// </summary>
    private static (float, Vector2)[] Shake =>
        [(0, Vector2.Zero), (.06f, new(-4, 0)), (.14f, new(4, 0)), (.22f, new(-3, 0)), (.3f, new(2, 0)), (.38f, Vector2.Zero)];

    /// <summary>
    /// The name is the stem of two clips: "hud_lifebottle" gives "hud_lifebottle_up" and
    /// "hud_lifebottle_down". A gain swells the counter to 1.2, a loss shrinks it to .85, and both
    /// return to full size before the clip ends.
    /// </summary>
    private static ClipSet Counter(string name, float lossLight) =>
        new(
            new Clip("hud_idle", .1f),
            new Clip(name + "_up", .5f)
                .Grow("Counter", (0, one), (.12f, new(1.2f)), (.4f, one))
                .Fade("Gain", (0, 0), (.12f, .7f), (.5f, 0)),
            new Clip(name + "_down", .4f)
                .Grow("Counter", (0, one), (.1f, new(.85f)), (.3f, one))
                .Fade("Lack", (0, 0), (.08f, lossLight), (.4f, 0))
        );
}
