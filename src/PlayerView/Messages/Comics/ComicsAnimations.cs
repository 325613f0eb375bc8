/*
 * Brings the pages of a story on and off by changing the colour of their images and hiding their
 * words. The factory builds the animations once from the config and picks one by hiding type, so
 * pages share instances. A caller passes the renderer to Play and learns of the end through
 * onComplete. Both blackouts run through AnimatePageColor, which keeps the running sequence for
 * Stop.
 */
using Viruzurive.Core.Windows.Texts;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.PlayerView.Messages.Comics;

/// <summary>An animation that shows or hides a page.</summary>
public interface IComicsAnimation
{
    void Play(IComicsAnimationRenderer animationRenderer, Action? onComplete);
    void Stop();
}

/// <summary>The parts of the story's view that a page's animation changes.</summary>
public interface IComicsAnimationRenderer
{
    IReadOnlyList<Image> images { get; }
    TextFadingEffect caption { get; }
}

/// <summary>Keeps one animation of each kind for all pages.</summary>
public sealed class ComicsBaseAnimationsFactory(ComicsParametersConfig config) : ObjectUnderProfiler
{
    public IComicsAnimation BlackoutAppearingAnimation { get; } = new ComicsBlackoutAppearingAnimation(config.secondsOfAppearingBlackout);
    public IComicsAnimation NoneAppearingAnimation { get; } = new ComicsNoAppearingAnimation();
    /// <summary>
    /// With Fading the words take as long as the picture, so at 0.5 seconds both last 0.5.
    /// Otherwise their time is 0 and the picture alone sets the length.
    /// </summary>
    public IComicsAnimation BlackoutHidingAnimation { get; } =
        new ComicsBlackoutHidingAnimation(
            config.secondsOfHidingBlackout,
            config.textHidingType == ComicsTextHiding.Fading ? config.secondsOfHidingBlackout : 0
        );
    public IComicsAnimation NoneHidingAnimation { get; } = new ComicsNoHidingAnimation();

    /// <summary>
    /// Goes by the page before, since a blackout leaves the image black and the animation without a
    /// blackout doesn't touch the colour. Choosing that one after a blackout would keep the new
    /// page black.
    /// </summary>
    public IComicsAnimation GetAppearingAnimation(ComicsHidingAnimation previousPageHidingType) =>
        previousPageHidingType == ComicsHidingAnimation.Blackout ? BlackoutAppearingAnimation : NoneAppearingAnimation;

    public IComicsAnimation GetHidingAnimation(ComicsHidingAnimation animationType) =>
        animationType == ComicsHidingAnimation.Blackout ? BlackoutHidingAnimation : NoneHidingAnimation;
}

/// <summary>An animation that changes the colour of the whole frame.</summary>
public abstract class ComicsColorAnimation(float imageAnimationDuration) : ObjectUnderProfiler, IComicsAnimation
{
    protected static readonly Vector4 black = new(0, 0, 0, 1),
        white = Vector4.One;

    /// <summary>
    /// None until the first Play. Each Play replaces it, so Stop reaches just the latest sequence.
    /// </summary>
    private Sequence? animationSequence;

    protected abstract Vector4 startColor { get; }
    protected abstract Vector4 endColor { get; }

    public abstract void Play(IComicsAnimationRenderer animationRenderer, Action? onComplete);

    public void Stop() => animationSequence?.Kill();

    protected void AnimatePageColor(IComicsAnimationRenderer animationRenderer, Action finished)
    {
        // Needs at least one image, as the first one supplies the tweens for all.
        TweenRunner tweens = animationRenderer.images[0].world.tweens;
        animationSequence = tweens.Sequence();
        foreach (Image image in animationRenderer.images)
        {
            // Set at once, so that the fade starts from the same colour whatever the last
            // animation left.
            image.color = startColor;
            animationSequence.Join(
                tweens.To(() => image.color, value => image.color = value, endColor, imageAnimationDuration).Ease(Easing.Linear)
            );
        }
        // Tied to the renderer, so that the view's killing of its own tweens when it is destroyed
        // covers this sequence too.
        animationSequence.For(animationRenderer).Then(finished);
    }
}

public sealed class ComicsBlackoutAppearingAnimation(float imageAnimationDuration) : ComicsColorAnimation(imageAnimationDuration)
{
    protected override Vector4 startColor => black;
    protected override Vector4 endColor => white;

    public override void Play(IComicsAnimationRenderer animationRenderer, Action? onComplete) =>
        AnimatePageColor(animationRenderer, () => onComplete?.Invoke());
}

/// <summary>Fades the picture to black and the words out. The animation ends when both are gone.</summary>
public sealed class ComicsBlackoutHidingAnimation(float imageAnimationDuration, float textFadeDuration)
    : ComicsColorAnimation(imageAnimationDuration)
{
    protected override Vector4 startColor => white;
    protected override Vector4 endColor => black;

    public override void Play(IComicsAnimationRenderer animationRenderer, Action? onComplete)
    {
        // Counted anew in each Play and set before either part starts, since both lower it: 2,
        // then 1, then 0, which calls onComplete once, whichever part ends last.
        int animationsCount = 2;
        AnimatePageColor(animationRenderer, FinishAnimation);
        animationRenderer.caption.AnimateHide(textFadeDuration, FinishAnimation);

        void FinishAnimation()
        {
            if (--animationsCount == 0)
                onComplete?.Invoke();
        }
    }
}

public sealed class ComicsNoAppearingAnimation : IComicsAnimation
{
    public void Play(IComicsAnimationRenderer animationRenderer, Action? onComplete) => onComplete?.Invoke();

    public void Stop() { }
}

public sealed class ComicsNoHidingAnimation : IComicsAnimation
{
    /// <summary>
    /// The caption reports the end. The picture keeps its colour, ready for the next page.
    /// </summary>
    public void Play(IComicsAnimationRenderer animationRenderer, Action? onComplete) =>
        animationRenderer.caption.AnimateHide(0, onComplete);

    public void Stop() { }
}
