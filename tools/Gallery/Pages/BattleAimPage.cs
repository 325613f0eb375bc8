/*
 * Brings a battle to the moment when a spell waits for its target. It fills the active unit's
 * elements, puts two enemies beside him and clicks his first spell; the stats are synched before
 * the click, so that the interface knows he can pay.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>The player has chosen a spell, which waits for its target. He is told so above the field.</summary>
public sealed class BattleAimPage : BattleHudPage
{
    public override string name => "battle-aim";

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        Unit unit = scene.context.activeUnit!;
        unit.fire = unit.air = unit.earth = unit.water = 9;
        foreach (Unit enemy in scene.match.team2.units.Take(2))
        {
            // Searched again for the second enemy, after the first has moved, so that the choice
            // takes his new place into account.
            GroundCell near = scene.match.ground.cells.First(cell => cell.IsUnitPassable() && (cell.pos - unit.pos).IsoLength() == 1);
            GameService.GameControl.MovePlayerLogic(near, enemy, pickupToken: true);
            scene.groundView.GetUnitById(enemy)!.SetPos(near.pos);
        }
        scene.uiStats.SynchAll();
        stage.Run(1);
        stage.Click(scene.uiGameHud.playerTeam.GetSpellView(unit.spells[0])!.rootObject.rectangle.worldMiddle);
    }
}
