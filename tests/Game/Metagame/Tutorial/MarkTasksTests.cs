/*
 * Gives the same name to the cells of several tokens, one after the other, in a running battle. In
 * the end a single cell may bear it, that of the last token.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.Metagame.Tutorial.InBattle;
using Viruzurive.Tests.Game.BattleScene;

namespace Viruzurive.Tests.Game.Metagame.Tutorial;

public sealed class MarkTasksTests
{
    [Fact]
    public void A_lesson_finds_the_cell_that_it_has_named_itself_and_none_that_an_earlier_one_called_so()
    {
        using BattleStage battle = new(new() { levelName = "meadow_ford", player = ["WREN"], enemy = ["POACHER"] });
        SceneManager scene = battle.Scene;
        GroundCell[] cells = scene.match.ground.cells;
        // Cells without a token count as one more id, null, so more than three ids mean at least
        // three tokens.
        battle.RunUntil(() => cells.DistinctBy(cell => cell.token?.tokenId).Count() > 3);
        GameServicesProvider services = new();
        services.Register(scene.status, GameData.Battle);
        string[] tokens = [.. cells.Select(cell => cell.token?.tokenId).OfType<string>().Distinct()];

        // The task's text is the token's id and the new name, parted by a colon.
        foreach (string token in tokens) new MarkTokenCellWithNameTask(services, token + ":lesson cell").HandleUserActions();
        GroundCell named = Assert.Single(cells, cell => scene.groundView.GetCellView(cell)?.tokenRoot.name == "lesson cell");
        Assert.Equal(tokens[^1], named.token!.tokenId);
    }
}
