/*
 * Checks what a cell is worth to a walking unit and how that worth bends its path. The first test
 * puts one kind of cell beside the unit and asks a LogicPathValueCalculatorGroup with a single
 * configured reason for its value. The second gives the same kind of setting to LogicPathFinder
 * through the battle's AI nodes and looks at the chosen path.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Routines;

namespace Viruzurive.Tests.Battle.Ai;

public sealed class PathValueTests
{
    /// <summary>
    /// The worth of a cell about which the configured reason has nothing to say.
    /// </summary>
    private const int Indifferent = 1;

    private static readonly Dictionary<char, LandscapeObject> things = new()
    {
        ['*'] = new()
        {
            id = "THORNS",
            isPassable = true,
            penalty = 70,
            moveChange = -1,
            sizeX = 1,
            sizeY = 1,
        },
        ['^'] = new()
        {
            id = "HILL",
            isPassable = true,
            isTacticalCell = true,
            effect = TacticalCellEffect.nonAdjacentAttacks,
            sizeX = 1,
            sizeY = 1,
        },
    };

    /// <summary>The unit has 100 health, a bow that costs 2 fire, and 1 fire.</summary>
    [Theory]
    [InlineData('*', "Penalty", 0, 30, 0, 0)]
    [InlineData('*', "Penalty", 31, 99, 5, Indifferent)]
    [InlineData('*', "DamageMovepoints", -7, 0, 0, -7)]
    [InlineData('^', "1_NonAdjacentDamageIncrease", 8, 2, 0, 8)]
    [InlineData('^', "AdjacentDamageIncrease", 8, 2, 0, Indifferent)]
    [InlineData('^', "HealIncrease", 8, 2, 0, Indifferent)]
    [InlineData('f', "Token", 8, 3, 0, 8)]
    [InlineData('w', "9_MultiToken", 8, 3, 0, 3)]
    [InlineData('w', "EmptyCell", 4, 0, 0, Indifferent)]
    [InlineData('h', "TokenHeal", 0, 60, 6, 6)]
    [InlineData('h', "TokenHeal", 0, 50, 6, Indifferent)]
    [InlineData('.', "EmptyCell", 4, 0, 0, 4)]
    [InlineData('.', "_EmptyCell", 4, 0, 0, Indifferent)]
    public void Each_reason_has_its_say_about_its_cells(char cell, string key, int first, int second, int third, int worth)
    {
        using SmallBattle battle = new($"A{(char.IsLetter(cell) ? '.' : cell)}", things);
        battle['A'].hp = cell == 'h' ? 50 : 100;
        // 1 fire is too little for the bow's 2, so a fire token brings what the unit lacks. No
        // spell here uses water, so the water token gets the second value of MultiToken, 3 instead
        // of 8.
        battle['A'].fire = 1;
        battle['A'].spells =
        [
            SmallBattle.Spell(
                new SpellSrc
                {
                    id = "BOW",
                    input = "enemy",
                    fire = 2,
                    operations =
                    [
                        new()
                        {
                            // A reach of 4 lets the bow hit from afar, which is what the hill's
                            // nonAdjacentAttacks effect favours; the adjacent and healing reasons
                            // stay indifferent.
                            operation = "hp",
                            target = "target",
                            value = "-1",
                            shape = "rect",
                            rane_max = "4",
                        },
                    ],
                }
            ),
        ];
        TokenTypeEnum? token = cell switch
        {
            'f' => TokenTypeEnum.firePoints,
            'w' => TokenTypeEnum.waterPoints,
            'h' => TokenTypeEnum.healthPoints,
            _ => null,
        };
        if (token is { } type)
            battle.LayToken(battle[1, 0], type, power: 5);
        // The meaning of the three values depends on the key. For Penalty they are a range of
        // remaining health and the worth inside it: 100 - 70 = 30 lies in 0 to 30 but not in 31 to
        // 99. A number before the key is ignored, while a bare underscore, as in "_EmptyCell",
        // switches the reason off.
        LogicPathValueCalculatorGroup group = new(new() { id = "", config = [new() { key = key, values = [first, second, third] }] });
        AiContext context = new() { caster = battle['A'] };

        Assert.Equal(
            worth,
            group.CalcCellValue(new(context, battle['A'].cell!, 3), battle[1, 0], context, UnitStats.ChangeOf(battle[1, 0]))
        );
    }

    [Fact]
    public void A_worthless_cell_is_gone_round()
    {
        using SmallBattle battle = new(
            "...\nA*b\n...",
            things,
            content: new() { aiNodes = [new() { id = "3_PathValue", config = [new() { key = "Penalty", values = [0, 100, 0] }] }] }
        );
        // The thorns leave 100 - 70 = 30 health, which lies in the configured 0 to 100, so the
        // middle cell is worth 0.
        battle.CoverWithTokens(TokenTypeEnum.airPoints);
        LogicPathFinder finder = new(modeDeep: true);

        finder.Start(new() { caster = battle['A'] }, 5).RunCoroutineWithoutYields();
        List<IntVector2> path = finder.GetPathClosestTo(battle['b'].pos, new RandomGenerator(1));

        // The straight way would be the one step onto (1, 1). Going round takes three, for example
        // (0, 0), (1, 0), (2, 0), and the start isn't counted. Above and below are equally long,
        // so the checks hold for either side.
        Assert.Equal(3, path.Count);
        Assert.DoesNotContain(new(1, 1), path);
    }
}
