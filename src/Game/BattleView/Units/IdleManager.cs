using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Units;

/// <summary>Lets one of the fighters amuse itself while nobody acts.</summary>
public sealed class IdleManager : ComponentUnderProfiler
{
    public void SetEnabled(bool enable)
    {
    }
}
