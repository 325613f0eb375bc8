/*
 * Casts spells through the scene's steps and compares the units of the rules with what the HUD and
 * the field show. Begin sets up two teams of three and brings rules and display into line; a test
 * then starts a cast as a routine and runs the stage until it has ended. Some tests use
 * AssertShown to compare the final state, others record the times at which shown values change.
 * Input has to be enabled again once a cast is over.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleView.Stats;
using Viruzurive.BattleView.Units;

namespace Viruzurive.Tests.BattleScene.Casts;

/// <summary>Tests how casts are shown. All fighters stand beside each other and have all elements, and nobody has the turn.</summary>
public sealed class CastViewTests
{
    /// <summary>
    /// AssertShown compares these stats, so a difference in one that is missing here goes
    /// unnoticed.
    /// </summary>
    private static readonly int[] shownStats = [Stat.Hp, Stat.MaxHp, Stat.Move, Stat.Fire, Stat.Air, Stat.Earth, Stat.Water];

    [Theory]
    [InlineData("WREN MOSSBACK MOREL", "FARMHAND VILLAGE_GUARD BANDIT")]
    [InlineData("BORRAK ZAFIRA ANKHAR", "POACHER TRACKER WOLF_SHAMAN")]
    [InlineData("RINGER VELL CORVIN", "SKELETON BONE_REAPER ORC_GRUNT")]
    [InlineData("ALDOUS SIGRUN GRUSHA", "ORC_HORNBLOWER ORC_BREAKER RAIDER")]
    [InlineData("IRIAM ORLEN FATHOM", "TEMPLAR EXECUTIONER WARLORD")]
    public void After_any_spell_the_player_sees_what_the_rules_have_decided(string player, string enemy)
    {
        using BattleStage battle = Begin(player, enemy);
        SceneManager scene = battle.Scene;
        // The casters are taken from a copy, so a cast that changes the list of units cannot break
        // the loop. Wounds and deaths carry over from one spell to the next, and later spells
        // therefore meet a battle already under way.
        foreach (Unit caster in scene.match.units.ToList())
        foreach (Spell spell in caster.spells)
        {
            // Repeated before each spell, since the previous one may have used up elements or been
            // marked as used. Hit points are not restored, hence the check for dead casters that
            // follows.
            Refresh(scene, caster);
            if (!caster.alive || spell.GetTargets(caster) is not { Count: > 0 } targets)
                continue;

            // A spell whose input rule is none gets no cell; the others get the first of their
            // targets.
            Cast(battle, caster, spell, spell.inputRule.isNone ? null : targets[0]);

            Assert.True(scene.uiGameHud.InputEnabled, spell.id);
            foreach (Unit unit in scene.match.units)
                AssertShown(scene, unit, spell.id);
        }
    }

    [Fact]
    public void Operations_come_one_after_the_other_and_each_reaches_all_at_once()
    {
        using BattleStage battle = Begin("CORVIN WREN ALDOUS");
        SceneManager scene = battle.Scene;
        Unit caster = Find(scene, "CORVIN");
        IntVector2 corner = new(8, 7);
        List<double> hurt = [],
            slowed = [];
        // The enemies are moved to (8,7), (8,6) and (8,5), and the time of each change in their
        // shown hit points and moves is recorded.
        foreach (Unit enemy in scene.match.team2.units)
        {
            Place(scene, enemy, corner);
            corner -= new IntVector2(0, 1);
            UnitUiStats shown = scene.uiStats.Get(enemy);
            shown.stat[Stat.Hp].onValueChanged += _ => hurt.Add(scene.world.time.now);
            shown.stat[Stat.Move].onValueChanged += _ => slowed.Add(scene.world.time.now);
        }

        Spell jig = caster.spells.First(spell => spell.id == "CORVIN_JIG");
        // The cast needs a cell whose zone covers all three enemies, and First throws if there is
        // none.
        GroundCell place = jig.GetTargets(caster)
            .First(cell => scene.match.team2.units.TrueForAll(enemy => ((Zone)jig.inputRule).IsInsideZone(cell.pos, enemy.pos)));
        Routine cast = scene.StartRoutine(scene.steps.Cast(caster, jig, place));
        battle.Run(.3f, frame: .02f);
        Assert.False(scene.uiGameHud.InputEnabled);
        // Locked in the middle of the cast, the battle logic must hold it up: five seconds later
        // it has still not ended, and it may finish after the unlocking.
        scene.status.LockBattleLogic();
        battle.Run(5, frame: .02f);
        Assert.False(cast.ended);
        scene.status.UnlockBattleLogic();
        battle.RunUntil(() => cast.ended);

        // Each list must hold exactly three times, all equal to the first. A fourth change, or one
        // that comes a frame later, fails.
        Assert.Equal([hurt[0], hurt[0], hurt[0]], hurt);
        Assert.Equal([slowed[0], slowed[0], slowed[0]], slowed);
        Assert.InRange(slowed[0] - hurt[0], .5, 1);
    }

    [Fact]
    public void Embers_fall_one_by_one_and_strike_when_the_last_is_down()
    {
        using BattleStage battle = Begin("WREN ALDOUS IRIAM");
        SceneManager scene = battle.Scene;
        SpellBookUnit book = scene.match.team1.spellBook!;
        book.fire = 20;
        List<double> hurt = [];
        foreach (Unit enemy in scene.match.team2.units)
            scene.uiStats.Get(enemy).stat[Stat.Hp].onValueChanged += _ => hurt.Add(scene.world.time.now);

        Spell rain = book.spellBookSpells.Find(spell => spell.id == "BOOK_EMBER_RAIN")!;
        Routine cast = scene.StartRoutine(scene.steps.CastFromBook(null, rain, scene.match.team2.units[0].cell));
        // Steps of a hundredth of a second keep apart hits that fall at different moments. With
        // coarse frames they could get the same time by chance.
        while (!cast.ended)
            battle.Run(.01f, frame: .01f);

        Assert.Equal([hurt[0], hurt[0], hurt[0]], hurt);
    }

    [Fact]
    public void A_critical_strike_is_a_great_moment_and_leaves_the_battle_as_it_was()
    {
        using BattleStage battle = Begin("GRUSHA WREN ALDOUS");
        SceneManager scene = battle.Scene;
        Unit caster = Find(scene, "GRUSHA");
        caster.lastCritModifier = 100;
        // Taken before the cast, as the camera's size has to be back within .5 of it at the end.
        float seen = scene.gameCamera.sceneCamera.orthographicSize;
        Routine cast = scene.StartRoutine(scene.steps.Cast(caster, caster.spells.First(spell => spell.criticalStrike.Length > 0), null));
        // Waiting for the full white cover proves that the great moment was shown. Without it the
        // checks below would also pass for a plain cast.
        battle.RunUntil(() => scene.groundView.WhiteCover.alpha == 1);
        battle.RunUntil(() => cast.ended);

        Assert.False(scene.groundView.WhiteCover.sceneObject.active);
        Assert.Equal(seen, scene.gameCamera.sceneCamera.orthographicSize, .5f);
        Assert.True(scene.gameCamera.enableBoundings);
        Assert.True(scene.uiGameHud.InputEnabled);
        foreach (Unit unit in scene.match.units)
            AssertShown(scene, unit, "critical");
    }

    [Fact]
    public void A_cast_that_cannot_be_shown_costs_only_its_picture()
    {
        using BattleStage battle = Begin("WREN ALDOUS IRIAM");
        SceneManager scene = battle.Scene;
        Unit caster = Find(scene, "WREN"),
            target = Find(scene, "VILLAGE_GUARD");
        Routine cast = scene.StartRoutine(scene.steps.Cast(caster, caster.spells.First(spell => spell.id == "WREN_TWIN_CUT"), target.cell));
        battle.Run(.1f, frame: .02f);

        // The caster's view is destroyed while the cast is running. The cast must still end, free
        // the input and bring the target's shown hit points to those of the rules.
        scene.groundView.GetUnitById(caster)!.sceneObject.Destroy();
        battle.RunUntil(() => cast.ended);

        Assert.True(scene.uiGameHud.InputEnabled);
        Assert.Equal(target.hp, scene.uiStats.Get(target).hp);
    }

    /// <summary>
    /// Both strings need at least three names divided by single spaces, because three units of each
    /// team are placed: the player's on (6,7), (6,6) and (6,5), the enemies opposite on (7,7),
    /// (7,6) and (7,5).
    /// </summary>
    private static BattleStage Begin(string player, string enemy = "VILLAGE_GUARD SKELETON ORC_GRUNT")
    {
        BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = [.. player.Split(' ')],
                enemy = [.. enemy.Split(' ')],
            },
            starts: false
        );
        SceneManager scene = battle.Scene;
        for (int i = 0; i < 3; i++)
        {
            Place(scene, scene.match.team1.units[i], new(6, 7 - i));
            Place(scene, scene.match.team2.units[i], new(7, 7 - i));
        }
        foreach (Unit unit in scene.match.units)
            Refresh(scene, unit);
        return battle;
    }

    /// <summary>
    /// Rules and view are moved together, because AssertShown later expects the view to stand where
    /// its cell is.
    /// </summary>
    private static void Place(SceneManager scene, Unit unit, IntVector2 pos)
    {
        unit.SetPos(pos);
        scene.groundView.GetUnitById(unit)!.SetPos(pos);
    }

    private static void Refresh(SceneManager scene, Unit unit)
    {
        unit.ResetUsedSpells();
        (unit.fire, unit.air, unit.earth, unit.water) = (9, 9, 9, 9);
        // Comes last, so that the display takes over the refilled elements and starts out equal to
        // the rules.
        scene.uiStats.Get(unit).Synch(unit);
    }

    private static void Cast(BattleStage battle, Unit caster, Spell spell, GroundCell? cell)
    {
        Routine cast = battle.Scene.StartRoutine(battle.Scene.steps.Cast(caster, spell, cell));
        // The end of the routine is not enough: the HUD may still have animated objects under way,
        // and the shown values are compared straight afterwards.
        battle.RunUntil(() => cast.ended && battle.Scene.uiGameHud.CountAnimatedOnjects() == 0);
    }

    private static Unit Find(SceneManager scene, string name) => scene.match.units.First(unit => unit.name == name);

    private static void AssertShown(SceneManager scene, Unit unit, string spell)
    {
        UnitUiStats shown = scene.uiStats.Get(unit);
        // The spell and the unit's name stand on both sides of the comparison just so that a
        // failure tells which cast and which unit it was.
        Assert.Equal((spell, unit.name, unit.buffs.Exists(static buff => buff.operation.deferred)), (spell, unit.name, shown.awaitsSpell));
        foreach (int stat in shownStats)
            Assert.Equal((spell, unit.name, stat, unit.stat[stat].value), (spell, unit.name, stat, shown.Get(stat)!.value));
        UnitView view = scene.groundView.GetUnitById(unit)!;
        Assert.Equal(UnitView.GetUnitPosition(view.GetCellView()!), view.transform.position);
    }
}
