/*
 * Moves the player's team to one corner of the field, declares it the winner and ends the turn.
 * The battle isn't started, so nobody walks away in the meantime.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>Winners who stand at the nearest corner of their field, with its edge below them.</summary>
public sealed class BattleCornerPage : BattlePage
{
    public override string name => "battle-corner";
    public override float seconds => 1;
    protected override string map => "ash_crown";
    protected override bool starts => false;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        // Sorted by y - x, lowest first: (5, 1) gives -4 and comes before (2, 2) with 0. There
        // must be at least as many such cells as heroes.
        GroundCell[] nearest =
        [
            .. scene
                .match.ground.cells.Where(static cell => cell.IsPassable(true) && cell.landscapeObject is null)
                .OrderBy(static cell => cell.pos.y - cell.pos.x),
        ];
        for (int i = 0; i < scene.match.team1.units.Count; i++)
        {
            Unit unit = scene.match.team1.units[i];
            unit.SetPos(nearest[i].pos);
            scene.groundView.GetUnitById(unit)!.SetPos(nearest[i].pos);
        }
        stage.Run(1);
        // Set before the turn ends, so that the end of the turn finds a winner.
        scene.context.winner = scene.match.team1;
        scene.uiGameHud.TurnEndInstant();
    }
}
