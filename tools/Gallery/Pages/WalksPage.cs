/*
 * Sends the fighters of a battle round a small square, one after the other and without end. Build
 * puts them on their cells, aims the camera and starts Walk as a routine, which yields on each
 * walk before it turns to the next fighter.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>One fighter of each gait goes round the same way, one after the other.</summary>
public sealed class WalksPage : BattlePage
{
    /// <summary>
    /// Matched to the units by index, so a larger team in level needs more places here. They lie
    /// two cells apart, which keeps the squares from overlapping.
    /// </summary>
    private static readonly IntVector2[] places = [new(6, 5), new(6, 7), new(8, 7), new(8, 5)];
    /// <summary>
    /// Steps are counted from the fighter's own cell: from (6, 5) the way leads over (7, 5), (7, 6)
    /// and (6, 6) back to (6, 5). Ending on the zero step lets each round begin where the last one
    /// began.
    /// </summary>
    private static readonly IntVector2[] way = [default, new(1, 0), new(1, 1), new(0, 1), default];

    public override string name => "battle-walks";
    public override float seconds => .3f;

    protected override LevelConfig level =>
        new()
        {
            levelName = "meadow_ford",
            player = ["WREN", "BORRAK"],
            enemy = ["MOREL", "ALDOUS"],
        };
    protected override bool starts => false;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        Unit[] walkers = [.. scene.match.units];
        for (int i = 0; i < walkers.Length; i++)
        {
            // The rules and the picture each hold a position. If only one were set, the figure
            // would stand elsewhere than the match believes.
            walkers[i].SetPos(places[i]);
            scene.groundView.GetUnitById(walkers[i])!.SetPos(places[i]);
        }
        scene.gameCamera.zoomValue = 6;
        scene.gameCamera.LookAtInstant(scene.groundView.GetCellView(places[1] + new IntVector2(1, 0))!.particleCenter.position);
        scene.StartRoutine(Walk(scene, walkers));
    }

    private static IEnumerator Walk(SceneManager scene, Unit[] walkers)
    {
        while (true)
            foreach (Unit walker in walkers)
            {
                scene.context.activeUnit = walker;
                walker.move = way.Length;
                IntVector2 start = walker.pos;
                yield return scene.steps.Walk(walker, [.. way.Select(step => start + step)]);
            }
    }
}
