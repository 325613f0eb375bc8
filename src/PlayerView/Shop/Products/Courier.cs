using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>Carries a parcel along the upper edge of a button while the goods are on their way: a step a second.</summary>
public sealed class Courier : ComponentUnderProfiler
{
    private const float StepWidth = 17,
        StrideTime = .4f;

    private float seconds;

    public required Image image { get; init; }
    public required RectTransform road { get; init; }

    protected override void Enabled()
    {
        seconds = 0;
        Place();
    }

    protected override void Frame()
    {
        seconds += world.time.realDelta;
        Place();
    }

    private void Place()
    {
        float steps = MathF.Floor(seconds),
            stride = MathF.Min(1, (seconds - steps) / StrideTime);
        image.sprite = world.Picture(stride < 1 ? "mark/courier/walks" : "mark/courier/stands");
        image.rectangle.anchoredPosition = new(
            (steps + stride) * StepWidth % MathF.Max(road.rect.Size.X - image.rectangle.sizeDelta.X, StepWidth),
            -5
        );
    }
}
