/*
 * Brings the bonuses back to their starting levels when a new PvP season is prepared. The
 * preparation action calls the cleaner, which writes the levels straight to the storage.
 */
using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Player.Duels.Bonuses;

public delegate void DefendersBonusesCleanerReleasedDelegate();

public interface IDefendersBonusesCleaner
{
    event DefendersBonusesCleanerReleasedDelegate OnReleased;

    /// <summary>Sets every bonus that the player has bought back to its first level.</summary>
    void ClearBonuses();
}

public sealed class DefendersBonusesCleaner(IDefendersBonusesConfig config, IDefendersBonusLevelsStorage storage)
    : ObjectUnderProfiler,
        IDefendersBonusesCleaner,
        IReleasable
{
    public event DefendersBonusesCleanerReleasedDelegate? OnReleased;

    public void Release() => OnReleased?.Invoke();

    public void ClearBonuses()
    {
        // Level 4 becomes 1. A bonus at level 0 stays at 0 if its first level costs something; if
        // that level is free or has no price, it becomes 1.
        foreach (IDefendersBonusSettings bonus in config.All())
            storage.SetBonusLevel(
                bonus.id,
                storage.GetBonusLevel(bonus.id) >= 1 || bonus.GetLevelSettings(1).unlockPrice?.currenciesNames.Any() != true ? 1 : 0
            );
    }
}

public sealed class ResetDefendersBonusesPvpSeasonPreparationAction(IDefendersBonusesCleaner cleaner)
    : ObjectUnderProfiler,
        INewPvpSeasonPreparationAction
{
    public void Perform() => cleaner.ClearBonuses();
}
