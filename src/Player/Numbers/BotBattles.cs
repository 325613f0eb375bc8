using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Numbers;

/// <param name="rounds">The round in which the battle ended, counted from 1.</param>
public sealed record WindowlessBattle(bool isWon, int rounds);

/// <summary>
/// Battles by nothing but the game's rules and numbers, in which bots choose for both sides. Any thread may fight its own.
/// </summary>
public static class BotBattles
{
    private static readonly Lock starting = new();
    private static readonly ConditionalWeakTable<GameService, ConcurrentDictionary<string, GroundJson>> grounds = [];
    private static readonly WeakReference<GameService?> started = new(null);

    /// <summary>The rules, the same for all. They are forgotten when the last thread that fights by them has ended.</summary>
    public static GameService rules
    {
        get
        {
            lock (starting)
            {
                if (started.TryGetTarget(out GameService? kept))
                    return kept;
                GameService fresh = Start();
                started.SetTarget(fresh);
                return fresh;
            }
        }
    }

    /// <summary>Begins a battle in which a bot also plays the player's team, which would otherwise wait for him.</summary>
    /// <param name="prepared">Called when everybody stands on the field, and nothing has happened yet.</param>
    public static BotBattle Begin(LevelConfig level, int seed, IBattleInjection injection, Action? prepared = null)
    {
        GameService service = GameService.Get = rules;
        GroundJson ground = grounds
            .GetOrCreateValue(service)
            .GetOrAdd(level.levelName, static name => GroundJson.Load(ContentFolder.Find(), name));
        BotBattle battle = new(level, ground, new(seed), injection, save: null, prepared);
        LeadByBots(battle.match.team1);
        return battle;
    }

    public static void LeadByBots(Team team)
    {
        foreach (Unit unit in team.units)
            if (GameService.HeroManager.GetById(unit.name) is { } hero)
                unit.aiNode = GameService.AiSchemesManager.CreateScheme(hero.pvpAiScheme, hero.pvpAiVar);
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

    /// <summary>Whether the battle is lost because it has lasted too many rounds. Only some battles have such a limit.</summary>
    private static bool IsOutOfRounds(BotBattle battle) =>
        battle.match.roundOfLoss >= 1 && battle.context.activeUnit is { } unit && unit.team.round >= battle.match.roundOfLoss;

    private static GameService Start()
    {
        GameService? before = GameService.Get;
        GameService.Get = null;
        ContentFolder content = ContentFolder.Find();
        GameService service = new(BattleContent.Load(content), BattleNumbers.Read(content));
        service.Start();
        GameService.Get = before;
        return service;
    }
}
