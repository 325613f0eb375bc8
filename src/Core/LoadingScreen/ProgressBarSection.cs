namespace Viruzurive.Core.LoadingScreen;

/// <summary>An item that fills up between two moments of the whole.</summary>
public sealed record ProgressBarSection(LoadingProgressBarItem? item, float fillMin, float fillMax, float amountMin, float amountMax)
{
    public float FillAt(float progress)
    {
        if (progress >= amountMax)
            return fillMax;
        return progress < amountMin ? 0 : fillMin + (progress - amountMin) * fillMax / (amountMax - amountMin);
    }
}
