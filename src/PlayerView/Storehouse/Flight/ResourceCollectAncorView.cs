/*
 * Draws one glowing place of a currency flight, with an icon that swells and shrinks, a glow and a
 * shower of sparkles. Init must come first: it sets the picture and strength and hides everything.
 * Animate then runs one pulse as a tween sequence, which also drives particlesRate, and Frame
 * turns that rate into sparkles. A place may pulse many times, and the pulse marked as last fades
 * it out and reports back.
 */
using Viruzurive.Core.Effects;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.PlayerView.Storehouse.Flight;

/// <summary>The glow at the places where currency flies off and where it arrives.</summary>
public sealed class ResourceCollectAncorView : ComponentUnderProfiler
{
    private const float IconFadeSeconds = .1f,
        GlowOpacity = .9f;

    private Sequence? _animation;
    private float particlesRate;
    /// <summary>
    /// The part of a sparkle left over from earlier frames, kept below 1 between them.
    /// </summary>
    private float unthrown;
    private float glitter = 1;

    public required Image _icon { get; init; }
    public required Image _glow { get; init; }
    public required Shower _particles { get; init; }
    public required CanvasGroup _canvasGroup { get; init; }
    public required Func<Sprite?> particle { get; init; }

    public float _maxScale { get; init; } = 1.5f;
    public float _beginDuration { get; init; } = 1.5f;
    public float _endDuration { get; init; } = 1.5f;
    public float _particlesRate { get; init; } = 90;
    public float _canvasBeginFadeTime { get; init; } = .2f;
    public float _canvasEndFadeTime { get; init; } = .5f;
    public Easing _ease { get; init; } = Easing.Linear;

    /// <param name="glitter">How much it glows and sparkles, from 0 for a single coin to 1.</param>
    public void Init(Sprite? sprite, float scale, float glitter)
    {
        this.glitter = glitter;
        _icon.sprite = sprite;
        if (sprite is not null)
            _icon.rectangle.size = sprite.size * scale;
        // Icon, glow and canvas all begin transparent, so nothing is seen until Animate fades them
        // in.
        _icon.color = _glow.color = new(1, 1, 1, 0);
        (particlesRate, _canvasGroup.alpha) = (0, 0);
    }

    /// <summary>Lets the glow swell and shrink once. A pulse that still runs is cut short, and its callback is never called.</summary>
    public void Animate(bool last, Action? onDone)
    {
        // Two sequences must not drive the same values at once. The new one starts from the
        // present scale and opacity, since the getters read them, so a cut pulse goes on without a
        // jump.
        _animation?.Kill();
        Transform icon = _icon.transform;
        TweenRunner tweens = world.tweens;
        _animation = tweens.Sequence();
        // The first Append and its joins make the swelling, the second the shrinking. With a
        // glitter of 0 the glow and the sparkle rate stay at 0 and just the icon pulses. The
        // closing canvas fade is delayed within the shrinking: with the default times it waits 1.5
        // - 0.2 = 1.3 seconds. _endDuration must therefore not be less than _canvasBeginFadeTime.
        _animation
            .Append(tweens.To(() => _icon.alpha, value => _icon.alpha = value, 1, IconFadeSeconds))
            .Join(tweens.To(() => icon.localScale, value => icon.localScale = value, new Vector3(_maxScale), _beginDuration))
            .Join(tweens.To(() => _glow.alpha, value => _glow.alpha = value, GlowOpacity * glitter, _beginDuration))
            .Join(tweens.To(() => particlesRate, value => particlesRate = value, _particlesRate * glitter, _beginDuration))
            .Join(tweens.To(() => _canvasGroup.alpha, value => _canvasGroup.alpha = value, 1, _canvasBeginFadeTime))
            .Append(tweens.To(() => icon.localScale, value => icon.localScale = value, Vector3.One, _endDuration))
            .Join(tweens.To(() => _glow.alpha, value => _glow.alpha = value, 0, _endDuration))
            .Join(tweens.To(() => particlesRate, value => particlesRate = value, 0, _endDuration))
            .Join(
                tweens
                    .To(() => _canvasGroup.alpha, value => _canvasGroup.alpha = value, last ? 0 : 1, _canvasEndFadeTime)
                    .Delay(_endDuration - _canvasBeginFadeTime)
            )
            .Ease(_ease)
            .Then(() =>
            {
                // Cleared before onDone runs, as that callback may destroy this object.
                _animation = null;
                if (last)
                    onDone?.Invoke();
            })
            .For(this);
    }

    protected override void Frame()
    {
        // Rate times frame time is seldom a whole number, so the fraction is carried over. At 90 a
        // second and 1/60 second a frame, 1.5 falls due: one sparkle is thrown and 0.5 kept, then
        // two are thrown in the next frame.
        unthrown += particlesRate * world.time.delta;
        if (unthrown < 1)
            return;
        _particles.Throw(particle(), Sparkle with { Count = (int)unthrown }, Vector2.Zero);
        unthrown %= 1;
    }

    private static readonly ShowerThrow Sparkle = new(1, 90, Seconds: .6f)
    {
        Width = 40,
        Height = 40,
        Size = .5f,
        IsLight = true,
        Colour = new(1, .92f, .62f, 1),
    };
}
