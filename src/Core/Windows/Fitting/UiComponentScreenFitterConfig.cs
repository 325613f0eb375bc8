namespace Viruzurive.Core.Windows.Fitting;

/// <summary>
/// What an element becomes on screens of at least this density and at most this diagonal in inches. Absent values leave it as it is.
/// </summary>
public sealed record UiComponentScreenFitterConfig(float screenDpi, float screenDiagonal, float componentScale)
{
    /// <summary>Whether anything but the scale changes.</summary>
    public bool changeLayout { get; init; }
    public Vector2 componentPivot { get; init; }
    public Vector2 componentAnchorMin { get; init; }
    public Vector2 componentAnchorMax { get; init; }
    public float? xPosition { get; init; }
    public float? yPosition { get; init; }
    public float? offsetLeft { get; init; }
    public float? offsetRight { get; init; }
    public float? offsetTop { get; init; }
    public float? offsetBottom { get; init; }
    public float? width { get; init; }
    public float? height { get; init; }
}
