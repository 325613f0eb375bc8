using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleScene;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Tests.BattleScene;

namespace Viruzurive.Tests.Metagame.Lessons;

public sealed class BattleTipsTests
{
    [Fact]
    public void A_lesson_finds_the_cell_that_it_has_named_itself_and_none_that_an_earlier_one_called_so()
    {
        using BattleStage battle = new(new() { levelName = "meadow_ford", player = ["WREN"], enemy = ["POACHER"] });
        SceneManager scene = battle.Scene;
        GroundCell[] cells = scene.match.ground.cells;
        battle.RunUntil(() => cells.DistinctBy(cell => cell.token?.tokenId).Count() > 3);
        GameServicesProvider services = new();
        services.Register(scene.status, GameData.Battle);
        string[] tokens = [.. cells.Select(cell => cell.token?.tokenId).OfType<string>().Distinct()];

        foreach (string token in tokens) new MarkTokenCellWithNameTask(services, token + ":lesson cell").HandleUserActions();
        GroundCell named = Assert.Single(cells, cell => scene.groundView.GetCellView(cell)?.tokenRoot.name == "lesson cell");
        Assert.Equal(tokens[^1], named.token!.tokenId);
    }

    [Fact]
    public void What_only_the_doer_can_use_is_told_in_the_players_own_turn()
    {
        using BattleStage battle = new(new() { levelName = "meadow_ford", player = ["WREN"], enemy = ["POACHER"] }, starts: false);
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
        scene.status.OnMovepointsRefill!();
        Assert.Equal(1, told);
    }
}
