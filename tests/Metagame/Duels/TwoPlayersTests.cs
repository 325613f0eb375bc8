/*
 * Plays one duel in two games at once and checks that both saw the same battle at the beginning of
 * each turn. The test starts a second process that runs PlayAsSecond, plays the first player
 * itself, and then compares its own descriptions with the lines the other process has printed.
 * Both go through Play, which prepares a profile, meets the other game through a table in the
 * shared folder and makes moves until enough turns are noted. Describe turns a battle into text
 * that has to be equal on both sides.
 */
using System.Diagnostics;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Common.Chance;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Duels.Multiplayer;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Server;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Player.Duels;

namespace Viruzurive.Tests.Metagame.Duels;

/// <summary>Two players, each with a game of his own, in one battle.</summary>
public sealed class TwoPlayersTests
{
    private const int Turns = 14;

    /// <summary>
    /// An event that is never set, to wait in real time: the other game is a process of its own, and its moves take real time.
    /// </summary>
    private static readonly ManualResetEventSlim realTime = new();

    [Fact]
    public void Both_games_show_the_same_battle_turn_by_turn()
    {
        using FreshFolder folder = new();
        using Process other = KilledProcess.Start(PlayAsSecond, folder.path);
        try
        {
            string[] mine = Play(folder.path, "first", gifts: 40);
            // A line that never comes because the other process has ended counts as empty, so the
            // comparison fails and shows how far it got.
            string[] his = [.. Enumerable.Range(0, Turns).Select(_ => other.StandardOutput.ReadLine() ?? "")];
            Assert.Equal(his, mine);
        }
        finally
        {
            other.Kill();
        }
    }

    private static void PlayAsSecond(string folder)
    {
        foreach (string turn in Play(folder, "second", gifts: 24))
            Console.WriteLine(turn);
        // The event is never set, so this waits until the test kills the process.
        realTime.Wait();
    }

    /// <summary>Walks about until nothing is left to do, and hands the turn over.</summary>
    /// <returns>How the battle stood at the beginning of each turn.</returns>
    private static string[] Play(string folder, string player, int gifts)
    {
        string profile = Directory.CreateDirectory(Path.Combine(folder, player)).FullName;
        // The first game only prepares the profile and is closed before the stage opens the same
        // directory.
        using (WindowlessGame before = new(profile, (int)MovedTime.today.ToUnixTimeSeconds()))
        {
            DuelRoadTests.Grow(before, level: 25, gifts);
            IInventoryRepository things = before.Get<IInventoryRepository>();
            IHero wren = before.Get<IHeroesRepository>().GetHeroBy("WREN")!;
            // WREN gets the first thing that fits slot 0 and adds might. Might is part of each
            // description, so a game that left out the other player's equipment would show a
            // different number.
            wren.SetInventoryAt(
                0,
                things
                    .availableInventories.Select(id => things.GetInventory(id)!)
                    .First(thing => thing.type == wren.GetSlotTypeAt(0) && thing.bonuses.mightBonus > 0)
            );
            before.KnowThePlayer();
        }
        using GameStage game = new(profile, toCity: true);
        game.RunUntil(() => game.Services.Get<IMultiplayerMode>() is not null && !game.Runner.isLoading);
        // The gifts differ, 40 and 24, so the two players also get different seats at the table
        // that they share.
        game.Services.Require<LocalGameServer>()
            .Add(
                new TableCalls(Path.Combine(folder, "table"), game.Services.Require<IHeroesRepository>(), seat: gifts + 1000 * Stage.seed)
            );
        game.Services.Require<CityBuilderView>().StartMultiplayerBattle();
        RunAtOnesPace(game, () => SceneManager.Context?.control is not null);
        Assert.Equal("Survival_01", SceneManager.Match!.ground.mapName);

        // The first turn has begun before anyone can subscribe, so it is noted by hand; the later
        // ones are noted whenever control passes to either side.
        List<string> turns = [Describe(SceneManager.Match!)];
        SceneManager.Context!.OnActiveControlChanged += _ => turns.Add(Describe(SceneManager.Match!));
        // Seeded with the gifts, so each player repeats his own steps from run to run, while the
        // two don't walk alike.
        Random steps = new(gifts);
        while (turns.Count < Turns)
        {
            // Waits for this player's turn to act, but also stops once enough turns are noted, as
            // the last of them may belong to the other player.
            RunAtOnesPace(game, () =>
                turns.Count >= Turns || SceneManager.Context!.control is ControlPlayer { state: ControlPlayer.State.WAIT }
            );
            Unit unit = SceneManager.Context!.activeUnit!;
            // Only free cells right beside the unit. When there are none, or the unit can't move
            // any more, the turn is ended instead, so the battle keeps going.
            GroundCell[] ways =
            [
                .. SceneManager.Match!.ground.cells.Where(cell => cell.IsUnitPassable() && cell.GetDistance(unit.cell!) == 1),
            ];
            if (unit.canMove && ways.Length > 0)
                SceneManager.Context.control!.OnCellClick(SceneManager.Running.groundView.GetCellView(ways[steps.Next(ways.Length)])!);
            else
                SceneManager.UiGameHud!.OnTurnEndButton(null!);
            game.Run(.1f);
        }
        // The last stretch may note more turns than are wanted, and not equally many in both
        // games, so both lists are cut to the same length.
        return [.. turns.Take(Turns)];
    }

    /// <summary>Runs the game slowly enough for the other one, which runs in its own process, to keep up.</summary>
    private static void RunAtOnesPace(GameStage game, Func<bool> isTrue) =>
        game.RunUntil(
            () =>
            {
                // Since the event is never set, this is a pause of five milliseconds at each
                // check.
                realTime.Wait(5);
                return isTrue();
            },
            2000
        );

    /// <summary>Describes the battle by seats, since each player sees his own heroes as the first team.</summary>
    private static string Describe(Match match)
    {
        // Seat 1 comes first in both games: player 1 finds his heroes in team1, and the other
        // finds those same heroes in team2.
        Team[] teams = BattleInjection.current!.playerTeamNo == 1 ? [match.team1, match.team2] : [match.team2, match.team1];
        IEnumerable<string> units = teams
            .SelectMany(static team => team.units)
            .Select(static unit =>
                $"{unit.name.Replace(":MULT", "", StringComparison.Ordinal)} {unit.pos} {unit.hp}/{unit.maxhp} {unit.might} {unit.move} {unit.fire} {unit.air} {unit.earth} {unit.water}"
            );
        IEnumerable<string> tokens = match.ground.cells.Select(static cell => $"{cell.token?.tokenId}");
        // The place in the random sequence and the number there are compared too, so two games
        // that have drawn unequally often differ even while the board still looks the same.
        RandomState chance = match.randomGenerator.State;
        return $"{string.Join(", ", units)}: {string.Join(' ', tokens)} {chance.Next} {chance.Elements[chance.Next]}";
    }
}
