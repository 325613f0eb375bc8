/*
 * Turns the server's answer into the settings of a shared battle, and these into the configuration
 * that starts it. The parser reads the outer record and lets another parser read the two lists of
 * heroes. The builder takes the data through With, and BuildConfig then seeds the random
 * generators, fills the container of enemy heroes and prepares the injection. With has to come
 * first.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.Duels.Multiplayer;

/// <summary>The server's settings for a battle that two games play at once.</summary>
public interface IMultiplayerBattleData
{
    string battleId { get; }
    long randomSeed { get; }

    /// <summary>The seat of this player, 1 or 2.</summary>
    int teamNo { get; }
    IReadOnlyList<IPvpOpponentHeroData> playerHeroes { get; }
    IReadOnlyList<IPvpOpponentHeroData> remoteHeroes { get; }
}

public interface IMultiplayerBattleConfigParser
{
    /// <returns>None as long as there is no battle.</returns>
    /// <exception cref="System.Text.Json.JsonException"/>
    IMultiplayerBattleData? Decode(string? serverResponse);
}

public sealed class MultiplayerBattleConfigParser(IPvpOpponentHeroDataParser heroDataParser)
    : ObjectUnderProfiler,
        IMultiplayerBattleConfigParser
{
    public IMultiplayerBattleData? Decode(string? serverResponse)
    {
        // An empty answer means that there is no battle yet, so it isn't treated as broken text.
        if (serverResponse is null or "")
            return null;
        BattleRecord record = ServerAnswer.Read<BattleRecord>(serverResponse);
        return new MultiplayerBattleData(
            record.battle_id,
            record.seed,
            record.team,
            heroDataParser.Decode(record.player_heroes),
            heroDataParser.Decode(record.opponent_heroes)
        );
    }

    /// <param name="player_heroes">
    /// The player's heroes: a text that holds a list of <see cref="PvpOpponentHeroDataParser.HeroRecord"/>. The opponent's heroes come in
    /// the same form.
    /// </param>
    public sealed record BattleRecord(string battle_id, long seed, int team, string player_heroes, string opponent_heroes);

    public sealed record MultiplayerBattleData(
        string battleId,
        long randomSeed,
        int teamNo,
        IReadOnlyList<IPvpOpponentHeroData> playerHeroes,
        IReadOnlyList<IPvpOpponentHeroData> remoteHeroes
    ) : IMultiplayerBattleData;
}

public interface IMultiplayerBattleConfigBuilder
{
    IMultiplayerBattleConfigBuilder With(IMultiplayerBattleData data);
    IBattleConfig BuildConfig();
}

public sealed class MultiplayerBattleConfigBuilder(MultiplayerBattleInjection injection, IPvpBattleEnemyHeroesContainer enemyHeroes)
    : ObjectUnderProfiler,
        IMultiplayerBattleConfigBuilder
{
    /// <summary>A map that favours neither side.</summary>
    private const string MapName = "Survival_01";

    /// <summary>
    /// Null until With is called, and kept after BuildConfig.
    /// </summary>
    private IMultiplayerBattleData? battleData;

    public IMultiplayerBattleConfigBuilder With(IMultiplayerBattleData data)
    {
        battleData = data;
        return this;
    }

    public IBattleConfig BuildConfig()
    {
        IMultiplayerBattleData data = battleData ?? throw new InvalidOperationException("Nobody has said which battle.");
        // Keeps the lower 32 bits without an overflow error, so both games get the same number
        // from the same seed: 4294967297 becomes 1.
        int seed = unchecked((int)data.randomSeed);
        // Puts the shared generator into the state of a fresh one with this seed, so chance starts
        // alike in both games. The custom seed is static and stays until the injection clears it
        // at the battle's end.
        SharedRandomGenerator.self.State = new RandomGenerator(seed).State;
        RandomGenerator.customSeed = seed;
        string[] playerHeroes = [.. data.playerHeroes.Select(static hero => hero.heroId)];
        // The enemies must be in the container before their ids are read below, for the injection
        // and for the configuration.
        foreach (IPvpOpponentHeroData hero in data.remoteHeroes)
            enemyHeroes.AddEnemyHero(hero);
        // The injection needs its battle, seat and teams before the configuration that carries it
        // is handed out.
        injection.SetBattleId(data.battleId);
        injection.SetPlayerTeamNo(data.teamNo);
        injection.SetTeams(playerHeroes, enemyHeroes.enemyHeroesIds);
        return new BattleConfig
        {
            mapName = MapName,
            playerHeroesIds = playerHeroes,
            enemyHeroesIds = enemyHeroes.enemyHeroesIds,
            battleInjection = injection,
        };
    }
}
