/*
 * Leaves the active hero one step and a refill modifier of 100, then clicks a cell beside him
 * through the scene's control, as a player would.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>A hero takes his last step, onto a token, and luck gives him all of them back: he may walk on.</summary>
public sealed class BattleSecondWindPage : BattleHudPage
{
    public override string name => "battle-second-wind";
    public override float seconds => 0;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        Unit unit = scene.context.activeUnit!;
        (unit.move, unit.lastRefillModifier) = (1, 100);
        scene.uiStats.SynchAll();
        // The distances must add up to 1, so a diagonal cell, with 2, is refused. Comparing with
        // false demands a token, since a cell without one gives null, and excludes tokens that
        // grant steps themselves.
        GroundCell beside = scene.match.ground.cells.First(cell =>
            cell.IsUnitPassable()
            && Math.Abs(cell.pos.x - unit.pos.x) + Math.Abs(cell.pos.y - unit.pos.y) == 1
            && cell.token?.tokenProperties.resources.Any(static gain => gain.type == TokenTypeEnum.movePoints) == false
        );
        scene.context.control!.OnCellClick(scene.groundView.GetCellView(beside.pos)!);
    }
}
