/*
 * Shuts and opens a curtain of two halves. Show slides both to 0 and then calls all who wait; Hide
 * waits for the length of a slide, moves them apart and makes the curtain vanish. Both movements
 * go through Slide, which ends the one before, so only one tween moves the halves. The world is
 * hidden only while the curtain is shut and no opening is under way.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.Core.LoadingScreen;

/// <summary>Two halves that slide together over the screen, and apart again.</summary>
public sealed class ProgressFading : ComponentUnderProfiler, IProgressFading
{
    private const float SlideSeconds = .25f;
    private const float OpenTop = 800;
    private const float OpenBottom = -819;
    private const float IsOpenBelow = .1f;

    private CanvasGroup canvasGroup = null!;
    private Tween? tween;
    private Routine? opening;
    /// <summary>
    /// Gathers the callbacks of all Show calls, since a second Show replaces the slide that would
    /// have answered the first.
    /// </summary>
    private Action? whenShut;

    public required RectTransform top { get; init; }
    public required RectTransform bottom { get; init; }

    public void Show(Action? shownCallback)
    {
        opening?.Stop();
        // The end of the slide reads this to learn whether Hide has been called since.
        opening = null;
        whenShut += shownCallback;
        (canvasGroup.alpha, canvasGroup.blocksPointer) = (1, true);
        Slide(0, 0, () =>
        {
            // If Hide came while the halves were still closing, the world stays visible, as the
            // curtain is about to open.
            world.view.hidesWorld = opening is null;
            Action? told = whenShut;
            // Emptied before the call, so that a callback that calls Show again isn't told twice.
            whenShut = null;
            told?.Invoke();
        });
    }

    public void Hide()
    {
        // The alpha is only ever set to 0 or 1, so this means that no curtain is up.
        if (canvasGroup.alpha < IsOpenBelow)
            return;
        world.view.hidesWorld = false; // its first picture takes longest
        opening?.Stop();
        opening = StartRoutine(Open());
    }

    protected override void Created()
    {
        canvasGroup = Get<CanvasGroup>();
        canvasGroup.interactable = false;
        Vanish();
    }

    protected override void Destroyed()
    {
        // A curtain destroyed while shut would otherwise leave the world hidden.
        world.view.hidesWorld = false;
        base.Destroyed();
    }

    private IEnumerator Open()
    {
        // Leaves a slide that Show has just begun its full time before this one replaces it.
        yield return Wait.Seconds(SlideSeconds);
        Slide(OpenTop, OpenBottom, Vanish);
    }

    private void Vanish() => (canvasGroup.alpha, canvasGroup.blocksPointer) = (0, false);

    private void Slide(float topEnd, float bottomEnd, Action completed)
    {
        tween?.Kill();
        tween = world.tweens.Sequence().Append(MoveTo(top, topEnd)).Join(MoveTo(bottom, bottomEnd)).For(this).Then(completed);
    }

    private Tween MoveTo(RectTransform half, float end) =>
        world
            .tweens.To(
                () => half.anchoredPosition.Y,
                height => half.anchoredPosition = half.anchoredPosition with { Y = height },
                end,
                SlideSeconds
            )
            .Ease(Easing.InOutSine);
}
