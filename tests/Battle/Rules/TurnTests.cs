/*
 * Checks what happens between the turns of a battle: whose turn comes next, what poison, spells
 * and round limits do on the way, and how deaths and victory are settled. Battles are drawn as
 * text, with capital letters for the first team and small ones for the second. Where turns are
 * played, a unit is made active first, and then BattleSteps is created on the battle's context.
 * Its calls change the battle at once and return a record of events, so the tests compare both the
 * state and what was told about it. Deaths caused by setting health directly count only after
 * RegisterDeaths.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class TurnTests
{
    /// <summary>
    /// The spell behind poisoned cells. Its -1 is replaced by the strength of the poison when a
    /// buff is made from it, while the duration of two rounds is kept. Its target is the caster, so
    /// the sufferer has to be the caster of his own poison.
    /// </summary>
    private static readonly SpellSrc poison = new()
    {
        id = "TACTICAL_CELL_POISON",
        operations =
        [
            new()
            {
                order = 1,
                target = "caster",
                operation = "hp",
                algorithm = "abs",
                value = "-1",
                duration_round = "2",
            },
        ],
    };

    private static readonly BattleContent content = new()
    {
        spells = [poison],
        tokens = [new() { id = "FIRE", resources = [new(TokenTypeEnum.firePoints, 2)] }],
    };

    /// <summary>
    /// Three turns make a round here: d, C and A. B dies before the first change and is skipped
    /// from then on, and the slots before d in the second team cost no turns either. Nine changes
    /// are therefore three full rounds, and both teams end at round 3.
    /// </summary>
    [Fact]
    public void Teams_take_turns_and_lose_empty_slots()
    {
        using SmallBattle battle = new("ABC\n..d", content: content);
        battle.context.SetActiveUnit(battle['A']);
        BattleSteps steps = new(battle.context);
        // A lone unit has index 3 because its letter is the fourth, which leaves the slots before
        // it empty.
        Assert.Equal(3, battle.match.team2.maxIndex);

        battle['B'].hp = 0;
        // Setting the health to 0 doesn't take B out of the order; this call does.
        GameService.GameControl.RegisterDeaths(battle.context, killer: null);
        string order = string.Concat(
            Enumerable
                .Range(0, 9)
                .Select(_ =>
                {
                    steps.ChangeTurn();
                    return "ABCd".Single(sign => battle[sign] == battle.context.activeUnit);
                })
        );

        Assert.Equal("dCAdCAdCA", order);
        Assert.Equal((3, 3), (battle.match.team1.round, battle.match.team2.round));
    }

    /// <summary>
    /// A step costs one move point and takes the token of the cell entered. Two steps from 3 points
    /// leave 1, and two FIRE tokens of 2 points each give 4.
    /// </summary>
    [Fact]
    public void A_walk_eats_its_way_and_the_next_turn_fills_it_again()
    {
        using SmallBattle battle = new("A...b", content: content);
        GameService.MapGenerator.ReplaceEmptyTilesWithTokens(battle.match);
        Unit unit = battle['A'];
        battle.context.SetActiveUnit(unit);
        BattleSteps steps = new(battle.context);

        StepRecord walked = steps.EnterCell(unit, battle[1, 0]);
        steps.EnterCell(unit, battle[2, 0]);

        Assert.Equal((4, 1, new IntVector2(2, 0)), (unit.fire, unit.move, unit.pos));
        // The order is part of the check: the price of the step, the gain from the token, the
        // token's end, and the movement last.
        Assert.Equal(
            [
                new StepEvent.StatChanged(unit.id, Stat.Move, 3, 2, StatCause.Step),
                new StepEvent.StatChanged(unit.id, Stat.Fire, 0, 2, StatCause.Token),
                new StepEvent.TokenGone(0, "FIRE", new(1, 0), unit.id),
                new StepEvent.UnitMoved(unit.id, new(0, 0), new(1, 0)),
            ],
            walked.events
        );
        // A cell without its token lets no unit in, so the way back is closed until the change of
        // turn lays a new one.
        Assert.False(battle[1, 0].IsUnitPassable());

        StepRecord changed = steps.ChangeTurn();

        Assert.True(battle[1, 0].IsUnitPassable());
        // The move points are back as soon as the unit's own turn is over, not first when its next
        // one begins.
        Assert.Equal(3, unit.move);
        Assert.Equal(battle['b'].id, Assert.Single(changed.Of<StepEvent.UnitActivated>()).unit);
    }

    /// <summary>
    /// The penalty of 3 is taken on entering, 100 to 97, and again at the start of the unit's turns
    /// in rounds 1 and 2: 94, then 91. In round 3 the poison has run out and the health stays at
    /// 91.
    /// </summary>
    [Fact]
    public void A_poisoned_cell_hurts_at_once_and_in_later_rounds()
    {
        Dictionary<char, LandscapeObject> mire = new()
        {
            ['~'] = new()
            {
                id = "MIRE",
                isPassable = true,
                penalty = 3,
                penaltyEffect = FxEffectType.poison,
                sizeX = 1,
                sizeY = 1,
            },
        };
        using SmallBattle battle = new("A~.b", mire, content: content);
        GameService.MapGenerator.ReplaceEmptyTilesWithTokens(battle.match);
        Unit unit = battle['A'];
        battle.context.SetActiveUnit(unit);
        BattleSteps steps = new(battle.context);
        steps.EnterCell(unit, battle[1, 0]);
        steps.EnterCell(unit, battle[2, 0]);
        Assert.Equal(97, unit.hp);
        // The buff carries the penalty as a negative value in place of the spell's own -1. It was
        // made in round 0 and lasts two rounds, hence the target round 2.
        Assert.Equal((-3, 2, 0), (unit.buffs[0].value, unit.buffs[0].targetRound, unit.buffs[0].roundOfCreation));

        List<int> health = [];
        // The teams alternate with one unit each, so six changes give the poisoned unit three
        // turns and the list three entries.
        for (int turn = 0; turn < 6; turn++)
        {
            steps.ChangeTurn();
            if (battle.context.activeUnit == unit)
                health.Add(unit.hp);
        }
        Assert.Equal([94, 91, 91], health);
    }

    [Fact]
    public void Whoever_dies_of_a_poisoned_cell_isnt_his_own_killer()
    {
        using SmallBattle battle = new("A.b", content: content);
        Unit unit = battle['A'];
        battle.context.SetActiveUnit(unit);
        // Without the instant part the poison does nothing yet. The health is lowered to 1
        // afterwards, so the first later hit of 3 is the deadly one.
        GameService.GameControl.CreateBuffEffect(unit, 3, FxEffectType.poison, isInstant: false);
        unit.hp = 1;
        BattleSteps steps = new(battle.context);
        StepEvent.UnitDied? died = null;
        // The bound keeps the test from running forever if nobody dies. In that case the unit in
        // the comparison below is null, and the test fails.
        for (int turn = 0; turn < 6 && died is null; turn++)
            died = steps.ChangeTurn().Of<StepEvent.UnitDied>().FirstOrDefault();
        Assert.Equal((unit.id, null), (died?.unit, died?.killer));
    }

    /// <summary>
    /// The burn is counted in turns, so it strikes at the change that takes the turn away from its
    /// victim: 5 - 9 is below zero. The death must have its full effect, with the unit out of its
    /// team, a grave on its cell and the other team as winner.
    /// </summary>
    [Fact]
    public void Damage_over_time_kills_a_waiting_unit_properly()
    {
        using SmallBattle battle = new("A.b", content: content, heroes: new() { ['b'] = SmallBattle.Fighter with { Hitpoints = 5 } });
        Unit victim = battle['b'];
        Spell burn = SmallBattle.Spell(
            "none",
            new SpellOperationSrc
            {
                target = "all_enemy",
                operation = "hp",
                algorithm = "abs",
                value = "-9",
                duration_turn = "3",
            }
        );
        battle.context.SetActiveUnit(victim);
        victim.RegisterBuff(
            new()
            {
                caster = battle['A'],
                target = victim,
                spell = burn,
                value = -9,
                targetTurn = 3,
            }
        );

        StepRecord changed = new BattleSteps(battle.context).ChangeTurn();

        Assert.Equal((battle.match.team1, 0, true), (battle.context.winner, battle.match.team2.units.Count, battle[2, 0].graveBlocker));
        Assert.Equal(victim.id, Assert.Single(changed.Of<StepEvent.UnitDied>()).unit);
        // The victory is told last, after the death that brought it about.
        Assert.Equal(new StepEvent.TeamWon(battle.match.team1.id), changed.events[^1]);
    }

    /// <summary>
    /// The first change leads to b, still in round 0. The second would bring A into round 1, which
    /// is the limit, so the limit is reported for A's team and no unit is activated.
    /// </summary>
    [Fact]
    public void The_turn_ends_at_the_limit_of_rounds()
    {
        using SmallBattle battle = new("A.b", content: content);
        battle.match.SetRoundsToLose(1);
        battle.context.SetActiveUnit(battle['A']);
        BattleSteps steps = new(battle.context);

        Assert.Empty(steps.ChangeTurn().Of<StepEvent.RoundsLimitReached>());
        StepRecord last = steps.ChangeTurn();

        Assert.Equal(battle.match.team1.id, Assert.Single(last.Of<StepEvent.RoundsLimitReached>()).team);
        Assert.Empty(last.Of<StepEvent.UnitActivated>());
    }

    /// <summary>
    /// The rows are one sequence and can't be reordered, because a call that answers yes remembers
    /// the round. That is why the second (3, 3) gives no, and (4, 4) gives yes again.
    /// </summary>
    [Fact]
    public void A_new_round_is_told_once_when_both_teams_have_come_to_it()
    {
        using SmallBattle battle = new("A.b");
        (int First, int Second, bool Told)[] rounds = [(3, 4, false), (3, 3, true), (3, 3, false), (4, 3, false), (4, 4, true)];
        foreach ((int first, int second, bool told) in rounds)
        {
            (battle.match.team1.round, battle.match.team2.round) = (first, second);
            Assert.Equal(told, battle.match.NeedNewRoundShow());
        }
    }

    /// <summary>
    /// The battle's bonus of -5 takes the place of the spell's -1. It strikes once at the start,
    /// 100 to 95, and once more when two changes of turn have completed the round, 95 to 90.
    /// </summary>
    [Fact]
    public void Some_battles_hurt_everybody_at_the_start_of_every_round()
    {
        SpellSrc everybody = new()
        {
            id = "MOD_EVERY_ROUND_HIT",
            operations =
            [
                new()
                {
                    order = 1,
                    target = "all",
                    operation = "hp.stat",
                    algorithm = "abs",
                    value = "-1",
                },
            ],
        };
        using SmallBattle battle = new("A.b", content: content with { spells = [everybody] }, injection: new AnyBattle());
        battle.match.SetRoundStartHpBonus(-5);
        battle.context.SetActiveUnit(battle['A']);
        BattleSteps steps = new(battle.context);

        steps.Start();
        Assert.Equal((95, 95), (battle['A'].hp, battle['b'].hp));
        for (int turn = 0; turn < 2; turn++)
            steps.ChangeTurn();

        Assert.Equal((90, 90), (battle['A'].hp, battle['b'].hp));
        // The hit is cast by the battle itself, so it must not appear among the spells the team
        // has used.
        Assert.Empty(battle.match.team1.spellBook!.usedSpells);
        // The -5 must not be written into the shared spell, which would carry it over to later
        // casts.
        Assert.Equal(-1, GameService.SpellManager.GetById("MOD_EVERY_ROUND_HIT")!.main.value);
    }

    /// <summary>The unit's lasting healing spell works only after the damage, which is too late to save it.</summary>
    [Fact]
    public void Whom_a_rounds_beginning_kills_loses_his_turn_and_stays_dead()
    {
        SpellSrc everybody =
                new()
                {
                    id = "MOD_EVERY_ROUND_HIT",
                    operations =
                    [
                        new()
                        {
                            order = 1,
                            target = "all",
                            operation = "hp.stat",
                            algorithm = "abs",
                            value = "-1",
                        },
                    ],
                },
            healing =
                new()
                {
                    id = "HEALING",
                    operations =
                    [
                        new()
                        {
                            order = 1,
                            target = "caster",
                            operation = "hp.stat",
                            algorithm = "abs",
                            value = "50",
                            duration_round = "3",
                        },
                    ],
                };
        using SmallBattle battle = new("AC.b", content: content with { spells = [everybody, healing] }, injection: new AnyBattle());
        // C is there to keep the first team alive. Without it A's death would end the battle.
        battle.context.SetActiveUnit(battle['A']);
        BattleSteps steps = new(battle.context);
        steps.Start();
        Unit first = battle['A'];
        first.RegisterBuff(
            new()
            {
                caster = first,
                target = first,
                spell = GameService.SpellManager.GetById("HEALING")!,
                value = 50,
                targetRound = 3,
            }
        );
        // Set after the start, so that the opening of round 0 doesn't strike with it. At the next
        // round 3 - 5 kills the unit, and a healing of 50 applied afterwards would bring it back
        // above zero.
        battle.match.SetRoundStartHpBonus(-5);
        first.hp = 3;
        // The shown round leaves 0 when both teams have come to round 1, which is when the hit
        // falls.
        while (battle.match.lastShownRound == 0)
            steps.ChangeTurn();

        Assert.True(first.dead);
        Assert.DoesNotContain(first, battle.match.team1.units);
    }

    /// <summary>
    /// The unit is killed at the start of its turn by a buff or by a spell of its own. Everything
    /// that would follow must then be left out: a healing spell, an attack on the enemies and
    /// regeneration. The unit c keeps the second team in the battle.
    /// </summary>
    [Theory]
    [InlineData("poison")]
    [InlineData("own spell")]
    public void Whom_his_own_turns_beginning_kills_stays_dead(string cause)
    {
        using SmallBattle battle = new("A.bc", content: content);
        Unit victim = battle['b'];
        SpellOperationSrc harm = new()
        {
            target = "caster",
            operation = "hp",
            algorithm = "abs",
            value = "-200",
        };
        // The round of creation lies before round 0, so the victim's first turn already counts as
        // a later one and the buff strikes there.
        if (cause == "poison")
            victim.RegisterBuff(
                new()
                {
                    caster = battle['A'],
                    target = victim,
                    spell = SmallBattle.Spell("none", harm with { duration_round = "3" }),
                    value = -200,
                    targetRound = 3,
                    roundOfCreation = -1,
                }
            );
        else
            victim.spells.Add(
                SmallBattle.Spell(
                    new SpellSrc
                    {
                        id = "RECKLESS",
                        input = "none",
                        spell_type = SpellSrc.SpellType.ROUND_START,
                        operations = [harm],
                    }
                )
            );
        // Added after the deadly spell, so its turn comes later. If it still worked, 100 - 200 +
        // 500 would leave the dead unit with health again.
        victim.spells.Add(
            SmallBattle.Spell(
                new SpellSrc
                {
                    id = "BANDAGE",
                    input = "none",
                    spell_type = SpellSrc.SpellType.ROUND_START,
                    operations = [harm with { value = "500" }],
                }
            )
        );
        victim.spells.Add(
            SmallBattle.Spell(
                new SpellSrc
                {
                    id = "REVENGE",
                    input = "none",
                    spell_type = SpellSrc.SpellType.ROUND_START,
                    operations = [harm with { target = "all_enemy", value = "-5" }],
                }
            )
        );
        victim.regeneration = 500;
        battle.context.SetActiveUnit(battle['A']);

        StepRecord changed = new BattleSteps(battle.context).ChangeTurn();

        Assert.Equal(victim.id, Assert.Single(changed.Of<StepEvent.UnitDied>()).unit);
        Assert.True(victim.dead);
        Assert.DoesNotContain(victim, battle.match.units);
        // Full health shows that the victim's REVENGE, worth -5 to every enemy, was not cast after
        // its death.
        Assert.Equal(100, battle['A'].hp);
    }

    /// <summary>
    /// With nobody left on either side there is no draw here: the first team wins, and the dead are
    /// listed with its unit first.
    /// </summary>
    [Fact]
    public void Both_sides_fallen_at_once_the_first_has_won()
    {
        using SmallBattle battle = new("A.b");
        battle['A'].hp = battle['b'].hp = 0;
        GameService.GameControl.RegisterDeaths(battle.context, killer: null);
        Assert.Equal(battle.match.team1, battle.context.winner);
        Assert.Equal([battle['A'], battle['b']], battle.context.deadUnits);
    }

    /// <summary>
    /// A defeat of the player's team names no winner while the tutorial is unfinished. The team is
    /// marked for revival instead.
    /// </summary>
    [Fact]
    public void Before_the_end_of_the_tutorial_the_players_team_is_revived()
    {
        using SmallBattle battle = new("A.b", injection: new Tutorial());
        battle['A'].hp = 0;
        GameService.GameControl.RegisterDeaths(battle.context, killer: null);
        Assert.Equal((null, battle.match.team1), (battle.context.winner, battle.context.teamToRevive));
    }

    private sealed class Tutorial : IBattleInjection
    {
        public bool mainTutorialCompleted => false;
    }

    /// <summary>
    /// Leaves every member at the interface's default.
    /// </summary>
    private sealed class AnyBattle : IBattleInjection;
}
