/*
 * Plays whole spell casts on tiny battles drawn as text and compares health, elements, events and
 * records with numbers worked out beforehand. Capital letters are units of the first team, small
 * letters those of the second, and the first text line is the row with the highest y. Tests
 * usually go through Cast, which prepares the units, runs CastStep.Take and returns the action of
 * its single SpellCast event. Tests that need the other events, the spell book or a copy of the
 * match call the rules directly. Listener and Library plug into the battle as its injection, one
 * to write down calls, the other to fill the book.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle.Rules;

/// <summary>Whole casts: payment, luck, kindreds, cells, deaths.</summary>
public sealed class CastTests
{
    /// <summary>
    /// Tests change this blow with a with-expression, which makes a new object, so the shared one
    /// keeps its 10 damage for the next test.
    /// </summary>
    private static readonly SpellOperationSrc hit = new()
    {
        operation = "hp",
        target = "target",
        value = "-10",
    };

    /// <summary>
    /// From 5 fire a price of 2 leaves 3. WISE keeps all 5, FEAT pays but may cast again, and
    /// NOMADS pays once and strikes twice, which takes 100 health to 80. The 3 fire left would
    /// cover another cast, so a false CanUseSpell comes from the spell being used up and not from
    /// poverty.
    /// </summary>
    [Theory]
    [InlineData("", 3, 90, false)]
    [InlineData("WISE", 5, 90, false)]
    [InlineData("FEAT", 3, 90, true)]
    [InlineData("NOMADS", 3, 80, false)]
    public void Kindreds_make_a_cast_free_or_repeat_it(string kindred, int fireLeft, int targetHealth, bool again)
    {
        using SmallBattle battle = new("Ab", heroes: Kindred('A', kindred));
        Spell spell = SmallBattle.Spell(
            new SpellSrc
            {
                id = "TEST",
                input = "enemy",
                fire = 2,
                operations = [hit],
            }
        );
        battle['A'].fire = 5;

        SpellAction action = Cast(battle, spell, battle['b'].cell);

        Assert.Equal((fireLeft, targetHealth), (battle['A'].fire, battle['b'].hp));
        Assert.Equal(again, battle['A'].CanUseSpell(spell));
        // The pattern holds only when there is a subaction that has none of its own, so the cast
        // must be repeated exactly once.
        Assert.Equal(kindred == "NOMADS", action.subaction is { subaction: null });
    }

    /// <summary>
    /// A champion hit for 10 takes 5 from the caster. A blow of 200 kills it before it can answer,
    /// and a unit of another kindred doesn't answer, so in both cases the caster keeps 100.
    /// </summary>
    [Theory]
    [InlineData("CHAMPIONS", 10, 95)]
    [InlineData("CHAMPIONS", 200, 100)]
    [InlineData("FEAT", 10, 100)]
    public void Champions_strike_back_while_they_stand(string kindred, int damage, int casterHealth)
    {
        using SmallBattle battle = new("Ab", heroes: Kindred('b', kindred));

        Cast(battle, SmallBattle.Spell("enemy", hit with { value = $"-{damage}" }), battle['b'].cell);

        Assert.Equal(casterHealth, battle['A'].hp);
    }

    /// <summary>
    /// The spell aims 10 damage at each of the two enemies. The caster gains 10 in all, from 50 to
    /// 60, and the action has to report the same 10.
    /// </summary>
    [Fact]
    public void Damned_feed_on_the_damage_that_they_do()
    {
        using SmallBattle battle = new("Abc", heroes: Kindred('A', "DAMNED"));
        battle['A'].hp = 50;

        SpellAction action = Cast(battle, SmallBattle.Spell("none", hit with { target = "all_enemy" }), null);

        Assert.Equal((60, 10), (battle['A'].hp, action.kindredDAMNEDEffect));
    }

    /// <summary>
    /// The blow can be evaded because its operation sets target_luck, and the target's luck of 100
    /// decides the outcome. The caster owns just the price, so 0 fire proves the payment, while the
    /// empty block list proves that no operation ran.
    /// </summary>
    [Fact]
    public void An_evaded_spell_is_paid_for_and_does_nothing()
    {
        using SmallBattle battle = new("Ab", heroes: new() { ['b'] = SmallBattle.Fighter with { luck = 100 } });
        Spell spell = SmallBattle.Spell(
            new SpellSrc
            {
                id = "TEST",
                input = "enemy",
                fire = 2,
                operations = [hit with { target_luck = true }],
            }
        );
        battle['A'].fire = 2;

        SpellAction action = Cast(battle, spell, battle['b'].cell);

        Assert.Equal((true, 0, 100), (action.targetLuck, battle['A'].fire, battle['b'].hp));
        Assert.Empty(action.operationBlocks);
    }

    /// <summary>
    /// The operations are listed as 2, 4, 1 to show that order counts and not the place in the
    /// list. Steps 1 and 2 run, step 3 is missing, so step 4 is never reached: two blows of 10
    /// leave 80.
    /// </summary>
    [Fact]
    public void Operations_run_by_their_steps_up_to_the_first_gap()
    {
        using SmallBattle battle = new("Ab");

        SpellAction action = Cast(
            battle,
            SmallBattle.Spell("enemy", hit with { order = 2 }, hit with { order = 4 }, hit with { order = 1 }),
            battle['b'].cell
        );

        Assert.Equal([1, 2], action.operationBlocks.Select(block => block.operation.order));
        Assert.Equal(80, battle['b'].hp);
    }

    /// <summary>The dead leave after the whole cast, so they still count as targets of its repeat and in its damage.</summary>
    [Fact]
    public void A_cast_ends_with_its_deaths_and_the_victory()
    {
        using SmallBattle battle = new("Abc");
        Spell spell = SmallBattle.Spell("none", hit with { target = "all_enemy", value = "-100" });
        // The cell is fetched before the cast because the dead unit no longer stands on it
        // afterwards, and the grave is checked there.
        GroundCell place = battle['b'].cell!;

        // Cast would hand back only the action, and this test needs the deaths and the victory
        // from the whole record.
        StepRecord record = CastStep.Take(battle.context, battle['A'], spell, null);

        // The comparison is ordered: b has to be reported dead before c.
        Assert.Equal([battle['b'].id, battle['c'].id], record.Of<StepEvent.UnitDied>().Select(death => death.unit));
        Assert.Single(record.Of<StepEvent.TeamWon>());
        Assert.Equal((true, null, battle.match.team1), (place.graveBlocker, place.unit, battle.context.winner));
        Assert.Empty(battle.match.team2.units);
    }

    /// <summary>
    /// The spell's second step takes two points of elements. The elements that the cells give must not be there yet, since they come at the
    /// end of the cast.
    /// </summary>
    [Fact]
    public void Cells_give_to_a_dragged_unit_at_the_end_of_the_cast()
    {
        // Both numbers differ from zero so that a step onto a well shows twice, as one fire more
        // and one move less.
        LandscapeObject well = new()
        {
            id = "WELL",
            isPassable = true,
            isPermeable = true,
            fireChange = 1,
            moveChange = -1,
        };
        using SmallBattle battle = new("A.~~b", things: new() { ['~'] = well });
        // The pull takes b from x = 4 over the well at 3 to the well at 2. If the wells paid at
        // once, the second operation would find that fire and take it, and the final count of 2
        // fire would be missed.
        Spell spell = SmallBattle.Spell(
            "enemy",
            new SpellOperationSrc
            {
                operation = "pull",
                target = "target",
                value = "2",
            },
            new SpellOperationSrc
            {
                operation = "random",
                target = "all_enemy",
                value = "-2",
                order = 2,
            }
        );

        SpellAction action = Cast(battle, spell, battle['b'].cell);

        Assert.Equal((2, 1), (battle['b'].fire, battle['b'].move));
        // Each step's record names the gift of its own cell, even though the unit receives the sum
        // only later.
        Assert.Equal(
            [1, 1],
            ((SpellOperationActionPull)action.operationBlocks[0].operations[0]).steps.Select(step => step.actionEffects.fire)
        );
    }

    /// <summary>
    /// Each moved unit gets the penalty and the elements of its new cell. The spell isn't repeated, since its caster now stands on the
    /// target cell.
    /// </summary>
    [Theory]
    [InlineData("swap", "all", 97, 97, 1, 1)]
    [InlineData("teleport", "cell", 97, 100, 1, 0)]
    public void Changing_places_has_the_price_of_the_place(
        string operation,
        string input,
        int casterHealth,
        int targetHealth,
        int casterFire,
        int targetFire
    )
    {
        // One arrival costs 3 health and gives 1 fire, so 97 and 1 mean that the cell was charged
        // exactly once.
        LandscapeObject embers = new()
        {
            id = "EMBERS",
            isPassable = true,
            penalty = 3,
            fireChange = 1,
        };
        using SmallBattle battle = new("A~~b", things: new() { ['~'] = embers }, heroes: Kindred('A', "NOMADS"));
        bool isSwap = operation == "swap";
        // For the swap both units must start on embers, since each arrives on the other's cell.
        // SetPos itself must charge nothing, or the expected 97 would be lower. For the teleport b
        // stays on plain floor and keeps 100 health and no fire.
        if (isSwap)
        {
            battle['A'].SetPos(new(1, 0));
            battle['b'].SetPos(new(2, 0));
        }

        SpellAction action = Cast(
            battle,
            SmallBattle.Spell(input, new SpellOperationSrc { operation = operation, target = isSwap ? "target" : "target_cell" }),
            isSwap ? battle['b'].cell : battle[1, 0]
        );

        Assert.Equal((casterHealth, casterFire), (battle['A'].hp, battle['A'].fire));
        Assert.Equal((targetHealth, targetFire), (battle['b'].hp, battle['b'].fire));
        Assert.False(action.kindredNOMADS);
    }

    /// <summary>
    /// The pull puts b on the swamp, which takes 3 at once, and the poison takes 3 more in the next
    /// round: 100 - 3 - 3 = 94.
    /// </summary>
    [Fact]
    public void A_unit_dragged_onto_poison_goes_on_suffering()
    {
        LandscapeObject swamp = new()
        {
            id = "SWAMP",
            isPassable = true,
            penalty = 3,
            penaltyEffect = FxEffectType.poison,
        };
        // The test never casts this spell itself; it describes how the swamp's poison lasts. It
        // carries no value, and the loss per round equals the penalty of the cell.
        BattleContent content = new()
        {
            spells =
            [
                new()
                {
                    id = "TACTICAL_CELL_POISON",
                    operations =
                    [
                        new()
                        {
                            operation = "hp",
                            algorithm = "abs",
                            order = 1,
                            duration_round = "2",
                        },
                    ],
                },
            ],
        };
        using SmallBattle battle = new("A~b", things: new() { ['~'] = swamp }, content: content);

        Cast(
            battle,
            SmallBattle.Spell(
                "enemy",
                new SpellOperationSrc
                {
                    operation = "pull",
                    target = "target",
                    value = "1",
                }
            ),
            battle['b'].cell
        );
        // No turn change is played here, so the team's round counter is moved on by hand before
        // the unit is told of the new round.
        battle.match.team2.round++;
        battle['b'].OnNewRound(new());

        Assert.Equal(94, battle['b'].hp);
    }

    /// <summary>
    /// Four enemies stand at the corners around the caster. If blow, bullet and turning each drew
    /// their own target, they would soon disagree, and a dozen seeds make a lucky agreement very
    /// unlikely.
    /// </summary>
    [Fact]
    public void The_caster_turns_to_whom_chance_names_and_the_bullet_and_the_blow_follow()
    {
        for (int seed = 0; seed < 12; seed++)
        {
            using SmallBattle battle = new("b.c\n.A.\nd.e");
            battle.match.randomGenerator = new(seed);

            SpellAction action = Cast(battle, SmallBattle.Spell("none", hit with { target = "random_enemy" }), null);

            // Exactly one enemy may have lost health. Its cell is the measure for the rest: if b
            // at (0, 2) was struck, the caster at (1, 1) has to face (-1, 1).
            GroundCell struck = Assert.Single(battle.match.team2.units, unit => unit.hp < 100).cell!;
            Assert.Equal([struck], action.bulletTargets);
            Assert.Equal(struck.pos - battle['A'].pos, action.casterDir);
        }
    }

    /// <summary>
    /// The bonus must already count when the cast returns, because the test itself never asks for
    /// bonuses to be recalculated.
    /// </summary>
    [Fact]
    public void Armour_protects_from_the_cast_that_gave_it()
    {
        using SmallBattle battle = new("Ab");

        Cast(
            battle,
            SmallBattle.Spell(
                "none",
                new SpellOperationSrc
                {
                    operation = "armor",
                    algorithm = "abs",
                    target = "caster",
                    value = "4",
                }
            ),
            null
        );

        Assert.Equal(4, battle['A'].inputDamageBonus);
    }

    /// <summary>
    /// The first cast lands on the token and collects its 2 water. The second aims at the wall at x
    /// = 3, so the caster stays at x = 2, and the record must name that cell and not the one asked
    /// for.
    /// </summary>
    [Fact]
    public void A_teleport_gathers_the_token_and_is_told_as_it_went()
    {
        using SmallBattle battle = new("A..#", things: new() { ['#'] = new() { id = "WALL" } });
        battle.LayToken(battle[2, 0], TokenTypeEnum.waterPoints, 2);
        Spell spell = SmallBattle.Spell("cell", new SpellOperationSrc { operation = "teleport", target = "target_cell" });

        Assert.Equal(new IntVector2(2, 0), Landing(Cast(battle, spell, battle[2, 0])));
        Assert.Equal(2, battle['A'].water);
        Assert.Equal(new IntVector2(2, 0), Landing(Cast(battle, spell, battle[3, 0])));

        static IntVector2 Landing(SpellAction action) => ((SpellOperationActionTeleport)action.operationBlocks[0].operations[0]).to;
    }

    /// <summary>
    /// The book pays from its own fire, 5 - 2 = 3, and the caster's 5 stay untouched. The second
    /// cast in the same round changes nothing, so b loses 10 only once.
    /// </summary>
    [Fact]
    public void The_book_pays_and_rests_until_the_next_round()
    {
        BattleContent content = new()
        {
            spells =
            [
                new()
                {
                    id = "BOOK",
                    spell_type = SpellSrc.SpellType.BOOK_FIRE,
                    input = "enemy",
                    fire = 2,
                    operations = [hit with { order = 1 }],
                },
            ],
        };
        using SmallBattle battle = new("Ab", content: content, injection: new Library());
        SpellBookUnit book = battle.match.team1.spellBook!;
        (book.fire, battle['A'].fire) = (5, 5);

        for (int casts = 0; casts < 2; casts++)
            CastStep.TakeFromBook(battle.context, battle['A'], book.spellBookSpells[0], battle['b'].cell);

        Assert.Equal((3, 5, 90), (book.fire, battle['A'].fire, battle['b'].hp));
    }

    /// <summary>
    /// The value ranges from -20 to -10, and the copy's target ends at 90, so looking ahead counts
    /// on the weaker end. Health and used spells of the real units must stay as they were.
    /// </summary>
    [Fact]
    public void Looking_ahead_leaves_the_battle_alone()
    {
        using SmallBattle battle = new("Ab");
        Match copy = battle.match.Clone(deep: false);
        Spell spell = SmallBattle.Spell("enemy", hit with { value = "-20", value_max = "-10" });

        // Caster and cell are both looked up in the copy. Units taken from the battle would bring
        // the real match into the trial.
        GameProcessor.CastSpell(copy.GetUnitById(battle['A'])!, copy.GetUnitById(battle['b'])!.cell, spell);

        Assert.Equal((90, 100), (copy.GetUnitById(battle['b'])!.hp, battle['b'].hp));
        Assert.True(copy.GetUnitById(battle['A'])!.IsSpellUsed(spell));
        Assert.False(battle['A'].IsSpellUsed(spell));
    }

    [Fact]
    public void The_set_up_hears_of_a_battle_but_not_of_its_copies()
    {
        Listener listener = new();
        using SmallBattle battle = new("Ab", injection: listener);
        // Health of 10 is set before copying, so the blow kills in the copy too and the silence
        // there covers deaths as well as damage.
        battle['b'].hp = 10;
        Match copy = battle.match.Clone(deep: true);
        Spell spell = SmallBattle.Spell("enemy", hit);

        GameService.BattleProcessor.ApplySpell(copy.GetUnitById(battle['A'])!, spell, copy.GetUnitById(battle['b'])!.cell);
        Assert.Empty(listener.heard);
        Cast(battle, spell, battle['b'].cell);

        // The order matters: UnitDead is called before MultiDamage sums up the hurt units, and
        // HeroKilled comes last.
        Assert.Equal(["damage 10", "dead ENEMY_B by A", "damaged ENEMY_B", "killed ENEMY_B by A"], listener.heard);
    }

    /// <summary>
    /// The deferred blow falls only when ChangeTurn passes the turn on from A. By then the cast is
    /// long over, and the kill must still be credited to A.
    /// </summary>
    [Fact]
    public void A_blow_that_comes_later_counts_for_who_dealt_it()
    {
        Listener listener = new();
        using SmallBattle battle = new("Ab", injection: listener);
        battle['b'].hp = 10;
        battle.context.SetActiveUnit(battle['A']);

        Cast(battle, SmallBattle.Spell("enemy", hit with { deferred = true }), battle['b'].cell);
        new BattleSteps(battle.context).ChangeTurn();

        Assert.Contains("killed ENEMY_B by A", listener.heard);
    }

    /// <summary>
    /// Runs one cast by A and returns its action; cell is null for spells that need no target. It
    /// also changes the battle before casting, so what a test reads afterwards includes that
    /// preparation.
    /// </summary>
    private static SpellAction Cast(SmallBattle battle, Spell spell, GroundCell? cell)
    {
        // Kindred effects are forced for all units, since the tests expect exact numbers from
        // them.
        foreach (Unit unit in battle.match.units)
            unit.hero.forceKindreds = true;
        // Without this, a second cast of the same spell in one battle would be refused as already
        // used.
        battle['A'].ResetUsedSpells();
        // A repeated cast is nested in the action as its subaction, so there must be one SpellCast
        // event even then.
        return Assert.Single(CastStep.Take(battle.context, battle['A'], spell, cell).Of<StepEvent.SpellCast>()).action;
    }

    /// <summary>
    /// Only the unit with this sign gets the kindred; the others keep the battle's usual
    /// properties.
    /// </summary>
    private static Dictionary<char, HeroPropertiesSrc> Kindred(char sign, string kindred) =>
        new() { [sign] = SmallBattle.Fighter with { kindredName = kindred } };

    /// <summary>
    /// Keeps the calls as text in the order in which they arrive, so one list comparison checks
    /// names, amounts and order together.
    /// </summary>
    private sealed class Listener : IBattleInjection
    {
        public List<string> heard { get; } = [];

        void IBattleInjection.DamageCaused(int amount) => heard.Add($"damage {amount}");

        void IBattleInjection.UnitDead(Unit victim, Unit killer) => heard.Add($"dead {victim.name} by {killer.name}");

        void IBattleInjection.MultiDamage(Unit caster, IReadOnlyList<Unit> damaged) =>
            heard.Add("damaged " + string.Join(' ', damaged.Select(unit => unit.name)));

        void IBattleInjection.HeroKilled(Unit? killer, Unit victim) => heard.Add($"killed {victim.name} by {killer?.name}");
    }

    /// <summary>
    /// Gives each spell level 1, which puts the spells of the content into the book. The rest of
    /// the interface keeps its default behaviour.
    /// </summary>
    private sealed class Library : IBattleInjection
    {
        int IBattleInjection.GetSpellBookSpellLevel(string spellId) => 1;
    }
}
