using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.LoadingScreen;

/// <summary>Something that fills up while the game loads.</summary>
public abstract class LoadingProgressBarItem : ComponentUnderProfiler
{
    public abstract float fillAmount { set; }
}
