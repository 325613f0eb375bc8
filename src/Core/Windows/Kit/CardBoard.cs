namespace Viruzurive.Core.Windows.Kit;

/// <summary>Makes a window as wide as its cards need, as far as the screen allows.</summary>
public sealed class CardBoard : LayoutRule
{
    /// <summary>The least width of the window, which leaves room for a title.</summary>
    public const float LeastWidth = 528;

    private const float Beside = 24;

    public required CardStrip strip { get; init; }
    public required RectTransform frame { get; init; }

    protected override void Apply()
    {
        const float Edges = 2 * KitWindow.Edge;
        float wide = MathF.Max(LeastWidth, Edges + strip.WidthWithin(rectangle.size.X - 2 * Beside - Edges));
        if (frame.size.X != wide)
            frame.size = frame.size with { X = wide };
    }
}
