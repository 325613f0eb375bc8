/*
 * Shows or hides the button, with an endless fade of its icon while it is shown. The running tween
 * also serves as the record that the button is shown.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>The button that collects the income of all provinces. It pulses while there is much to collect.</summary>
public sealed class GrabAllResourcesButton : ComponentUnderProfiler
{
    private const float Faded = .2f;

    private Tween? animationSequence;

    public required Graphic buttonIcon { get; init; }

    public void Show(bool show)
    {
        // Reads as show == (animationSequence is not null). A call that asks for the recorded
        // state returns, so repeated calls don't restart the pulse.
        if (show == animationSequence is not null)
            return;
        Stop();
        sceneObject.active = show;
        if (!show)
            return;
        // A killed tween leaves the alpha somewhere between .2 and 1, so the icon starts from full
        // again.
        buttonIcon.transform.localScale = Vector3.One;
        buttonIcon.color = Vector4.One;
        animationSequence = world
            .tweens.To(() => buttonIcon.alpha, value => buttonIcon.alpha = value, Faded, 1)
            .Loops(Tween.Endless, LoopKind.BackAndForth)
            .For(this);
    }

    protected override void Destroyed() => Stop();

    private void Stop()
    {
        animationSequence?.Kill();
        animationSequence = null;
    }
}
