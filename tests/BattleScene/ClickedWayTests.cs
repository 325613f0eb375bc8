using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleScene.Controls.Player;
using Viruzurive.Tests.Battle;

namespace Viruzurive.Tests.BattleScene;

public sealed class ClickedWayTests
{
    private static readonly LandscapeObject thorns = new()
    {
        id = "THORNS",
        isPassable = true,
        penalty = 3,
    };

    /// <param name="field">The hero has three steps, and "!" hurts.</param>
    /// <param name="way">The places of the way in their order, with the one that is clicked last.</param>
    [Theory]
    [InlineData("....\nA...", 2, 1, "0,1 1,1 2,1")] // hearts lie above
    [InlineData("....\nA!..", 2, 0, "")]
    [InlineData("....\nA!..", 2, 1, "0,1 1,1 2,1")]
    [InlineData("A!..", 1, 0, "1,0")] // who clicks on it means it
    [InlineData("A...b", 3, 0, "1,0 2,0 3,0")]
    [InlineData("A....", 4, 0, "")]
    [InlineData("A. .", 3, 0, "")]
    public void A_click_means_the_best_of_the_shortest_ways_that_do_not_hurt(string field, int x, int y, string way)
    {
        using SmallBattle battle = new(field, new() { ['!'] = thorns });
        foreach (GroundCell cell in battle.match.ground.cells)
            if (cell.CanContainToken && cell.unit is null)
                battle.LayToken(cell, cell.pos.y > 0 ? TokenTypeEnum.healthPoints : TokenTypeEnum.firePoints);

        Assert.Equal(way, string.Join(' ', ClickedWay.Find(battle['A'], battle[x, y]).Select(cell => $"{cell.pos.x},{cell.pos.y}")));
    }
}
