using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Metagame.Warmode.Battles;

/// <param name="boosters">Their places, in the order in which they were taken along.</param>
public sealed class WarmodeBattleSave(int provinceId, string map, int[] boosters) : LearningBattleSave(BattleRegime.Warmode)
{
    public int provinceId { get; } = provinceId;
    public string map { get; } = map;
    public int[] boosters { get; } = boosters;
}
