using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Battle.Ai;

/// <summary>
/// Lets bots play the game's heroes against each other on the game's maps. For a thousand matches and more, there is ./bench simulate.
/// </summary>
public sealed class BotBattleTests : IDisposable
{
    private const int Matches = 60;

    private static readonly ContentFolder folder = ContentFolder.Find();
    private static readonly BattleContent content = BattleContent.Load(folder);
    private static readonly string[] maps =
    [
        .. Directory
            .GetFiles(folder.PathOf("Configs/Maps"), "*.json")
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Order(StringComparer.Ordinal),
    ];

    /// <summary>
    /// The most health that a vent can cost a unit: once when the unit steps on it, and again when its next turn begins there.
    /// </summary>
    private const int MostThatFireTakes = 2 * 18;

    private static readonly string[] heroes =
    [
        .. content
            .heroes.Where(hero => hero is { systemCharacter: false, aiScheme: "" })
            .Select(hero => hero.id + WarmodeUnit.OtherPlayersHero),
    ];

    public BotBattleTests()
    {
        GameService.Get = null;
        new GameService(content, new BattleGameConfig()).Start();
    }

    public void Dispose() => GameService.Get = null;

    [Fact]
    public void Equal_teams_win_about_as_often_and_nobody_stands_idle()
    {
        (int first, int second, int idle) = (0, 0, 0);
        for (int seed = 0; seed < Matches; seed++)
        {
            BotBattle battle = Start(seed);
            while (!battle.isOver)
            {
                if (IsIdle(battle))
                    idle++;
                battle.PassTurn();
            }
            if (battle.context.winner == battle.match.team1)
                first++;
            else if (battle.context.winner is not null)
                second++;
            battle.Release();
        }

        Assert.Equal(0, idle);
        Assert.InRange(first + second, Matches - 5, Matches);
        // The tolerance is four standard deviations.
        Assert.InRange(first, Matches / 2 - 16, Matches / 2 + 16);
    }

    [Fact]
    public void The_same_seed_gives_the_same_battle()
    {
        string[] ends = [Play(), Play()];
        Assert.Equal(ends[0], ends[1]);

        static string Play()
        {
            BotBattle battle = Start(7);
            while (!battle.isOver)
                battle.PlayTurn();
            string end = $"{battle.context.turn} {string.Join(", ", battle.match.units)}";
            battle.Release();
            return end;
        }
    }

    private static BotBattle Start(int seed)
    {
        RandomGenerator chance = new(seed);
        string[] team = [.. heroes.Shuffle(chance).Take(3)];
        string map = maps[seed % maps.Length];
        return new(
            new()
            {
                levelName = map,
                player = team,
                enemy = team,
            },
            GroundJson.Load(folder, map),
            chance
        );
    }

    /// <summary>Whether the unit at turn could have walked or cast, and did neither.</summary>
    private static bool IsIdle(BotBattle battle)
    {
        if (battle.context.activeUnit is not { alive: true } unit)
            return false;
        // A unit with hardly any health may stay where it is, since a step into the fire beside it would kill it.
        bool canAct = unit.hp > MostThatFireTakes && unit.canMove && unit.pos.GetNeighbours().Any(battle.match.ground.IsUnitPassable);
        StepRecord record = StepRecorder.Record(battle.match, () => BotBattle.PlayUnit(battle.context));
        return canAct && record.events.Count == 0;
    }
}
