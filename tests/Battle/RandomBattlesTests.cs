/*
 * Plays random battles on several maps and checks after each action that units, cells and tokens
 * still agree. The test draws teams for a dozen seeds; Play runs each battle with random casts and
 * steps until somebody wins or the turns run out. CheckOrder compares the match's units with the
 * ground in both directions. One generator per seed drives the teams, the match and the actions,
 * so a failure can be repeated, but one more draw anywhere changes all that follows.
 */
using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Battle;

/// <summary>The game's own fighters and maps, played without any sense: whatever they do, the field must stay in order.</summary>
public sealed class RandomBattlesTests
{
    /// <summary>
    /// Senseless play may never end, so a battle without a winner is given up after this many
    /// turns.
    /// </summary>
    private const int MostTurns = 150;
    private const int ActionsATurn = 8;

    private static readonly ContentFolder folder = ContentFolder.Find();
    private static readonly BattleContent content = BattleContent.Load(folder);

    [Theory]
    [InlineData("meadow_ford")]
    [InlineData("judgement_oak")]
    [InlineData("sleeping_giant")]
    [InlineData("last_oasis")]
    [InlineData("mammoth_gate")]
    [InlineData("broken_ice")]
    [InlineData("forge_mouth")]
    [InlineData("ash_crown")]
    public void The_field_stays_in_order(string map)
    {
        // System characters are left out. At least 12 others must remain, or the slices below
        // throw.
        string[] heroes = [.. content.heroes.Where(hero => !hero.systemCharacter).Select(hero => hero.id)];
        GameService.Get = null;
        new GameService(content, new BattleGameConfig()).Start();
        try
        {
            int won = 0;
            for (int seed = 0; seed < 12; seed++)
            {
                RandomGenerator chance = new(seed);
                string[] drawn = [.. heroes.Shuffle(chance)];
                LevelConfig level = new()
                {
                    levelName = map,
                    player = drawn[..chance.Get(1, 7)],
                    enemy = drawn[6..12],
                };
                if (Play(level, chance))
                    won++;
            }
            // Single battles may stay undecided, but if none of the twelve had a winner, the end
            // of a battle would go untested on this map.
            Assert.NotEqual(0, won);
        }
        finally
        {
            // The services are static, so they are cleared even after a failure and don't reach
            // into the next test.
            GameService.Get = null;
            CurrentBattle.SetMatch(null);
        }
    }

    /// <returns>Whether anybody has won.</returns>
    private static bool Play(LevelConfig level, RandomGenerator chance)
    {
        Context context = new();
        Match match = GameService.GameControl.CreateMatch(context, level, GroundJson.Load(folder, level.levelName), save: null, chance);
        GameService.GameControl.GameStartShort(context);
        BattleSteps steps = new(context);
        steps.Start();
        for (int turn = 0; turn < MostTurns && context.winner is null; turn++)
        {
            // The active unit is read again before each action, since the last one may have killed
            // it, passed the turn on or decided the battle.
            for (int action = 0; action < ActionsATurn && context is { winner: null, activeUnit: { alive: true } unit }; action++)
            {
                if (chance.Get(0, 2) == 0)
                    Cast(context, unit, chance);
                else
                    Walk(steps, unit, chance);
                // Checked after each action and not only once a turn, so a failure points to the
                // action that caused it.
                CheckOrder(match);
            }
            if (context.winner is null)
                steps.ChangeTurn();
            CheckOrder(match);
        }
        return context.winner is not null;
    }

    /// <summary>
    /// Picks among the spells that can be paid and have a target; with none of them the action is
    /// simply lost.
    /// </summary>
    private static void Cast(Context context, Unit unit, RandomGenerator chance)
    {
        Spell[] spells = [.. unit.spellsForUse.Where(spell => unit.CanUseSpell(spell) && spell.HasTargets(unit))];
        if (spells.Length == 0)
            return;
        Spell spell = spells.GetRandom(chance);
        // A spell without input has no cells to draw from, and is cast with a null target.
        IReadOnlyList<GroundCell> cells = spell.inputRule.isNone ? [] : spell.GetTargets(unit);
        CastStep.Take(context, unit, spell, cells.Count == 0 ? null : cells.GetRandom(chance));
    }

    /// <summary>
    /// Takes one random step. A unit that is shut in or has no moves left ends its move instead.
    /// </summary>
    private static void Walk(BattleSteps steps, Unit unit, RandomGenerator chance)
    {
        Ground ground = unit.team.match.ground;
        IntVector2[] ways = [.. unit.pos.GetNeighbours().Where(ground.IsUnitPassable)];
        if (ways.Length > 0 && unit.move > 0)
            steps.EnterCell(unit, ground.GetCell(ways.GetRandom(chance))!);
        else
            steps.EndMove(unit);
    }

    /// <summary>
    /// Looks from the units to the ground, then from the ground back, because either side can be
    /// stale while the other looks right.
    /// </summary>
    private static void CheckOrder(Match match)
    {
        foreach (Unit unit in match.units)
        {
            if (unit.dead)
                Assert.Fail($"{unit} is dead and still in its team");
            // A unit without a cell fails here too, as null is not the unit; the lines below can
            // then rely on the cell.
            if (unit.cell?.unit != unit || unit.cell.pos != unit.pos)
                Assert.Fail($"{unit} isn't where it thinks");
            if (unit.cell.unitRef is not null)
                Assert.Fail($"{unit} stands inside a titan, where nobody can hit it");
            if (unit.hp > unit.maxhp)
                Assert.Fail($"{unit} has more health than it can");
        }
        foreach (GroundCell cell in match.ground.cells)
        {
            // Finds a unit that has left the match but was not taken off its cell, which the loop
            // over units can't see.
            if (cell.unit is { } unit && match.GetUnitById(unit.id) != unit)
                Assert.Fail($"a ghost stands on {cell.pos}");
            // A token must point back to its cell, and a unit and a token may not share one.
            if (cell.token is { } token && (token.cell != cell || cell.unit is not null))
                Assert.Fail($"the token on {cell.pos} is out of place");
        }
    }
}
