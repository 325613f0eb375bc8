/*
 * Build has to run first: it makes the ground view, the idle manager, the camera and a view for
 * each cell. CreateUnitViews then adds a view for each unit that lacks one, under the ground view.
 * Cells and units hang from the ground view's object, which Release destroys, while the idle
 * manager and the camera sit on the host's own object.
 */
using System.Collections;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Engine.Objects;
using Viruzurive.Game.BattleScene.Cameras;
using Viruzurive.Game.BattleView.Grounds;
using Viruzurive.Game.BattleView.Units;
using Viruzurive.Game.Metagame.BattleSetup;

namespace Viruzurive.Game.BattleScene;

/// <summary>Builds and keeps what is seen of a battle's field.</summary>
public sealed class SceneViews(SceneManager host) : ObjectUnderProfiler
{
    /// <summary>
    /// Null until Build has been run, as are the two below.
    /// </summary>
    public GroundView groundView { get; private set; } = null!;
    public IdleManager idleManager { get; private set; } = null!;
    public GameCamera gameCamera { get; private set; } = null!;

    /// <summary>
    /// An iterator: nothing is built until a routine steps through it, so calling it alone has no
    /// effect.
    /// </summary>
    public IEnumerator Build(Match match, GameFlowBattleLoaderHelper loader)
    {
        groundView = new SceneObject("GroundView", host.transform).Add<GroundView>();
        idleManager = host.sceneObject.Add<IdleManager>();
        gameCamera = host.sceneObject.Add(new GameCamera { sceneCamera = host.cameras.main, effectCamera = host.cameras.effects });
        // Needs the ground view made above, since Show hangs each cell's object from it.
        groundView.cellViews = [.. match.ground.cells.Select(Show)];
        loader.DoStep();
        yield break;
    }

    public IEnumerator CreateUnitViews(GameFlowBattleLoaderHelper loader)
    {
        // Counts all units, with or without a view, which is why the loop takes its step before it
        // checks for one.
        loader.SetSteps(host.match.units.Count());
        foreach (Unit unit in host.match.units)
        {
            loader.DoStep();
            if (groundView.GetUnitById(unit) is null) yield return LoadUnitView(unit);
        }
    }

    public IEnumerator LoadUnitView(Unit unit)
    {
        // Entered under the unit's id, in place of any earlier entry; CreateUnitViews does the
        // check for an existing view.
        groundView.units[unit.id] = new SceneObject(unit.name, groundView.transform).Add(new UnitView { unit = unit });
        yield break;
    }

    public void ActivateUnitViews()
    {
    }

    public void CreateTokenViews()
    {
    }

    public void RestoreGraves()
    {
    }

    public void Release() => groundView.sceneObject.Destroy(.5f);

    private GroundCellView Show(GroundCell cell)
    {
        SceneObject made = new($"{cell.pos.x} : {cell.pos.y}", groundView.transform);
        made.transform.position = GroundView.CellToWorldCenter(cell.pos, cell.heightModifier);
        return made.Add(new GroundCellView { cell = cell });
    }
}
