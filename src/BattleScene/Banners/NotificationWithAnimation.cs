/*
 * Makes a hint swell and shrink endlessly once a clip such as BannerClips.Medal calls
 * StartCustomAnimation by its name.
 */
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Banners;

/// <summary>A banner with a hint that pulses until somebody taps.</summary>
public sealed class NotificationWithAnimation : NotificationBase
{
    /// <summary>
    /// The time for one direction; a whole pulse takes twice as long, 1.6.
    /// </summary>
    private const float PulseSeconds = .8f;
    private const float Grown = 1.2f;

    public required SceneObject tapToCloseGo { get; init; }

    protected override void Created()
    {
        base.Created();
        Get<Animator>().Bind(nameof(StartCustomAnimation), StartCustomAnimation);
    }

    public void StartCustomAnimation()
    {
        Transform hint = tapToCloseGo.transform;
        // The pulse has no end of its own, so an earlier one must go before another drives the
        // same scale.
        world.tweens.Kill(this);
        world.tweens.Sequence().Append(Scale(Grown)).Append(Scale(1)).Loops(Tween.Endless).Ease(Easing.InOutSine).For(this);

        Tween Scale(float to) => world.tweens.To(() => hint.localScale, value => hint.localScale = value, new Vector3(to), PulseSeconds);
    }
}
