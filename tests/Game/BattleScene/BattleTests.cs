/*
 * Lets the computer play both sides of a battle until it is over.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Game.BattleScene;

namespace Viruzurive.Tests.Game.BattleScene;

public sealed class BattleTests
{
    [Fact]
    public void Bots_on_both_sides_fight_to_the_end()
    {
        using BattleStage battle = new(new() { levelName = "meadow_ford", player = ["WREN:PVP", "ALDOUS:PVP", "IRIAM:PVP"], enemy = ["VILLAGE_GUARD", "POACHER", "BONE_REAPER"] }, new BotsOnly());

        // Also true when there is no context any more, so a battle that has already been left
        // counts as ended.
        battle.RunUntil(() => SceneManager.Context is not { winner: null }, mostSeconds: 3000);
    }
}
