using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleScene;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Tests.BattleScene;

namespace Viruzurive.Tests.Metagame.Lessons;

public sealed class BattleTipsTests
{
    [Fact]
    public void A_lesson_finds_the_nearest_cell_that_it_has_named_itself_and_none_that_an_earlier_one_called_so()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER"],
            }
        );
        SceneManager scene = battle.Scene;
        GroundCell[] cells = scene.match.ground.cells;
        battle.RunUntil(() => cells.DistinctBy(cell => cell.token?.tokenId).Count() > 3);
        GameServicesProvider services = new();
        services.Register(scene.status, GameData.Battle);
        string[] tokens = [.. cells.Select(cell => cell.token?.tokenId).OfType<string>().Distinct()];

        foreach (string token in tokens)
            new MarkTokenCellWithNameTask(services, token + ":lesson cell").HandleUserActions();
        GroundCell named = Assert.Single(cells, cell => scene.groundView.GetCellView(cell)?.tokenRoot.name == "lesson cell");
        Assert.Equal(tokens[^1], named.token!.tokenId);
        Assert.Equal(cells.Where(cell => cell.token?.tokenId == tokens[^1]).Min(WayTo), WayTo(named));

        int WayTo(GroundCell cell) => (cell.pos - scene.context.activeUnit!.pos).SqrMagnitude;
    }

    [Fact]
    public void What_only_the_doer_can_use_is_told_in_the_players_own_turn()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER"],
            },
            starts: false
        );
        SceneManager scene = battle.Scene;
        GameServicesProvider services = new();
        services.Register(scene.status, GameData.Battle);
        services.Register(battle.Preferences, GameData.Permanent);
        BattleMovepointsRefillEvent refill = new(services);
        int told = 0;
        refill.OnRaised += () => told++;

        scene.context.SetActiveUnit(scene.match.team2.units[0]);
        scene.status.OnMovepointsRefill!();
        Assert.Equal(0, told);
        scene.context.SetActiveUnit(scene.match.team1.units[0]);
        scene.context.winner = scene.match.team1; // it would lie over the victory
        scene.status.OnMovepointsRefill!();
        Assert.Equal(0, told);
        scene.context.winner = null;
        scene.status.OnMovepointsRefill!();
        Assert.Equal(1, told);
    }

    [Theory]
    [InlineData("damage")]
    [InlineData("special")]
    [InlineData("tactical")]
    public void A_tip_that_had_to_wait_comes_in_the_next_round(string kind)
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER"],
            },
            starts: false
        );
        SceneManager scene = battle.Scene;
        battle.Preferences.SetInt(ITutorialStorage.FirstBattleKey, 1);
        GameServicesProvider services = new();
        services.Register(scene.status, GameData.Battle);
        services.Register(battle.Preferences, GameData.Permanent);
        NewsOfTheRound news = new();
        services.Register(news, GameData.Battle);
        scene.match.ground.cells[0].landscapeObject = new()
        {
            penalty = 1,
            moveChange = 1,
            isTacticalCell = true,
            action = TacticalCellAction.decrease,
        };
        BattleBaseEvent tip = kind switch
        {
            "damage" => new BattleDamageCellFoundEvent(services),
            "special" => new BattleSpecualCellFoundEvent(services, "MOVE_INCREASE"),
            _ => new BattleTacticalCellEvent(services, "decrease:hitpoints"),
        };
        int told = 0;
        tip.OnRaised += () => told++;
        scene.context.SetActiveUnit(scene.match.team1.units[0]);

        news.Take(scene.match.team1.round);
        scene.status.LevelStarted("meadow_ford");
        scene.status.NextTurnSequenceEnd();
        Assert.Equal(0, told);
        scene.match.team1.round++;
        scene.status.NextTurnSequenceEnd();
        scene.match.team1.round++;
        scene.status.NextTurnSequenceEnd();
        Assert.Equal(1, told);
    }
}
