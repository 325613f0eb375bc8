using Viruzurive.Engine.Tweens;

namespace Viruzurive.Core.Windows.Indicators;

public interface INoConnectionIndicator
{
    event Action OnIndicatorDestroyed;

    void Open();
    void Close();
}

/// <summary>
/// Blinks while the game has no connection. Its layer keeps it in front of everything. It never joins the stack of windows: the player goes
/// on using those, and the sign outlasts them.
/// </summary>
public sealed class NoConnectionIndicator : Widget, INoConnectionIndicator
{
    private const float BlinkSeconds = 1;

    private static readonly Vector4 red = new(1, 0, 0, .3f),
        white = new(1, 1, 1, .3f);

    private Tween? blinking;

    public event Action? OnIndicatorDestroyed;

    private Graphic Indicator => Get<Graphic>();

    public override void Open()
    {
        if (state == State.Closed)
            MakeActive();
    }

    public override void Close() => CloseInstantly();

    protected override void OnBecameActive()
    {
        blinking?.Kill();
        Indicator.color = red;
        blinking = world.tweens.Sequence().Append(Blink(white)).Append(Blink(red)).Loops(Tween.Endless).For(this);
    }

    protected override void OnBecameInactive()
    {
        blinking?.Kill();
        blinking = null;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        OnIndicatorDestroyed?.Invoke();
    }

    private Tween Blink(Vector4 to) => world.tweens.To(() => Indicator.color, color => Indicator.color = color, to, BlinkSeconds);
}
