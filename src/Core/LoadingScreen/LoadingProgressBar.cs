/*
 * Setting the progress stores it and refills the items at once; each section works out its item's
 * fill from its own range, and sections without an item are passed over.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.LoadingScreen;

/// <summary>Spreads one progress over several items.</summary>
public sealed class LoadingProgressBar : ComponentUnderProfiler
{
    /// <summary>
    /// Kept as it was set, without limits; the bounds are applied in FillAt.
    /// </summary>
    private float fillAmount;

    public required ProgressBarSection[] sections { get; init; }

    public float progress
    {
        get => fillAmount;
        set
        {
            fillAmount = value;
            UpdateFill();
        }
    }

    public void UpdateFill()
    {
        foreach (ProgressBarSection section in sections)
            if (section.item is { } item)
                item.fillAmount = section.FillAt(fillAmount);
    }
}
