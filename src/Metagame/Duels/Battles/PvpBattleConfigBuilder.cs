/*
 * Gathers what a duel needs into one battle configuration. The attack team and the opponent have
 * to be set first; BuildConfig then fills the enemy heroes, passes everything to the injection
 * builder and selects a map. The opponent may be null, in which case empty texts, zeros and the
 * player's own team take the place of his data.
 */
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Opponents;

namespace Viruzurive.Metagame.Duels.Battles;

public interface IPvpBattleConfig : IBattleConfig
{
    /// <summary>Saves the battle, so that the player can go on with it after closing the game.</summary>
    void Save();
}

public interface IPvpBattleConfigBuilder
{
    void SetAttackTeam(IReadOnlyList<string> team);
    void SetOpponent(IPvpOpponentData? opponent);
    IPvpBattleConfig BuildConfig();
}

public sealed class PvpBattleConfigBuilder(
    IPvpBattleInjectionBuilder injectionBuilder,
    IPvpBattleEnemyHeroesContainer enemyHeroes,
    IPvpMapSelector mapSelector,
    IPvpBattleLocalStorage battleStorage
) : ObjectUnderProfiler, IPvpBattleConfigBuilder
{
    private IReadOnlyList<string> attackTeam = [];
    private IPvpOpponentData? remoteOpponent;

    public void SetAttackTeam(IReadOnlyList<string> team) => attackTeam = team;

    public void SetOpponent(IPvpOpponentData? opponent) => remoteOpponent = opponent;

    public IPvpBattleConfig BuildConfig()
    {
        foreach (IPvpOpponentHeroData defender in remoteOpponent?.defenders ?? [])
            enemyHeroes.AddEnemyHero(defender);
        // The opponent's town has sent no heroes, or none that this game knows: the player then meets his own team.
        if (enemyHeroes.enemyHeroesIds.Count == 0)
            foreach (string hero in attackTeam)
                enemyHeroes.AddEnemyHero(hero);
        // The enemy ids are taken from the container and not from the opponent's data, so the
        // injection and the config below name the same heroes, including when the player's own
        // team stands in.
        PvpBattleInjection injection = injectionBuilder
            .With(remoteOpponent?.cityName ?? "")
            .With(remoteOpponent?.bonus)
            .With(remoteOpponent?.victoryPoints ?? 0, remoteOpponent?.losePoints ?? 0)
            .With(attackTeam, enemyHeroes.enemyHeroesIds)
            .Build();
        // Save reads mapName and playerHeroesIds, so it may be called only after this initializer
        // has set them.
        return new PvpBattleConfig(remoteOpponent?.battleId ?? "", battleStorage, injection)
        {
            mapName = mapSelector.SelectMap(),
            playerHeroesIds = attackTeam,
            enemyHeroesIds = enemyHeroes.enemyHeroesIds,
            battleInjection = injection,
        };
    }

    public sealed class PvpBattleConfig(string battleId, IPvpBattleLocalStorage battleStorage, PvpBattleInjection injection)
        : BattleConfig,
            IPvpBattleConfig
    {
        /// <summary>
        /// The week's rule is read from the injection at this moment; Build has set it by then.
        /// Without a rule, an empty type and the value 0 are stored.
        /// </summary>
        public void Save() =>
            battleStorage.SaveBattle(
                battleId,
                [.. playerHeroesIds],
                injection.weeklyModifier?.type ?? "",
                injection.weeklyModifier?.value ?? 0,
                mapName
            );
    }
}
