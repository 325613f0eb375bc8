/*
 * Stages a battle in which heroes cast a list of spells in an endless cycle. Build puts each hero
 * on a fixed cell with one enemy near him and starts CastAll, which restores hit points before
 * each spell and waits for Cast to end. Heroes, enemies and cells are paired by index, so their
 * counts must stay equal. Subclasses supply the list, and BookPage also replaces Cast so that the
 * spell book strikes instead of a hero.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>Spells of one kind, one after the other, again and again.</summary>
public abstract class CastsPage : BattlePage
{
    /// <summary>Cells on open ground for up to three casters, far enough apart for each to have a target beside him.</summary>
    private static readonly IntVector2[] places = [new(7, 7), new(6, 5), new(8, 8)];
    /// <summary>
    /// Offsets from caster to enemy, in the order in which FindTarget tries them. The first is also
    /// the starting position: a caster on (7, 7) gets his enemy on (8, 7).
    /// </summary>
    private static readonly IntVector2[] ranges = [new(1, 0), new(2, 0), new(1, 1), new(0, -2), new(3, 0), new(2, 2)];

    public override float seconds => 1.2f;

    /// <summary>The spells to cast, of at most three heroes. The heroes stand in the middle, to the left and to the right.</summary>
    protected abstract string[] spells { get; }

    /// <summary>Whether every strike is a critical one.</summary>
    protected virtual bool isLucky => false;

    /// <summary>
    /// The spells' owners come first, Union drops repeated heroes and fills up with the three named
    /// ones, and Take cuts the team to the number of cells. A list of book spells alone therefore
    /// gives WREN, ALDOUS and IRIAM. A fourth owner would be cut off, and Cast would then throw for
    /// want of a unit with his spell.
    /// </summary>
    protected override LevelConfig level =>
        new()
        {
            levelName = "meadow_ford",
            player =
            [
                .. spells.Where(spell => !spell.StartsWith("BOOK")).Select(CasterOf).Union(["WREN", "ALDOUS", "IRIAM"]).Take(places.Length),
            ],
            enemy = ["VILLAGE_GUARD", "SKELETON", "ORC_GRUNT"],
        };

    protected override bool starts => false;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        for (int i = 0; i < places.Length; i++)
        {
            Place(scene, scene.match.team1.units[i], places[i]);
            Place(scene, scene.match.team2.units[i], places[i] + ranges[0]);
        }
        scene.gameCamera.zoomValue = 6;
        scene.gameCamera.LookAtInstant(scene.groundView.GetCellView(places[0])!.particleCenter.position);
        scene.StartRoutine(CastAll(scene));
    }

    /// <summary>
    /// Returns the routine of the cast without running it, so that CastAll can yield it and wait
    /// for its end.
    /// </summary>
    protected virtual IEnumerator Cast(SceneManager scene, string id)
    {
        Unit caster = scene.match.team1.units.First(unit => unit.spells.Exists(spell => spell.id == id));
        Spell spell = caster.spells.First(spell => spell.id == id);
        // The cycle comes back to the same spells, so the record of used ones is cleared before
        // each cast.
        caster.ResetUsedSpells();
        if (isLucky)
            caster.lastCritModifier = 100;
        (caster.fire, caster.air, caster.earth, caster.water) = (9, 9, 9, 9);
        // The four elements were just set directly on the unit, so its display has to be brought
        // in line by hand.
        scene.uiStats.Get(caster).SynchSilent(caster);
        return scene.steps.Cast(caster, spell, FindTarget(scene, caster, spell));
    }

    /// <summary>
    /// Never ends by itself. The list must hold at least one spell, since an empty one would loop
    /// without ever yielding.
    /// </summary>
    private IEnumerator CastAll(SceneManager scene)
    {
        foreach (Unit unit in scene.match.units)
            unit.maxhp = 240; // nobody falls, even by a lucky strike
        while (true)
            foreach (string id in spells)
            {
                foreach (Unit unit in scene.match.units)
                {
                    // 180 of 240 hit points, which leaves room for both a wound and a healing to
                    // show.
                    unit.hp = unit.maxhp * 3 / 4;
                    scene.uiStats.Get(unit).SynchSilent(unit);
                }
                yield return Cast(scene, id);
                yield return Wait.Seconds(.5f);
            }
    }

    /// <summary>Spells that have a sign of their own.</summary>
    public sealed class SignCastsPage : CastsPage
    {
        public override string name => "casts-signs";
        protected override string[] spells => ["RINGER_TOLL", "FATHOM_ANCHOR", "MOREL_RING", "FATHOM_BREATH"];
    }

    /// <summary>Finds a cell for the enemy, as near to the caster as the spell needs it.</summary>
    private static GroundCell? FindTarget(SceneManager scene, Unit caster, Spell spell)
    {
        Unit enemy = scene.match.team2.units[scene.match.team1.units.IndexOf(caster)];
        foreach (IntVector2 range in ranges)
        {
            // The enemy is really moved for each try, because the targets are worked out from
            // where the units stand. He stays on the last cell tried.
            Place(scene, enemy, caster.pos + range);
            IReadOnlyList<GroundCell> targets = spell.GetTargets(caster);
            // A spell without input is cast with no cell, but only once the enemy stands where the
            // spell has a target.
            if (spell.inputRule.isNone && targets.Count > 0)
                return null;
            if (targets.Contains(enemy.cell!))
                return enemy.cell;
            // The spell can't aim at the enemy's cell from here, so its first permitted cell has
            // to do.
            if (targets.Count > 0)
                return targets[0];
        }
        return null;
    }

    /// <summary>
    /// Throws for a spell that no hero has as one of his three commands, which is why the level
    /// leaves out the book's spells first.
    /// </summary>
    private static string CasterOf(string spell) =>
        GameService.HeroManager.heroes.First(hero => hero.command1 == spell || hero.command2 == spell || hero.command3 == spell).id;

    /// <summary>
    /// Moves the unit in the rules and its figure in the scene together. With only one of them
    /// moved, the picture and the targets would disagree.
    /// </summary>
    private static void Place(SceneManager scene, Unit unit, IntVector2 pos)
    {
        unit.SetPos(pos);
        scene.groundView.GetUnitById(unit)!.SetPos(pos);
    }
}

public sealed class AllCastsPage : CastsPage
{
    public override string name => "casts";
    protected override string[] spells => ["WREN_TWIN_CUT", "ALDOUS_CHAIN", "ORLEN_STARFALL", "ALDOUS_MACE", "WREN_LEAF_STEP"];
}

public sealed class BlowsPage : CastsPage
{
    public override string name => "casts-blows";
    protected override string[] spells => ["WREN_TWIN_CUT", "ALDOUS_MACE", "GRUSHA_SORRY", "GRUSHA_MAKE_ROOM"];
}

public sealed class BulletsPage : CastsPage
{
    public override string name => "casts-bullets";
    protected override string[] spells => ["IRIAM_RED_INK", "ALDOUS_CHAIN", "ORLEN_NAMED_STAR", "ORLEN_STARFALL", "IRIAM_PRESCRIPTION"];
}

public sealed class MovesPage : CastsPage
{
    public override string name => "casts-moves";
    protected override string[] spells => ["ZAFIRA_MIRAGE", "GRUSHA_PARDON", "FATHOM_BREAKER", "GRUSHA_MAKE_ROOM"];
}

public sealed class GiftsPage : CastsPage
{
    public override string name => "casts-gifts";
    protected override string[] spells => ["BORRAK_FEAST", "CORVIN_ENCORE", "VELL_PILL", "BORRAK_HORN", "CORVIN_JIG"];
}

public sealed class CriticalPage : CastsPage
{
    public override string name => "casts-critical";
    protected override bool isLucky => true;
    protected override string[] spells => ["ANKHAR_NOON", "WREN_LEAF_STEP", "ORLEN_STARFALL"];
}

public sealed class BookPage : CastsPage
{
    public override string name => "casts-book";
    protected override string[] spells => ["BOOK_EMBER_RAIN", "BOOK_FALLING_STAR", "BOOK_HOLY_SPRING", "BOOK_LONG_QUAKE"];

    protected override IEnumerator Cast(SceneManager scene, string id)
    {
        // The book is made on the first cast only and serves the whole cycle after that.
        if (scene.match.team1.spellBook is null)
            scene.match.team1.CreateSpellBookUnit();
        SpellBookUnit book = scene.match.team1.spellBook!;
        // A clone, so that the cast works on its own copy and not on the manager's object.
        Spell spell = GameService.SpellManager.GetById(id)!.Clone();
        (book.fire, book.air, book.earth, book.water) = (9, 9, 9, 9);
        book.ResetUsedSpells();
        // There is no hero to name as the caster. A spell that needs a cell takes the book's first
        // target, so it must have at least one.
        return scene.steps.CastFromBook(null, spell, spell.inputRule.isNone ? null : spell.GetTargets(book)[0]);
    }
}
