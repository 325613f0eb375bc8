using Viruzurive.Engine.Tweens;

namespace Viruzurive.PlayerView.Messages.Comics;

/// <summary>Moves a page's picture while it is read.</summary>
public interface IComicsPageTransformAnimation
{
    /// <summary>Enlarges the picture so that its edges are never seen.</summary>
    void SetUp(RectTransform transform);
    void Play(Transform transform);
    void Stop();
}

/// <summary>A movement that starts at one speed and slows down with every second.</summary>
public abstract class ComicsTransformAnimation : ObjectUnderProfiler, IComicsPageTransformAnimation
{
    private readonly float secondsToSlowdown,
        slowdownSpeed;
    private Tween? animation;

    protected ComicsTransformAnimation(float startSpeed, float secondsToSlowdown, float slowdownSpeed, float duration)
    {
        this.startSpeed = startSpeed;
        this.secondsToSlowdown = secondsToSlowdown;
        this.slowdownSpeed = slowdownSpeed;
        this.duration = duration;
        endDelta = GetDeltaAtTime(duration);
    }

    protected float startSpeed { get; }
    protected float duration { get; }

    /// <summary>The whole distance of the movement.</summary>
    protected float endDelta { get; }

    /// <summary>The distance that is covered at the given time.</summary>
    public float GetDeltaAtTime(float time)
    {
        float slower = MathF.Max(time - secondsToSlowdown, 0),
            whole = MathF.Floor(slower);
        return MathF.Abs(startSpeed * time) - slowdownSpeed * (whole * (whole + 1) / 2 + MathF.Ceiling(slower) * (slower - whole));
    }

    public abstract void SetUp(RectTransform transform);

    public void Play(Transform transform)
    {
        if (endDelta != 0)
            animation = GetAnimation(transform).Ease(SlowdownEasing).For(transform.sceneObject);
    }

    public void Stop() => animation?.Kill();

    protected abstract Tween GetAnimation(Transform transform);

    private float SlowdownEasing(float share) => GetDeltaAtTime(share * duration) / endDelta;
}

/// <param name="direction">The direction in which the view moves; the picture moves the opposite way.</param>
public sealed class ScrollComicsPageAnimation(
    float startSpeed,
    float secondsToSlowdown,
    float slowdownSpeed,
    float duration,
    Vector2 direction
) : ComicsTransformAnimation(startSpeed, secondsToSlowdown, slowdownSpeed, duration)
{
    public override void SetUp(RectTransform transform)
    {
        Vector2 more = Vector2.One + 2 * Vector2.Abs(endDelta * direction) / transform.rect.Size;
        transform.localScale *= MathF.Max(more.X, more.Y);
    }

    protected override Tween GetAnimation(Transform transform) =>
        transform.sceneObject.world.tweens.To(
            () => transform.localPosition,
            value => transform.localPosition = value,
            GetEndPosition(transform),
            duration
        );

    private Vector3 GetEndPosition(Transform transform) => transform.localPosition - new Vector3(endDelta * direction, 0);
}

public sealed class ZoomComicsPageAnimation(float startSpeed, float secondsToSlowdown, float slowdownSpeed, float duration)
    : ComicsTransformAnimation(startSpeed, secondsToSlowdown, slowdownSpeed, duration)
{
    /// <summary>A picture that shrinks starts enlarged, so that its edges stay outside the window.</summary>
    public override void SetUp(RectTransform transform)
    {
        if (startSpeed < 0)
            transform.localScale += new Vector3(endDelta);
    }

    protected override Tween GetAnimation(Transform transform) =>
        transform.sceneObject.world.tweens.To(
            () => transform.localScale,
            value => transform.localScale = value,
            GetEndScale(transform),
            duration
        );

    private Vector3 GetEndScale(Transform transform) => transform.localScale + new Vector3(startSpeed < 0 ? -endDelta : endDelta);
}

public sealed class NoComicsPageTransformAnimation : IComicsPageTransformAnimation
{
    public void SetUp(RectTransform transform) { }

    public void Play(Transform transform) { }

    public void Stop() { }
}
