/*
 * Sets up a chain throw along four cells in a row: the caster on the first, the target on the
 * fourth, an obstacle on the third. The spell is started through ControlPlayer, so the base must
 * have reached the player's turn.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>Aldous throws his chain at somebody who can't be dragged, since something stands in the way.</summary>
public sealed class BattleHeldPage : BattleHudPage
{
    public override string name => "battle-held";
    public override float seconds => 1.9f;

    protected override LevelConfig level => base.level with { player = ["ALDOUS", "ALDOUS", "ALDOUS"] };

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        Unit caster = scene.context.activeUnit!,
            target = scene.match.team2.units[0];
        IntVector2 way = new(1, 0);
        // Comparing with true also turns down rows in which GetCell returns null. From (2, 5), the
        // cells up to (5, 5) must be free.
        GroundCell place = scene.match.ground.cells.First(cell =>
            Enumerable.Range(0, 4).All(step => scene.match.ground.GetCell(cell.pos + way * step)?.IsUnitPassable() == true)
        );
        Put(caster, place.pos);
        Put(target, place.pos + way * 3);
        // Blocked after the search, which asks for four passable cells.
        scene.match.ground.GetCell(place.pos + way * 2)!.blockerPassable = GroundCell.Blocker.BLOCKED;
        caster.fire = caster.air = caster.earth = caster.water = 9;
        scene.uiStats.SynchAll();
        Spell chain = caster.GetSpellById("ALDOUS_CHAIN")!;
        ((ControlPlayer)scene.context.control!).StartSpell(caster, chain, target.cell);

        // Moves the unit in the rules and in the picture together, since neither call is relied on
        // to do both.
        void Put(Unit unit, IntVector2 pos)
        {
            unit.SetPos(pos);
            scene.groundView.GetUnitById(unit)!.SetPosVisual(pos);
        }
    }
}
