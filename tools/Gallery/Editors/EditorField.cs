using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Frames;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Skirmish;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Gallery.Editors;

/// <summary>
/// A battlefield with two copies of a fighter face to face, one seen from the front and one from behind. Nobody has the turn.
/// </summary>
public sealed class EditorField(World world, ContentFolder content)
{
    private const float Zoom = 4.6f;

    private static readonly IntVector2 place = new(7, 7);
    private static readonly IntVector2[] ranges = [new(1, 0), new(2, 0), new(1, 1), new(0, -2), new(3, 0), new(2, 2)];

    public SceneManager scene => SceneManager.Running;
    public Unit caster => scene.match.team1.units[0];
    public Unit target => scene.match.team2.units[0];

    /// <summary>Loads the battle's content. It stays loaded when another hero is chosen, with all changes that were made to it.</summary>
    public void Begin() => GameService.EditorMode(BattleContent.Load(content), BattleNumbers.Read(content));

    public static void End()
    {
        SceneManager.Get?.Release();
        GameService.isEditorMode = false;
        GameService.Get?.Release();
    }

    public IEnumerator Show(string hero)
    {
        SceneManager.Get?.Release();
        world.scenes.Load(SceneManager.SceneName);
        yield return new UiGameHudSandbox(new DefaultBattleInjection()).Load(
            new()
            {
                levelName = "meadow_ford",
                player = [hero],
                enemy = [hero],
            },
            starts: false
        );
        scene.uiGameHud.MakeVisible(false);
        Put(caster, place);
        Put(target, place + ranges[1]);
        Turn(caster, ranges[0]);
        Turn(target, -ranges[0]);
        scene.gameCamera.zoomValue = Zoom;
        scene.gameCamera.LookAtInstant(scene.groundView.GetCellView(place + ranges[0])!.particleCenter.position);
    }

    public UnitView ViewOf(Unit unit) =>
        scene.groundView.GetUnitById(unit) ?? throw new InvalidOperationException($"{unit.name} isn't seen.");

    /// <summary>
    /// Casts a spell with all its effects, as in a battle. The target moves into range, and everybody's health is restored before each
    /// cast.
    /// </summary>
    public IEnumerator Cast(Unit by, string spellId)
    {
        Spell spell = by.spells.First(spell => spell.id == spellId);
        by.ResetUsedSpells();
        foreach (Unit unit in scene.match.units)
        {
            (unit.maxhp, unit.hp) = (999, 700);
            (unit.fire, unit.air, unit.earth, unit.water) = (9, 9, 9, 9);
            scene.uiStats.Get(unit).SynchSilent(unit);
        }
        return scene.steps.Cast(by, spell, FindTarget(by, spell));
    }

    /// <summary>Moves the target by so many cells, if the cell there is free.</summary>
    public void MoveTarget(IntVector2 by)
    {
        if (scene.match.ground.GetCell(target.pos + by)?.IsEmpty() != true)
            return;
        Put(target, target.pos + by);
        Turn(target, (caster.pos - target.pos).Truncated);
        Turn(caster, (target.pos - caster.pos).Truncated);
    }

    private GroundCell? FindTarget(Unit by, Spell spell)
    {
        Unit other = by == caster ? target : caster;
        if (!spell.inputRule.isNone && spell.GetTargets(by).Contains(other.cell!))
            return other.cell;
        foreach (IntVector2 range in ranges)
        {
            Put(other, by == caster ? by.pos + range : by.pos - range);
            IReadOnlyList<GroundCell> targets = spell.GetTargets(by);
            if (spell.inputRule.isNone && targets.Count > 0)
                return null;
            if (targets.Contains(other.cell!))
                return other.cell;
            if (targets.Count > 0)
                return targets[0];
        }
        return null;
    }

    private void Turn(Unit unit, IntVector2 direction)
    {
        unit.SetDir(direction);
        ViewOf(unit).SetDir(direction);
    }

    private void Put(Unit unit, IntVector2 cell)
    {
        unit.SetPos(cell);
        ViewOf(unit).SetPos(cell);
    }
}
