/*
 * Checks that a copied match can be played and changed while the match it came from stays the
 * same. Battle builds the field with two allies, a titan and fire tokens, and each test clones its
 * match. A shallow copy shares the random sequence and is handed back with Release, while a deep
 * one has a generator and a pool holder of its own. Units, cells and buffs of a copy must refer to
 * each other and never to those of the match, so tests look them up through the copy.
 */
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class CopyTests
{
    /// <summary>
    /// The only token gives 2 fire, so one gathered token is easy to recognise. The titan's blocks
    /// are the three cells that it covers besides its own.
    /// </summary>
    private static readonly BattleContent content = new()
    {
        tokens = [new() { id = "FIRE", resources = [new(TokenTypeEnum.firePoints, 2)] }],
        titans =
        [
            new()
            {
                placement = TitanPlacement.CELL_2x2,
                directions = [new() { dir = new(1, 0), blocks = [new(1, 0), new(0, 1), new(1, 1)] }],
            },
        ],
    };

    /// <summary>
    /// A stands at (0, 2), B at (3, 0), and the titan covers (0, 0) to (1, 1). The caller owns the
    /// battle and disposes it.
    /// </summary>
    private static SmallBattle Battle()
    {
        HeroPropertiesSrc titan = SmallBattle.Fighter with { titan = true, titanPlacement = TitanPlacement.CELL_2x2, speed = 0 };
        SmallBattle battle = new("A...\n....\nt..B", content: content, heroes: new() { ['t'] = titan });
        GameService.MapGenerator.ReplaceEmptyTilesWithTokens(battle.match);
        return battle;
    }

    [Fact]
    public void A_copy_is_played_without_touching_the_match()
    {
        using SmallBattle battle = Battle();
        Unit unit = battle['A'];
        Spell spell = SmallBattle.Spell(
            "none",
            new SpellOperationSrc
            {
                target = "caster",
                operation = "hp",
                duration_turn = "2",
            }
        );
        unit.RegisterBuff(
            new()
            {
                caster = battle['B'],
                target = unit,
                spell = spell,
                value = -5,
                targetTurn = 2,
            }
        );

        // The match is copied twice, since a copy that was given back is used again for the next one.
        for (int i = 0; i < 2; i++)
        {
            // In the second round anything left over from the first, such as the cleared buffs or
            // the removed B, would make the checks below fail.
            Match copy = battle.match.Clone(deep: false);
            Unit twin = copy.GetUnitById(unit)!;
            Assert.Equal((unit.id, unit.hp, unit.slotId, unit.pos), (twin.id, twin.hp, twin.slotId, twin.pos));
            Buff buff = Assert.Single(twin.buffs);
            // Caster and target of the buff must be the units of the copy, or its ticks would hurt
            // the real ones.
            Assert.Equal((copy.GetUnitById(battle['B']), twin, true), (buff.caster, buff.target, buff.isInstant));

            // The twin steps from (0, 2) to (1, 2) and gathers the token there, which accounts for
            // its 2 fire.
            GameService.GameControl.MovePlayerLogicInstant(copy.ground.GetCell(1, 2)!, twin, pickupToken: true);
            twin.hp -= 30;
            twin.AddUsedSpell("ANY");
            twin.buffs.Clear();
            // B has to be looked up before it is removed from the team.
            copy.GetUnitById(battle['B'])!.hp = 0;
            copy.team1.RemoveUnitById(battle['B'].id);
            Assert.Equal(2, twin.fire);
            copy.Release();
        }

        Assert.Equal((100, 0, 0, 2), (unit.hp, unit.fire, unit.usedSpells.Count, battle.match.team1.units.Count));
        // The real unit still stands on its cell, and the token that the twin took still lies at
        // (1, 2).
        Assert.Equal((unit, true), (battle[0, 2].unit, battle[1, 2].token is not null));
        Assert.Single(unit.buffs);
    }

    [Fact]
    public void The_further_cells_of_a_titan_know_its_copy()
    {
        using SmallBattle battle = Battle();
        Match copy = battle.match.Clone(deep: true);
        Unit titan = copy.GetUnitById(battle['t'])!;
        // Only the further cells of a titan have a unitRef; cells where a unit's own position lies
        // have none. That gives three: (1, 0), (0, 1) and (1, 1).
        foreach (GroundCell cell in copy.ground.cells)
            Assert.Equal(battle[cell.pos.x, cell.pos.y].unitRef is null ? null : titan, cell.unitRef);
        Assert.Equal(3, copy.ground.cells.Count(cell => cell.unitRef == titan));
        Assert.False(copy.ground.GetCell(1, 1)!.IsUnitPassable());
    }

    /// <summary>
    /// With a shared generator each draw in the copy also moves the match on in its sequence. A
    /// deep copy leaves that sequence alone.
    /// </summary>
    [Fact]
    public void A_shallow_copy_draws_from_the_same_sequence_and_a_deep_one_from_its_own()
    {
        using SmallBattle battle = Battle();
        Assert.Same(battle.match.randomGenerator, battle.match.Clone(deep: false).randomGenerator);
        Match deep = battle.match.Clone(deep: true);
        Assert.NotSame(battle.match.randomGenerator, deep.randomGenerator);
        Assert.NotSame(battle.match.poolHolder, deep.poolHolder);
    }

    [Fact]
    public void Copying_makes_no_garbage()
    {
        using SmallBattle battle = Battle();
        // The first hundred copies fill the pools, so that the measured hundred can live on what
        // was given back.
        Copy(100);
        Assert.Equal(0, Garbage.Of(() => Copy(100)));

        void Copy(int times)
        {
            for (int i = 0; i < times; i++)
                battle.match.Clone(deep: false).Release();
        }
    }
}
