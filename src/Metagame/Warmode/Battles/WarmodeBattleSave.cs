using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Metagame.Warmode.Battles;

/// <param name="boosters">The indices of the boosters in their list, in the order in which they were taken along.</param>
public sealed class WarmodeBattleSave(int provinceId, string map, int[]? boosters) : LearningBattleSave(BattleRegime.Warmode)
{
    public int provinceId { get; } = provinceId;
    public string map { get; } = map;
    public int[] boosters { get; } = boosters ?? [];
}
