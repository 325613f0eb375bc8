/*
 * Describes the battle counters: the plain totals are set by the caller, while wins by race or
 * kindred are increased and read by name.
 */
namespace Viruzurive.Player.Statistics;

public interface IBattleStatistics
{
    event Action OnBattleStatisticsChanged;

    int killedHeroesTotal { get; set; }
    int causedDamage { get; set; }
    int restoredAlliesXP { get; set; }
    int armiesDefeated { get; set; }
    void IncreaseBattlesWonWithHeroRace(string race);
    int GetBattlesWonWithRace(string race);
    void IncreaseBattlesWonWithHeroKindred(string kindred);
    int GetBattlesWonWithKindred(string kindred);
}
