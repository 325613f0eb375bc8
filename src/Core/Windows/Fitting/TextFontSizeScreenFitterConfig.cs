namespace Viruzurive.Core.Windows.Fitting;

public sealed record TextFontSizeScreenFitterConfig(float screenDpi, float screenDiagonal, float fontSize)
{
    /// <summary>The letters may become smaller than the largest size, so that the text fits.</summary>
    public bool useAutoSize { get; init; }
    public float minFontSize { get; init; }
    public float maxFontSize { get; init; }
}
