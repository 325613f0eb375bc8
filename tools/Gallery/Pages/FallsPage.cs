/*
 * Sets up a battle through BattlePage, lines its fighters up near each other and runs an endless
 * routine on the scene. In each round the fighters fall at short intervals, lie for a while and
 * are then all brought back together. The base Build must run first, since the scene, its units
 * and their views are taken from it.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.BattleView.Units;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>All fighters fall, one after the other, and come back.</summary>
public sealed class FallsPage : BattlePage
{
    public override string name => "battle-falls";
    public override float seconds => .5f;

    protected override LevelConfig level =>
        new()
        {
            levelName = "meadow_ford",
            player = ["WREN", "ALDOUS", "MOREL"],
            enemy = ["SKELETON", "ORC_BREAKER", "VILLAGE_GUARD"],
        };
    protected override bool starts => false;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        UnitView[] fighters = [.. scene.match.units.Select(unit => scene.groundView.GetUnitById(unit)!)];
        for (int i = 0; i < fighters.Length; i++)
        {
            // Places three fighters in a row and leaves a free row between rows: fighter 4 stands
            // at (6 + 1, 5 + 2) = (7, 7). The unit and its view hold their positions separately,
            // so both are set.
            fighters[i].unit.SetPos(new(6 + i % 3, 5 + i / 3 * 2));
            fighters[i].SetPos(fighters[i].unit.pos);
        }
        scene.gameCamera.zoomValue = 6;
        scene.gameCamera.LookAtInstant(fighters[1].transform.position);
        scene.StartRoutine(Play(fighters));
    }

    private static IEnumerator Play(UnitView[] fighters)
    {
        while (true)
        {
            foreach (UnitView fighter in fighters)
            {
                fighter.ShowDeath(null);
                yield return Wait.Seconds(.3f);
            }
            yield return Wait.Seconds(2);
            foreach (UnitView fighter in fighters)
            {
                // The grave left by the fall is cleared before the fighter revives, and he is
                // hidden first so that the reveal starts from nothing.
                fighter.GetCellView()!.RemoveGrave(force: true);
                fighter.Revive();
                fighter.Hide();
                fighter.ShowRevealAnimation();
            }
            yield return Wait.Seconds(2);
        }
    }
}
