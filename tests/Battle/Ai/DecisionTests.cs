/*
 * Plays one bot turn on a hand-drawn field and checks what came of it. Start builds the field from
 * a text drawing, gives every letter the same fighter with the scheme under test, and makes 'A'
 * the active unit. The AI nodes and schemes come from the game's data, while the spells are those
 * passed in, so damage and healing can be reckoned exactly. Play then lets the bot act for the
 * active unit and returns the recorded steps.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Battle.Ai;

/// <summary>Small positions in which everybody can see what has to be done. The characters of play are the game's own.</summary>
public sealed class DecisionTests
{
    private static readonly BattleContent game = BattleContent.Load(ContentFolder.Find());

    private static readonly SpellSrc blow = Spell("BLOW", cost: 3, "enemy", reach: 1, "hp", -30);
    private static readonly SpellSrc slap = Spell("SLAP", cost: 1, "enemy", reach: 1, "hp", -10);
    private static readonly SpellSrc balm = Spell("BALM", cost: 3, "ally", reach: 3, "hp", 30);

    /// <summary>
    /// Read from the loaded data, so a scheme added there becomes a test case without any change
    /// here.
    /// </summary>
    public static TheoryData<string> schemes => [.. game.aiSchemes.Select(scheme => scheme.id)];

    [Theory]
    [MemberData(nameof(schemes))]
    public void Kills_whom_it_can(string scheme)
    {
        using SmallBattle battle = Start("a....\nbA...\nc....", scheme, blow, slap);
        // 3 fire pays for one BLOW (30) or three SLAPs (3 x 10); either is enough for the 25
        // health of b.
        battle['A'].fire = 3;
        battle['b'].hp = 25;
        battle['c'].hp = 60;

        Play(battle);

        Assert.True(battle['b'].dead);
    }

    [Fact]
    public void Heals_the_friend_who_needs_it_most()
    {
        using SmallBattle battle = Start("B....\n.A..b\nC....", "HEALER", balm);
        battle['A'].fire = 3;
        battle['B'].hp = 90;
        battle['C'].hp = 20;

        Play(battle);

        // One BALM takes C from 20 to 50. A cast on B would leave C at 20, and a second one on C
        // would make it 80.
        Assert.Equal(50, battle['C'].hp);
    }

    [Theory]
    [InlineData("MELEE")]
    [InlineData("RANGED")]
    [InlineData("GUARDIAN")]
    public void Gathers_until_it_can_pay_and_casts_in_the_same_turn(string scheme)
    {
        using SmallBattle battle = Start("A....b", scheme, blow);
        // BLOW reaches 1 cell, so A must cross the four cells between, which hold fire tokens, and
        // 6 moves are enough for that. One BLOW then takes b from 100 to 70.
        battle['A'].move = 6;

        Play(battle);

        Assert.Equal(70, battle['b'].hp);
    }

    [Theory]
    [MemberData(nameof(schemes))]
    public void Never_walks_back_where_it_came_from(string scheme)
    {
        using SmallBattle battle = Start(".......\nA.b....\n.......\n.......", scheme, blow);
        battle['A'].move = 8;
        // The start counts as visited, so stepping back onto it is a repeat as well.
        List<IntVector2> way = [battle['A'].pos];

        foreach (StepEvent.UnitMoved step in Play(battle).Of<StepEvent.UnitMoved>())
            way.Add(step.to);

        Assert.Equal(way.Count, way.Distinct().Count());
    }

    private static SmallBattle Start(string field, string scheme, params SpellSrc[] spells)
    {
        // The two blanks make sure that ids[0] and ids[1] exist when a test passes a single spell.
        // A third spell would be in the content but in no command of the fighter.
        string[] ids = [.. spells.Select(spell => spell.id), "", ""];
        HeroPropertiesSrc fighter = SmallBattle.Fighter with { aiScheme = scheme, command1 = ids[0], command2 = ids[1] };
        // ToDictionary throws on a repeated key, so a letter may stand only once in the drawing.
        // An 'A' is needed too, as it becomes the active unit below.
        SmallBattle battle = new(
            field,
            heroes: field.Where(char.IsLetter).ToDictionary(sign => sign, _ => fighter),
            content: new()
            {
                aiNodes = game.aiNodes,
                aiSchemes = game.aiSchemes,
                spells = spells,
            },
            injection: new WarmodeSimulatorInjection()
        );
        battle.CoverWithTokens(TokenTypeEnum.firePoints);
        battle.context.SetActiveUnit(battle['A']);
        return battle;
    }

    private static StepRecord Play(SmallBattle battle) => StepRecorder.Record(battle.match, () => BotBattle.PlayUnit(battle.context));

    private static SpellSrc Spell(string id, int cost, string input, int reach, string operation, int value) =>
        new()
        {
            id = id,
            fire = cost,
            input = input,
            operations =
            [
                new()
                {
                    order = 1,
                    target = "target",
                    shape = "rect",
                    range = "0",
                    rane_max = reach.ToString(),
                    operation = operation,
                    algorithm = "abs",
                    value = value.ToString(),
                },
            ],
        };
}
