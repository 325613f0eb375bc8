using Viruzurive.Common.Lifetime;

namespace Viruzurive.Game.BattleView.Stats;

/// <summary>The numbers that the screen shows. They follow those of the rules as their changes are seen.</summary>
public sealed class UiStats : ObjectUnderProfiler
{
    public event Action? OnSynchronised;

    public void SynchAll() => OnSynchronised?.Invoke();
}
