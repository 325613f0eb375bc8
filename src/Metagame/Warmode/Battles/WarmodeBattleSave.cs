using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Metagame.Warmode.Battles;

/// <param name="boosters">Their places, in the order in which they were taken along.</param>
public sealed class WarmodeBattleSave(int provinceId, string map, int[] boosters) : BattleSave(BattleRegime.Warmode)
{
    public int provinceId { get; } = provinceId;
    public string map { get; } = map;
    public int[] boosters { get; } = boosters;

    /// <summary>Whose turn it is and how everybody stands, the match knows; this it doesn't.</summary>
    public string[] fallen { get; init; } = [];
    public Dictionary<string, int> experience { get; init; } = [];
}
