using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.Shop.Exchange;

/// <summary>The scales of the exchange. The more the player gives, the deeper that pan hangs.</summary>
public sealed class Scales : ComponentUnderProfiler
{
    private const float Steepest = 9,
        LeastTilt = .25f,
        SecondsToRest = .18f;

    private float tilt;
    private float wanted;

    public required RectTransform beam { get; init; }
    public required RectTransform leftPan { get; init; }
    public required RectTransform rightPan { get; init; }
    public required Image given { get; init; }
    public required Image gained { get; init; }

    /// <summary>The distance from the middle of the beam to the point where a pan hangs.</summary>
    public required float reach { get; init; }

    public void Show(Sprite? give, Sprite? get) => (given.sprite, gained.sprite) = (give, get);

    /// <param name="share">The share that the player gives of what he could give; 0 keeps the beam level.</param>
    public void Tip(float share) => wanted = share <= 0 ? 0 : Steepest * (LeastTilt + (1 - LeastTilt) * share);

    protected override void Frame()
    {
        if (tilt == wanted)
            return;
        tilt += (wanted - tilt) * Math.Min(1, world.time.realDelta / SecondsToRest);
        if (MathF.Abs(wanted - tilt) < .05f)
            tilt = wanted;
        beam.localRotation = tilt;
        (float sin, float cos) = MathF.SinCos(tilt * MathF.PI / 180);
        Vector2 end = new Vector2(cos, sin) * reach,
            middle = beam.anchoredPosition;
        (rightPan.anchoredPosition, leftPan.anchoredPosition) = (middle + end, middle - end);
    }
}
