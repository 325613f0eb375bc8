/*
 * Runs single spell operations on small battles and checks the unit, the returned record and the
 * buffs that remain. Execute calls the spell's main operation directly, so nothing here passes
 * through CastStep. Time is played by hand: OnNewTurn and OnNewRound let buffs tick and end, and
 * RecalculateBonuses shows whether a change outlives a recount. Dragging is also run in its
 * instant form, and holding one's breath goes through ApplySpell, as it needs payment and several
 * operations.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle.Rules;

/// <summary>What single operations do to units, at once and by their buffs.</summary>
public sealed class OperationTests
{
    /// <summary>A lasting hit goes on with the spell's own value: armour stops the first blow only.</summary>
    [Theory]
    [InlineData("hp", -10, -6, -10)]
    [InlineData("hp.stat", 0, -10, -10)]
    public void A_hit_and_its_ticks(string kind, int value, int change, int tick)
    {
        using SmallBattle battle = new("Ab");
        // Armour of 4 turns the blow of 10 into 6, leaving 94, and the tick takes the full 10,
        // leaving 84. The kind hp.stat passes the armour by, so it goes to 90 and then 80.
        battle['b'].inputDamageBonus = 4;
        Spell spell = SmallBattle.Spell(
            "enemy",
            new SpellOperationSrc
            {
                operation = kind,
                target = "target",
                value = "-10",
                duration_turn = "1",
            }
        );

        SpellOperationActionStat record = (SpellOperationActionStat)Execute(battle, spell, 'b');

        // The record keeps the value before armour for hp and 0 for hp.stat, while change and
        // delta hold what the health really lost.
        Assert.Equal((value, change, change, FxEffectType.damage), (record.value, record.change, record.delta, record.effect));
        Assert.Equal(100 + change, battle['b'].hp);
        battle['b'].OnNewTurn(new());
        Assert.Equal(100 + change + tick, battle['b'].hp);
        // A duration of one turn allows one tick, after which the buff must be gone.
        Assert.Empty(battle['b'].buffs);
    }

    /// <summary>
    /// Might stops at 1 (20 - 50 would be -30) and luck at 0 (3 - 5 would be -2). The recount must
    /// arrive at the same limited value and must not bring the old one back.
    /// </summary>
    [Theory]
    [InlineData("might", "-50", 20, 1, 1)]
    [InlineData("luck", "-5", 3, 0, 0)]
    [InlineData("might", "5", 20, 25, 25)]
    public void A_changed_stat_stays_changed_when_bonuses_are_counted_again(string kind, string value, int before, int after, int recounted)
    {
        using SmallBattle battle = new("Ab", heroes: new() { ['b'] = SmallBattle.Fighter with { might = before, luck = before } });
        int stat = StatFactory.ToStat(kind);

        Execute(battle, SmallBattle.Spell("enemy", new SpellOperationSrc { operation = kind, value = value }), 'b');

        Assert.Equal(after, battle['b'].stat[stat].value);
        battle.match.RecalculateBonuses();
        Assert.Equal(recounted, battle['b'].stat[stat].value);
    }

    /// <summary>
    /// The first hit meets the freeze and is recorded with a delta of 0. The new turn ends the
    /// freeze, so of two hits only the second counts, and 90 is left.
    /// </summary>
    [Fact]
    public void A_frozen_stat_stands_still_until_the_freeze_ends()
    {
        using SmallBattle battle = new("Ab");
        Spell freeze = SmallBattle.Spell(
            "enemy",
            new SpellOperationSrc
            {
                operation = "hp",
                freeze = true,
                duration_turn = "1",
            }
        );
        Spell hit = SmallBattle.Spell("enemy", new SpellOperationSrc { operation = "hp", value = "-10" });

        Execute(battle, freeze, 'b');
        SpellOperationActionStat record = (SpellOperationActionStat)Execute(battle, hit, 'b');

        Assert.Equal((0, FxEffectType.statFreeze), (record.delta, record.effect));
        battle['b'].OnNewTurn(new());
        Execute(battle, hit, 'b');
        Assert.Equal(90, battle['b'].hp);
    }

    /// <summary>
    /// The cast gives 5 and its two ticks 5 each, 15 in all. The third turn comes after the end of
    /// the buff and must neither add more nor take the armour away.
    /// </summary>
    [Fact]
    public void Lasting_armour_grows_with_every_tick_and_stays()
    {
        using SmallBattle battle = new("AB");

        Execute(
            battle,
            SmallBattle.Spell(
                "ally",
                new SpellOperationSrc
                {
                    operation = "armor",
                    value = "5",
                    duration_turn = "2",
                }
            ),
            'B'
        );
        for (int turn = 0; turn < 3; turn++)
            battle['B'].OnNewTurn(new());
        battle.match.RecalculateBonuses();

        Assert.Equal(15, battle['B'].inputDamageBonus);
    }

    /// <summary>
    /// Taking 5 from no armour leaves 0 and not -5, so the 2 given next count in full. A hidden
    /// debt would show here as less than 2.
    /// </summary>
    [Fact]
    public void Whoever_has_no_armour_left_loses_none()
    {
        using SmallBattle battle = new("Ab");

        foreach (string value in (string[])["-5", "2"])
            Execute(battle, SmallBattle.Spell("enemy", new SpellOperationSrc { operation = "armor", value = value }), 'b');
        battle.match.RecalculateBonuses();

        Assert.Equal(2, battle['b'].inputDamageBonus);
    }

    /// <summary>
    /// Neither the cast nor a mere new turn sets the blow off; that takes the new round of its
    /// target. The second round checks that the duration of three turns doesn't repeat it.
    /// </summary>
    [Fact]
    public void A_deferred_operation_acts_once_when_its_targets_turn_begins()
    {
        using SmallBattle battle = new("Ab");

        Execute(
            battle,
            SmallBattle.Spell(
                "enemy",
                new SpellOperationSrc
                {
                    operation = "hp",
                    value = "-10",
                    deferred = true,
                    duration_turn = "3",
                }
            ),
            'b'
        );

        Assert.Equal(100, battle['b'].hp);
        battle['b'].OnNewTurn(new());
        Assert.Equal(100, battle['b'].hp);
        battle['b'].OnNewRound(new());
        battle['b'].OnNewRound(new());
        Assert.Equal(90, battle['b'].hp);
    }

    /// <summary>
    /// A loss can't take more than there is: -2 from a single point leaves 0, and the deltas add up
    /// to -1.
    /// </summary>
    [Theory]
    [InlineData("3", 0, 3)]
    [InlineData("-2", 1, 0)]
    [InlineData("0", 1, 1)]
    public void Points_of_random_elements_come_and_go(string value, int fire, int left)
    {
        using SmallBattle battle = new("Ab");
        battle['b'].fire = fire;

        SpellOperationActionRandom record = (SpellOperationActionRandom)Execute(
            battle,
            SmallBattle.Spell("enemy", new SpellOperationSrc { operation = "random", value = value }),
            'b'
        );

        // All four elements are recorded in this fixed order, even those that didn't change.
        Assert.Equal([Stat.Fire, Stat.Water, Stat.Air, Stat.Earth], record.records.Select(element => element.stat));
        Assert.Equal(left, battle['b'].fire + battle['b'].water + battle['b'].air + battle['b'].earth);
        Assert.Equal(left - fire, record.records.Sum(element => element.delta));
    }

    /// <summary>
    /// The list ends with TEST, the id of the refreshing spell, though the test never marked it as
    /// used. This keeps a refresh from giving itself back.
    /// </summary>
    [Fact]
    public void Refreshing_gives_back_all_spells_but_itself()
    {
        using SmallBattle battle = new("A");
        battle['A'].AddUsedSpell("OTHER");

        Execute(battle, SmallBattle.Spell("ally", new SpellOperationSrc { operation = "refresh" }), 'A');

        Assert.Equal(["TEST"], battle['A'].usedSpells);
    }

    [Fact]
    public void Whoever_holds_its_breath_is_sealed_until_its_next_turn_and_may_do_it_again()
    {
        using SmallBattle battle = new("A....b");
        // The rows rely on each other. The first seals health for a round, the second takes all
        // earth, as -99 is more than the unit has, and the third keeps earth from growing for two
        // rounds, which delays the next cast.
        Spell breath = SmallBattle.Spell(
            new SpellSrc
            {
                id = "TEST",
                input = "none",
                earth = 3,
                operations =
                [
                    Row("hp") with
                    {
                        freeze = true,
                        duration_round = "1",
                    },
                    Row("earth") with
                    {
                        algorithm = "abs",
                        value = "-99",
                    },
                    Row("earth") with
                    {
                        freeze = true,
                        duration_round = "2",
                    },
                ],
            }
        );
        Unit diver = battle['A'];
        string seen = "";
        // In turn 0 the spell is cast. In turn 1 the seal is over, but earth is still frozen and
        // can't pay the price of 3. In turn 2 that freeze has ended, the 9 earth arrive, and the
        // spell is cast again: x-x-.
        for (int turn = 0; turn < 4; turn++)
        {
            diver.OnNewRound(new());
            diver.earth += 9;
            if (diver.CanUseSpell(breath))
                GameService.BattleProcessor.ApplySpell(diver, breath, null);
            // The restoring runs after the cast, so the seal must survive it to be seen.
            GameService.GameControl.RestoreUnitStats(diver);
            seen += diver.stat[Stat.Hp].freeze ? 'x' : '-';
        }

        Assert.Equal("x-x-", seen);

        static SpellOperationSrc Row(string operation) => new() { operation = operation, target = "caster" };
    }

    /// <summary>
    /// The instant form, which the AI uses to look ahead, must lead to the same cells. Neither form gathers tokens on the way.
    /// </summary>
    [Theory]
    [InlineData("pull", "A..b", "2", "Ab")]
    [InlineData("pull", "A...b", "2", "A.b")]
    [InlineData("push", "Ab...", "2", "A..b")]
    [InlineData("push", "Ab.#", "3", "A.b")]
    [InlineData("pull", "A.#b", "3", "A..b")]
    [InlineData("push", "Ab..", "0", "Ab")]
    public void Units_are_dragged_and_driven_until_something_stops_them(string kind, string field, string steps, string expected)
    {
        // The index of b in the expected text is its x after the move. Walls and the other unit
        // end the way early: pushed three steps in Ab.#, b gets only from 1 to 2.
        foreach (bool instant in new[] { false, true })
        {
            using SmallBattle battle = new(field, things: new() { ['#'] = new() { id = "WALL" } });
            battle.CoverWithTokens(TokenTypeEnum.firePoints);
            Spell spell = SmallBattle.Spell("enemy", new SpellOperationSrc { operation = kind, value = steps });

            if (instant)
                spell.main.ExecuteInstant(new(battle['A'], battle['b'].cell, spell));
            else
                Execute(battle, spell, 'b');

            Assert.Equal(expected.IndexOf('b'), battle['b'].pos.x);
            // The way was covered with fire tokens, so 0 fire shows that none was gathered. Even
            // so, no token may lie under the unit where it stops.
            Assert.Equal((0, null), (battle['b'].fire, battle['b'].cell!.token));
        }
    }

    /// <summary>
    /// The caster at (0, 0) is equally far from (3, 3) along both axes, so either may be chosen.
    /// All three steps must then share one direction, ending at (0, 3) or (3, 0); a pull that chose
    /// anew at each step could end between them.
    /// </summary>
    [Fact]
    public void A_diagonal_pull_keeps_to_its_first_step()
    {
        using SmallBattle battle = new(
            """
            ...b
            ....
            ....
            A...
            """
        );

        SpellOperationActionPull record = (SpellOperationActionPull)Execute(
            battle,
            SmallBattle.Spell("enemy", new SpellOperationSrc { operation = "pull", value = "3" }),
            'b'
        );

        Assert.Equal(3, record.steps.Count);
        Assert.Single(record.steps.Select(step => step.to - step.from).Distinct());
        Assert.True(battle['b'].pos == new IntVector2(0, 3) || battle['b'].pos == new IntVector2(3, 0), battle['b'].pos.ToString());
    }

    /// <summary>The player is told, before and after, that somebody stays where he is.</summary>
    [Theory]
    [InlineData("pull", "A..b", false)]
    [InlineData("pull", "A.#b", true)]
    [InlineData("pull", ".Ab", true)]
    [InlineData("push", ".Ab.", false)]
    [InlineData("push", ".Ab", true)]
    public void Who_cannot_move_is_held(string operation, string field, bool isHeld)
    {
        using SmallBattle battle = new(field, new() { ['#'] = new() { id = "FENCE" } });
        Spell spell = SmallBattle.Spell("enemy", new SpellOperationSrc { operation = operation, value = "1" });

        // The forecast has to be asked first, because executing the operation moves b and would
        // change the answer.
        Assert.Equal(!isHeld, ((Pull)spell.main).CanMove(battle['A'], battle['b']));
        Assert.Equal(isHeld, ((SpellOperationActionPull)Execute(battle, spell, 'b')).isHeld);
    }

    /// <summary>
    /// The book is a caster without a cell, so there is no place to give in exchange, and both
    /// units must stay put.
    /// </summary>
    [Fact]
    public void Nobody_changes_places_with_a_book_that_stands_nowhere()
    {
        using SmallBattle battle = new("A.b", injection: new AnyBattle());
        Spell swap = SmallBattle.Spell("enemy", new SpellOperationSrc { operation = "swap_any" });

        // Execute would cast with A, so the operation is called here with the book as its caster.
        swap.main.ExecuteMath(new(battle.match.team1.spellBook!, battle['b'].cell, swap));

        Assert.Equal((battle['A'], battle['b']), (battle[0, 0].unit, battle[2, 0].unit));
    }

    /// <summary>
    /// The caster is A in each case, and only the spell's main operation runs. The caller casts the
    /// returned record to the type that belongs to that operation.
    /// </summary>
    private static SpellOperationAction Execute(SmallBattle battle, Spell spell, char target) =>
        spell.main.ExecuteMath(new(battle['A'], battle[target].cell, spell));

    /// <summary>
    /// Needs no body because the members of the interface have default implementations.
    /// </summary>
    private sealed class AnyBattle : IBattleInjection;
}
