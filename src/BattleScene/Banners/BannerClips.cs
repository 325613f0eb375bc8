/*
 * Builds the clip sets with which banners appear and vanish. Between joins an opening and a
 * closing clip to a hidden one, and ties them to the switch Open. NotificationBase.Show sets that
 * switch and then waits until the animator reports the end of the state named Opening or Closing,
 * so a clip under another name would leave it waiting.
 */
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Banners;

/// <summary>The animations with which banners come and go.</summary>
internal static class BannerClips
{
    /// <summary>
    /// The switch, not a state: it differs from the name of the opening clip only in its capital
    /// letter.
    /// </summary>
    public const string Open = "Open";
    public const string Opening = "open",
        Closing = "close";

    /// <summary>
    /// Must stand above the clip sets: static fields are initialized in the order of the text, and
    /// the sets would otherwise read its default value.
    /// </summary>
    private static readonly Vector2 one = Vector2.One;

    /// <summary>The banner unrolls to both sides.</summary>
    public static readonly ClipSet Ribbon = Between(
        new Clip(Opening, .34f).Fade("", (0, 0), (.1f, 1)).Grow("", (0, new(.25f, .8f)), (.22f, new(1.05f, 1)), (.34f, one)),
        new Clip(Closing, .2f).Fade("", (0, 1), (.2f, 0)).Grow("", (0, one), (.2f, new(1.06f, .7f)))
    );

    /// <summary>
    /// Shared by a clip's length and its last keys, so that they end together. The call that starts
    /// the hint's pulse comes at MedalComes too.
    /// </summary>
    private const float MedalComes = .36f,
        MedalGoes = .22f;

    /// <summary>The banner springs up.</summary>
    public static readonly ClipSet Medal = Between(
        new Clip(Opening, MedalComes)
            .Fade("", (0, 0), (.1f, 1))
            .Grow("", (0, new(.4f)), (.2f, new(1.15f)), (MedalComes, one))
            .Call(MedalComes, nameof(NotificationWithAnimation.StartCustomAnimation)),
        new Clip(Closing, MedalGoes).Fade("", (0, 1), (MedalGoes, 0)).Grow("", (0, one), (MedalGoes, new(1.3f)))
    );

    /// <summary>The banner fades in and out, for banners that fill the screen.</summary>
    public static readonly ClipSet Fade = Between(
        new Clip(Opening, .4f).Fade("", (0, 0), (.4f, 1)),
        new Clip(Closing, .14f).Fade("", (0, 1), (.14f, 0))
    );

    /// <summary>The banner's two halves meet in the middle.</summary>
    public static readonly ClipSet Meeting = Between(
        new Clip(Opening, .5f)
            .Fade("", (0, 0), (.12f, 1))
            .Move("Player", (0, new(-700, 0)), (.34f, new(12, 0)), (.5f, Vector2.Zero))
            .Move("Enemy", (0, new(700, 0)), (.34f, new(-12, 0)), (.5f, Vector2.Zero))
            .Grow("Sign", (0, Vector2.Zero), (.3f, Vector2.Zero), (.42f, new(1.25f)), (.5f, one)),
        new Clip(Closing, .25f)
            .Fade("", (0, 1), (.25f, 0))
            .Move("Player", (0, Vector2.Zero), (.25f, new(-200, 0)))
            .Move("Enemy", (0, Vector2.Zero), (.25f, new(200, 0)))
            .Grow("Sign", (0, one))
    );

    /// <summary>
    /// Closing follows only from Opening, so a banner that has not been opened stays hidden while
    /// the switch is false.
    /// </summary>
    private static ClipSet Between(Clip opening, Clip closing) =>
        new ClipSet(new Clip("closed", .1f).Fade("", (0, 0)), opening, closing)
            .When(Open, true, Opening)
            .When(Open, false, Closing, from: Opening);
}
