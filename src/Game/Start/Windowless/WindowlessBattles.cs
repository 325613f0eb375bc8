using System.Collections.Concurrent;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.BattleScene;
using Viruzurive.Common.Content;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Game.Start.Windowless;

/// <param name="rounds">From 1.</param>
public sealed record WindowlessBattle(bool isWon, int rounds);

/// <summary>Battles of a player who has no window: bots fight for him, and all that follows is as if he had fought himself.</summary>
public sealed class WindowlessBattles : IDisposable
{
    private static readonly ConcurrentDictionary<string, GroundJson> grounds = new(StringComparer.Ordinal);
    private static readonly Lazy<GameService> rules = new(StartRules);

    private readonly WindowlessGame game;

    public WindowlessBattles(WindowlessGame game)
    {
        this.game = game;
        UseRules();
    }

    /// <summary>What can be attacked now, and by whom.</summary>
    public ProvinceAttack attack => new(game.services);

    /// <summary>How somebody was before he learnt anything.</summary>
    public HeroPropertiesSrc RecordOf(string heroId) => GameService.HeroManager.GetById(heroId)!;

    /// <returns>Whether it was won. By then all of it is saved.</returns>
    public bool Fight(IProvince province, int seed) => Fight(attack.SetUp(province), seed).isWon;

    public WindowlessBattle Fight(IBattleConfig config, int seed)
    {
        HeroesHealthProvider health = game.Get<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        health.Suspend();
        BattleInjection injection = config.battleInjection;
        injection.Initialize(game.services);
        BotBattle battle = Begin(config.ToLevel(), seed, injection);
        injection.OnLevelStarted();
        WindowlessBattle result = Play(battle);
        if (result.isWon) injection.ProcessSuccessBattleResult(static _ => { });
        else injection.ProcessLostBattleResult(static () => { });
        battle.Release();
        health.Resume();
        game.EndFrame();
        return result;
    }

    /// <summary>A battle by nothing but the rules. A player's heroes wait for him, except where another player meets them: here they act as there.</summary>
    public static BotBattle Begin(LevelConfig level, int seed, IBattleInjection injection)
    {
        UseRules();
        BotBattle battle = new(level, grounds.GetOrAdd(level.levelName, static name => GroundJson.Load(ContentFolder.Find(), name)), new(seed), injection);
        LeadByBots(battle.match.team1);
        return battle;
    }

    /// <summary>On this thread.</summary>
    internal static void UseRules() => GameService.Get = rules.Value;

    internal static void LeadByBots(Team team)
    {
        foreach (Unit unit in team.units)
            if (GameService.HeroManager.GetById(unit.name) is { } hero) unit.aiNode = GameService.AiSchemesManager.CreateScheme(hero.pvpAiScheme, hero.pvpAiVar);
    }

    public static WindowlessBattle Play(BotBattle battle)
    {
        while (!battle.isOver && !IsOutOfRounds(battle))
        {
            BookBot.Cast(battle.context);
            battle.PlayTurn();
        }
        return new(battle.context.winner == battle.match.team1, Math.Max(battle.match.team1.round, battle.match.team2.round) + 1);
    }

    /// <summary>Some battles are lost when they take too long.</summary>
    private static bool IsOutOfRounds(BotBattle battle) => battle.match.roundOfLoss >= 1 && battle.context.activeUnit is { } unit && unit.team.round >= battle.match.roundOfLoss;

    public void Dispose() => GameService.Get = null;

    private static GameService StartRules()
    {
        GameService? before = GameService.Get;
        GameService.Get = null;
        ContentFolder content = ContentFolder.Find();
        GameService started = new(BattleContent.Load(content), BattleNumbers.Read(content));
        started.Start();
        GameService.Get = before;
        return started;
    }
}
