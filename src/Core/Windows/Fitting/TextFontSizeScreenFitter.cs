/*
 * Sets a label's letter size once, when it is created, from the first configuration that suits the
 * screen; without one the label stays as it is.
 */
namespace Viruzurive.Core.Windows.Fitting;

public sealed class TextFontSizeScreenFitter : UiLayoutFitter
{
    public TextFontSizeScreenFitterConfig[] configs { get; init; } = [];

    protected override void Created()
    {
        if (Choose(configs, static config => (config.screenDpi, config.screenDiagonal)) is not { } chosen)
            return;
        Label label = Get<Label>();
        float size = chosen.useAutoSize ? chosen.maxFontSize : chosen.fontSize;
        label.style = label.style with { Size = size };
        // The lower limit is given as a share of the size: 12 to 20 makes .6.
        if (chosen.useAutoSize)
            label.leastShare = chosen.minFontSize / size;
    }
}
