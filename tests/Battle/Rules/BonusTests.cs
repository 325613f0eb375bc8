/*
 * Checks the bonuses that fighters give each other by race and class. The table in levels holds
 * one row, for level 1, and Hero makes fighters of that level with a chosen race and job. Race
 * bonuses act across the whole field, class bonuses only between neighbours, so the latter tests
 * move a unit with SetPos and read the values again.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class BonusTests
{
    private static readonly BattleContent levels = new()
    {
        kindredLevels =
        [
            new()
            {
                level = 1,
                raceHuman = 2,
                raceUndead = -3,
                classTank = 4,
                classDDPercent = -50,
            },
        ],
    };

    /// <summary>
    /// initialLevel must match the level of the row in levels. Luck starts at 10 so that a loss of
    /// 3 can be seen.
    /// </summary>
    private static HeroPropertiesSrc Hero(string race, string job) =>
        SmallBattle.Fighter with
        {
            initialLevel = 1,
            raceName = race,
            className = job,
            luck = 10,
        };

    [Fact]
    public void Humans_strengthen_each_other_and_the_undead_spoil_the_luck_of_their_enemies()
    {
        using SmallBattle battle = new(
            "ABC..ud",
            content: levels,
            heroes: new()
            {
                ['A'] = Hero("HUMAN", ""),
                ['B'] = Hero("HUMAN", ""),
                ['C'] = Hero("HUMAN", ""),
                ['u'] = Hero("UNDEAD", ""),
                ['d'] = Hero("ELF", ""),
            }
        );
        // Each human gets 2 from each of the two others and nothing from itself: 1 + 2 * 2 = 5,
        // where counting itself would give 7. The one undead takes 3 luck from each enemy.
        Assert.All("ABC", sign => Assert.Equal((1 + 2 * 2, 10 - 3), (battle[sign].might, battle[sign].luck)));
        Assert.All("ud", sign => Assert.Equal((1, 10), (battle[sign].might, battle[sign].luck)));
    }

    [Fact]
    public void A_tank_guards_only_those_beside_it()
    {
        using SmallBattle battle = new("AB.c\n....", content: levels, heroes: new() { ['A'] = Hero("", "TANK") });
        Assert.Equal((0, 4, 0), (battle['A'].inputDamageBonus, battle['B'].inputDamageBonus, battle['c'].inputDamageBonus));

        // The last row of the drawing is y = 0, so A now stands directly below c and away from B.
        // B loses its 4, and c gets nothing although it is beside the tank, because it is an
        // enemy.
        battle['A'].SetPos(new(3, 0));

        Assert.Equal((0, 0), (battle['B'].inputDamageBonus, battle['c'].inputDamageBonus));
    }

    [Fact]
    public void A_titan_feels_a_neighbour_of_its_further_cells_once()
    {
        HeroPropertiesSrc titan = SmallBattle.Fighter with
        {
            titan = true,
            titanPlacement = TitanPlacement.CELL_2x2,
            speed = 0,
            regeneration = 10,
        };
        BattleContent content = levels with
        {
            titans =
            [
                new()
                {
                    // The blocks are offsets from the titan's own cell, which isn't listed. With t
                    // on (0, 0) it also fills (1, 0), (0, 1) and (1, 1).
                    placement = TitanPlacement.CELL_2x2,
                    directions = [new() { dir = new(1, 0), blocks = [new(1, 0), new(0, 1), new(1, 1)] }],
                },
            ],
        };
        using SmallBattle battle = new("....\nt..A", content: content, heroes: new() { ['t'] = titan, ['A'] = Hero("", "DD") });
        Assert.Equal(10, battle['t'].regeneration);

        // From (3, 0) to (2, 0), A comes to stand beside the titan's block on (1, 0), not beside
        // its own cell. The -50 percent then halves 10 to 5; counted twice it would leave 0.
        battle['A'].SetPos(new(2, 0));

        Assert.Equal(5, battle['t'].regeneration);
    }

    [Fact]
    public void Names_are_told_apart_by_case() =>
        Assert.Equal(
            (Kindred.Name.RACE_HUMAN, Kindred.Name.NONE, "INTERNAL_NOMADS"),
            (Kindred.Get("HUMAN"), Kindred.Get("human"), Kindred.GetEffectName(Kindred.Name.NOMADS))
        );
}
