namespace Viruzurive.Core.LoadingScreen;

/// <summary>An item of the progress bar, with the range of the whole progress in which it fills up.</summary>
public sealed record ProgressBarSection(LoadingProgressBarItem? item, float fillMin, float fillMax, float amountMin, float amountMax)
{
    public float FillAt(float progress)
    {
        if (progress >= amountMax)
            return fillMax;
        return progress < amountMin ? 0 : fillMin + (progress - amountMin) * fillMax / (amountMax - amountMin);
    }
}
