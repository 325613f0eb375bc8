using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Rules.Actions;

/// <summary>What the cell that a unit was forced onto did to it.</summary>
public struct SpellOperationActionEffect
{
    public int hpChange;
    public int fire;
    public int water;
    public int earth;
    public int air;
    public int move;

    /// <summary>Health that the cell took; never positive.</summary>
    public int hpPenalty;
    public FxEffectType penalyEffectType;
}
