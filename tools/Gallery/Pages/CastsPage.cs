using System.Collections;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Engine.Routines;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.BattleScene;

namespace Viruzurive.Gallery.Pages;

/// <summary>Spells of one kind after the other, on a field where all stand near enough.</summary>
public abstract class CastsPage : BattlePage
{
    public override float seconds => 1.2f;

    /// <summary>Who casts which of its spells, and at whom; none for those that need no aim.</summary>
    protected abstract (string Caster, string Spell, string? Target)[] casts { get; }

    protected override LevelConfig level => new()
    {
        levelName = "meadow_ford",
        player = [.. casts.Select(cast => cast.Caster).Distinct().Take(3)],
        enemy = ["VILLAGE_GUARD", "SKELETON", "ORC_GRUNT"],
    };

    protected override bool starts => false;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        for (int i = 0; i < scene.match.team1.units.Count; i++) Place(scene, scene.match.team1.units[i], new(6, 7 - i));
        for (int i = 0; i < scene.match.team2.units.Count; i++) Place(scene, scene.match.team2.units[i], new(7, 7 - i));
        scene.gameCamera.zoomValue = 6;
        scene.gameCamera.LookAtInstant(scene.groundView.GetCellView(new IntVector2(6, 6))!.particleCenter.position);
        scene.StartRoutine(Cast(scene));
    }

    private IEnumerator Cast(SceneManager scene)
    {
        while (true)
            foreach ((string caster, string id, string? target) in casts)
            {
                Unit unit = Find(scene, caster);
                Spell spell = unit.spells.First(spell => spell.id == id);
                unit.ResetUsedSpells();
                (unit.fire, unit.air, unit.earth, unit.water) = (9, 9, 9, 9);
                scene.uiStats.SynchAll();
                yield return scene.steps.Cast(unit, spell, target is null ? null : Find(scene, target).cell);
                yield return Wait.Seconds(.5f);
            }
    }

    private static Unit Find(SceneManager scene, string name) => scene.match.units.First(unit => unit.name == name);

    private static void Place(SceneManager scene, Unit unit, IntVector2 pos)
    {
        unit.SetPos(pos);
        scene.groundView.GetUnitById(unit)!.SetPos(pos);
    }
}

public sealed class BlowsPage : CastsPage
{
    public override string name => "casts-blows";
    protected override (string, string, string?)[] casts =>
        [("WREN", "WREN_TWIN_CUT", "VILLAGE_GUARD"), ("ALDOUS", "ALDOUS_MACE", "SKELETON"), ("GRUSHA", "GRUSHA_SORRY", "ORC_GRUNT"), ("VILLAGE_GUARD", "GUARD_SPEAR", "WREN")];
}

public sealed class BulletsPage : CastsPage
{
    public override string name => "casts-bullets";
    protected override (string, string, string?)[] casts =>
        [("WREN", "WREN_LATE_LETTER", "VILLAGE_GUARD"), ("ALDOUS", "ALDOUS_CHAIN", "SKELETON"), ("IRIAM", "IRIAM_RED_INK", "ORC_GRUNT"), ("IRIAM", "IRIAM_PRESCRIPTION", "WREN")];
}
