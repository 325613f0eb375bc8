/*
 * Fades a banner in, holds it for a time or until a tap, and fades it out. Show first waits until
 * the shared helper's lock is free, then keeps it to the end, so banners with the same helper
 * follow one another.
 */
using System.Collections;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Routines;
using Viruzurive.Engine.Tweens;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Banners;

/// <summary>A banner over the battlefield. They come one at a time.</summary>
public abstract class NotificationBase : ComponentUnderProfiler
{
    private const float FadeSeconds = .2f;

    public required NotificationHelper helper { get; init; }
    public required CanvasGroup canvasGroup { get; init; }

    /// <summary>Otherwise it waits for a tap.</summary>
    public bool autoClose { get; init; } = true;
    public float pendingDuration { get; private set; } = 1;
    /// <summary>
    /// While true, the countdown does not begin; once it is false, the full pending duration still
    /// follows.
    /// </summary>
    public bool waitBeforeAutoClose { get; set; }

    public void OverridePendingDuration(float seconds) => pendingDuration = seconds;

    /// <param name="tapTrigger">It takes a whole tap, not only a touch, to close it.</param>
    public IEnumerator Show(bool tapTrigger)
    {
        while (helper.IsLockCounter) yield return null;
        // Nothing yields between the check and this, so two waiting banners cannot both get
        // through.
        helper.IncreaseLockCounter();
        (canvasGroup.interactable, canvasGroup.blocksPointer) = (true, true);
        yield return Fade(1);
        if (autoClose)
        {
            while (waitBeforeAutoClose) yield return null;
            // Read only now, so a duration set while the banner fades in still counts.
            yield return Wait.Seconds(pendingDuration);
        }
        else yield return helper.WaitForTap(tapTrigger);
        yield return Fade(0);
        (canvasGroup.interactable, canvasGroup.blocksPointer) = (false, false);
        // Given back after the fade, so that the next banner does not overlap this one.
        helper.DecreaseLockCounter();
    }

    /// <summary>
    /// Starts unseen and lets the pointer through to what lies below.
    /// </summary>
    protected override void Created() => (canvasGroup.alpha, canvasGroup.interactable, canvasGroup.blocksPointer) = (0, false, false);

    /// <summary>
    /// Sets off from the present alpha, whatever it is.
    /// </summary>
    private Tween Fade(float to) => world.tweens.To(() => canvasGroup.alpha, alpha => canvasGroup.alpha = alpha, to, FadeSeconds).For(this);
}
