/*
 * Plays battles on the real scene and clicks as a player would, to check which cell or unit a
 * click chooses. Most tests wait with Await until the player may act, move units where they need
 * them, fill up the caster's resources and open the spell with OnUseSpell. They then click through
 * Tap or Drag and look at the choice that OnChoiceTaken reports, or at the control's state and the
 * marked targets. Time passes only when the stage is stepped, so Run and RunUntil stand between an
 * action and what it should bring about.
 */
using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Figures;

namespace Viruzurive.Tests.BattleScene;

/// <summary>An aimed spell takes the cell that was clicked, and no other.</summary>
public sealed class AimTests
{
    private static readonly LevelConfig level = new()
    {
        levelName = "meadow_ford",
        player = ["MOREL", "WREN"],
        enemy = ["POACHER"],
    };

    [Fact]
    public void Only_the_field_counts()
    {
        using BattleStage battle = new(level);
        SceneContext context = battle.Scene.context;
        List<Choice> cast = [];
        GroundCell[] targets = Aim(battle);
        // Listens after the spell has been aimed, so the list holds what the clicks below bring
        // about.
        battle.Scene.steps.OnChoiceTaken += cast.Add;

        Random chance = new(5);
        RectTransform free = battle.Scene.uiGameHud.visualRect;
        // Counts real clicks, not attempts: places under the HUD or on a cell are drawn again. The
        // seed is fixed, so a failure can be repeated.
        for (int clicks = 0; clicks < 400; )
        {
            Vector2 place = battle.Stage.world.view.size * new Vector2(chance.NextSingle(), chance.NextSingle());
            if (!free.Contains(place) || IsOnField(battle, place))
                continue;
            battle.Drag(place);
            clicks++;
        }
        Assert.Empty(cast);
        // The stray clicks must not call off the aiming either: the control still waits for a
        // cell.
        Assert.Equal(ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL, (context.control as ControlPlayer)?.state);

        // Targets at the rim of the map have at least one neighbouring position without a cell.
        // There a click just outside is most easily taken for a miss.
        GroundCell[] edge = [.. targets.Where(cell => cell.pos.GetNeighbours().Any(next => cell.ground.GetCell(next) is null))];
        Assert.NotEmpty(edge);
        foreach (GroundCell cell in edge.Where((_, i) => i % 4 == 0))
        {
            // The first cell uses the aim that outlived the stray clicks. Each cast ends the
            // aiming, so later cells need a new one.
            if (cast.Count > 0)
                Aim(battle);
            battle.Scene.gameCamera.LookAtInstant(GroundView.CellToWorldCenter(cell.pos, 0)); // it may lie behind the HUD
            battle.Run(.1f);
            // The click lands a little further out than the cell's middle, as a careless one does.
            Vector2 middle = battle.Place(cell.pos),
                outwards = Vector2.Normalize(middle - battle.Stage.world.view.size / 2);
            battle.Drag(middle + outwards * 8);
            battle.Run(.1f);
            Assert.Equal(cell.pos, Assert.IsType<Choice.CastFromBook>(cast[^1]).cell);
        }
    }

    /// <summary>The buttons that cast the spell would lie over the reaper, and a click on him would press one of them.</summary>
    [Fact]
    public void A_zone_holds_whom_one_clicks_on()
    {
        using BattleStage battle = new(level with { player = ["ORLEN"], enemy = ["POACHER", "BONE_REAPER"], startTeam = "player" });
        SceneContext context = battle.Scene.context;
        Await(battle);
        Unit unit = context.activeUnit!;
        Unit[] enemies = [.. battle.Scene.match.team2.units];
        // Pairs the enemies with fixed cells in order: the poacher goes to (2, 3), the reaper to
        // (5, 1).
        foreach ((Unit enemy, IntVector2 at) in enemies.Zip<Unit, IntVector2>([new(2, 3), new(5, 1)]))
        {
            // The rules and the view hold positions of their own, so both are set. Otherwise the
            // figure would be drawn away from the cell on which the rules see it.
            GameService.GameControl.MovePlayerLogic(battle.Scene.match.ground.GetCell(at)!, enemy, pickupToken: false);
            battle.Scene.groundView.GetUnitById(enemy)!.SetPos(at);
        }
        unit.air = unit.water = 20;
        context.OnUseSpell(unit, unit.GetSpellById("ORLEN_STARFALL")!);
        battle.Run(1);
        // The reaper is clicked first, and the poacher while the zone still lies where the first
        // click put it.
        foreach (Unit enemy in enemies.Reverse())
        {
            battle.Tap(enemy.pos);
            // Still aiming a zone means that the click moved it and didn't press a button that
            // casts.
            Assert.Equal(ControlPlayer.State.SPELL_ZONE, (context.control as ControlPlayer)?.state);
            // The zone has to cover the clicked enemy, but needn't have its middle on him.
            Assert.True(((Zone)context.activeSpell!.inputRule).IsInsideZone(context.activeTargetPos, enemy.pos));
            battle.Run(.5f);
        }
    }

    [Fact]
    public void A_spell_that_is_chosen_while_somebody_falls_comes_next()
    {
        using BattleStage battle = new(level with { player = ["WREN"], enemy = ["VILLAGE_GUARD", "POACHER"], startTeam = "player" });
        SceneManager scene = battle.Scene;
        Await(battle);
        battle.Run(2);
        Unit unit = scene.context.activeUnit!,
            guard = scene.match.team2.units[0];
        // Cells one step away from the caster. Zip gives one to each enemy, and would silently
        // leave an enemy where he is if there were too few.
        GroundCell[] beside = [.. scene.match.ground.cells.Where(cell => cell.IsUnitPassable() && (cell.pos - unit.pos).IsoLength() == 1)];
        foreach ((Unit enemy, GroundCell cell) in scene.match.team2.units.Zip(beside))
        {
            GameService.GameControl.MovePlayerLogic(cell, enemy, pickupToken: false);
            scene.groundView.GetUnitById(enemy)!.SetPos(cell.pos);
        }
        (guard.hp, guard.lastEvadeModifier, unit.move) = (1, -1000, 0);
        // Enough for two spells in a row, so the second one can't fail for want of resources.
        unit.fire = unit.air = unit.earth = unit.water = 20;
        ((ControlPlayer)scene.context.control!).StartSpell(unit, unit.spells[0], guard.cell);
        // The guard has 1 health left, so the first spell fells him. The click comes as soon as
        // his death is shown, while that spell may still be playing.
        battle.RunUntil(() => scene.groundView.GetUnitById(guard)!.deathIsShown);
        battle.Stage.Click(scene.uiGameHud.playerTeam.GetSpellView(unit.spells[1])!.rootObject.rectangle.worldMiddle);
        // Either outcome shows that the click was kept: the second spell is being aimed, or it has
        // already been cast.
        battle.RunUntil(() => (scene.context.control as ControlPlayer)?.aimed == unit.spells[1] || unit.IsSpellUsed(unit.spells[1]), 10);
    }

    [Theory]
    [InlineData("RINGER", "RINGER_TOLL")]
    [InlineData("WREN", "WREN_LATE_LETTER")]
    public void A_drawn_or_single_target_is_hit_without_a_question_even_if_nothing_hurts_it(string hero, string spell)
    {
        using BattleStage battle = new(level with { player = [hero], enemy = ["FATHOM"] });
        SceneContext context = battle.Scene.context;
        Await(battle);
        Unit caster = context.activeUnit!,
            diver = battle.Scene.match.team2.units[0];
        diver.stat[Stat.Hp].freeze = true; // he holds his breath
        // The caster is put right beside the diver, so that distance doesn't keep the spell from
        // him.
        GroundCell beside = diver.cell!.ground.cells.First(cell => cell.IsUnitPassable() && (cell.pos - diver.pos).IsoLength() == 1);
        GameService.GameControl.MovePlayerLogic(beside, caster, pickupToken: false);
        caster.fire = caster.air = caster.earth = 9;
        List<Choice> cast = [];
        battle.Scene.steps.OnChoiceTaken += cast.Add;
        context.OnUseSpell(caster, caster.GetSpellById(spell)!);
        // No frame runs after OnUseSpell, so the choice must be taken within that call. A spell
        // that asked for a target would leave the list empty, and the index would throw.
        Assert.Equal(spell, Assert.IsType<Choice.Cast>(cast[^1]).spell);
    }

    /// <summary>Two enemies stand close together, and the spell can hit both. A click on one of them doesn't spare the other.</summary>
    [Theory]
    [InlineData("VELL", "VELL_MIASMA", 1)]
    [InlineData("ORLEN", "ORLEN_STARFALL", 2)]
    public void A_click_on_an_enemy_spares_no_neighbour(string hero, string spell, int apart)
    {
        using BattleStage battle = new(level with { player = [hero], enemy = ["SQUIRE", "SQUIRE"] });
        SceneContext context = battle.Scene.context;
        Await(battle);
        Unit caster = context.activeUnit!;
        List<Unit> enemies = battle.Scene.match.team2.units;
        Ground ground = battle.Scene.match.ground;
        Spell cast = caster.GetSpellById(spell)!;
        Zone zone = (Zone)cast.inputRule;
        // Takes the first cell where the caster may lay the zone and where the zone's cells are
        // passable and free.
        GroundCell first = ground.cells.First(cell =>
            zone.IsPossibleZonePos(caster, cast, cell.pos)
            && zone.GetZoneCellsInPos(ground, cell.pos).TrueForAll(static cell => cell.IsPassable(true) && cell.unit is null)
        );
        Put(battle, enemies[0], first);
        // The second enemy stands the given number of cells further along x.
        Put(battle, enemies[1], ground.GetCell(first.pos + new IntVector2(apart, 0))!);
        caster.fire = caster.air = caster.earth = caster.water = 20;
        context.OnUseSpell(caster, cast);
        battle.Run(1);
        // Clicks both enemies twice in turn, so that each is also clicked when the zone has just
        // been laid for the other one.
        foreach (Unit enemy in (Unit[])[.. enemies, .. enemies])
        {
            battle.Tap(enemy.pos);
            // Two selectors in the scene mean that both enemies are marked as targets, whichever
            // of them was clicked.
            Assert.Equal(2, battle.Stage.world.scenes.FindAll<UnitTargetSelectorView>().Count());
        }
    }

    /// <summary>
    /// Two enemies stand side by side or one behind the other. A click on a head or a body hits the enemy to whom it belongs, even where
    /// the other one's scythe passes over it, or where the cell behind it is the other one's.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    [InlineData(1, -1)]
    public void A_click_hits_whom_it_points_at(int x, int y)
    {
        using BattleStage battle = new(level with { player = ["ORLEN"], enemy = ["BONE_REAPER", "SQUIRE"] });
        SceneManager scene = battle.Scene;
        SceneContext context = scene.context;
        Await(battle);
        Unit orlen = context.activeUnit!,
            reaper = scene.match.team2.units[0],
            squire = scene.match.team2.units[1];
        // The cell lies two to five steps from the caster, and its neighbour in the tested
        // direction must be free for the squire.
        GroundCell place = scene.match.ground.cells.First(cell =>
            cell.IsUnitPassable()
            && (cell.pos - orlen.pos).IsoLength() is > 1 and < 6
            && cell.ground.IsUnitPassable(cell.pos + new IntVector2(x, y))
        );
        Put(battle, reaper, place);
        Put(battle, squire, place.ground.GetCell(place.pos + new IntVector2(x, y))!);
        List<Choice> cast = [];
        scene.steps.OnChoiceTaken += cast.Add;
        foreach (Unit meant in (Unit[])[reaper, squire])
        foreach (Bone bone in (Bone[])[Bone.Head, Bone.Torso])
        {
            UnitView view = scene.groundView.GetUnitById(meant)!,
                other = scene.groundView.GetUnitById(meant == reaper ? squire : reaper)!;
            Vector2 point = view.animator.shown.GetPoint(bone, new(0, 12)); // above the joint
            // If the other one stands in front and his body covers the point, the click rightly
            // belongs to him, so this case is left out. With bodyOnly, his scythe doesn't count as
            // cover.
            if (other.sortingOrder > view.sortingOrder && other.IsDrawnAt(point, bodyOnly: true))
                continue;
            // Resources, used spells and health are restored before each cast, so four casts can
            // follow one another and nobody falls on the way.
            orlen.air = orlen.water = 9;
            orlen.ResetUsedSpells();
            (reaper.hp, squire.hp) = (reaper.maxhp, squire.maxhp);
            context.OnUseSpell(orlen, orlen.GetSpellById("ORLEN_NAMED_STAR")!);
            battle.Run(.5f);
            // The point is worked out anew, because the figure may have moved during the half
            // second since the check above.
            battle.Drag(scene.cameras.main.WorldToScreen(view.animator.shown.GetPoint(bone, new(0, 12))));
            battle.Run(.1f);
            Assert.Equal(meant.pos, Assert.IsType<Choice.Cast>(cast[^1]).cell);
            Await(battle);
        }
        // Of the four pairs of unit and bone, at most one may have been skipped. Otherwise the
        // test could pass almost without a click.
        Assert.True(cast.Count >= 3);
    }

    /// <summary>
    /// Moves the unit in the rules and its figure in the view, which would otherwise part. Unlike
    /// the direct calls in other tests, it lets the unit pick up the cell's token.
    /// </summary>
    private static void Put(BattleStage battle, Unit unit, GroundCell cell)
    {
        GameService.GameControl.MovePlayerLogic(cell, unit, pickupToken: true);
        battle.Scene.groundView.GetUnitById(unit)!.SetPos(cell.pos);
    }

    /// <summary>
    /// The control must wait for input and no step may be running, since a state of WAIT alone can
    /// come while a spell is still being shown. After 60 seconds RunUntil throws.
    /// </summary>
    private static void Await(BattleStage battle) =>
        battle.RunUntil(() =>
            battle.Scene.context.control is ControlPlayer { state: ControlPlayer.State.WAIT } && !battle.Scene.steps.isActing
        );

    /// <summary>Aims the spell book's spell that carries an ally to any free cell.</summary>
    private static GroundCell[] Aim(BattleStage battle)
    {
        SceneContext context = battle.Scene.context;
        Await(battle);
        SpellBookUnit book = battle.Scene.match.team1.spellBook!;
        book.fire = book.air = book.earth = book.water = 20;
        book.ResetUsedSpells();
        context.OnUseBookSpell(book.team, book.spellBookSpells.Find(known => known.id == "BOOK_TAILWIND")!);
        battle.Run(.5f);
        // The spell asks twice: this click chooses the active unit as the ally to be carried, and
        // then the targets are the cells where he may land.
        battle.Tap(context.activeUnit!.pos);
        battle.Run(.5f);
        Assert.NotEmpty(context.control!.targets);
        // Copied into an array, so the caller's list doesn't depend on what the control does with
        // its own later.
        return [.. context.control.targets];
    }

    /// <summary>
    /// Cells are drawn as diamonds, so the distances along both axes, each as a share of half the
    /// cell, add up to 1 on the edge: a quarter of the width and a quarter of the height give 0.5 +
    /// 0.5 = 1. The limit of 1.01 counts the edge itself as field.
    /// </summary>
    private static bool IsOnField(BattleStage battle, Vector2 place)
    {
        Vector2 point = battle.Scene.cameras.main.ScreenToWorld(place);
        return battle.Scene.match.ground.cells.Any(cell =>
        {
            Vector2 away = Vector2.Abs(point - GroundView.CellToWorldCenter(cell.pos, 0).AsVector2());
            return away.X / (GroundView.CellWidth / 2f) + away.Y / (GroundView.CellHeight / 2f) < 1.01f;
        });
    }
}
