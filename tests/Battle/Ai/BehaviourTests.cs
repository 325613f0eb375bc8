/*
 * Checks how AI schemes become linked nodes, and that a unit's turn comes to an end whatever its
 * nodes do. The first tests give AiSchemesManager small schemes and inspect the start node that it
 * returns. Those about turns set up a SmallBattle from a line of text, in which a letter stands
 * for a unit, and run AiTurn to its end without waiting for frames. The last one checks how
 * AiContext remembers ways.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Ai.Config;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Routines;

namespace Viruzurive.Tests.Battle.Ai;

public sealed class BehaviourTests
{
    /// <summary>
    /// The usual settings of this kind of node. They apply where a node has no variant of the
    /// wanted name, as in the case "SHY".
    /// </summary>
    private static readonly AiNodeDesc kind = new() { id = "2_UseSpell", config = [Setting("CanKill", 1), Setting("TargetMinHp", 2)] };

    [Theory]
    [InlineData("BOLD", "TargetRandom:9")]
    [InlineData("SHY", "CanKill:1 TargetMinHp:2")]
    public void A_variant_replaces_the_usual_settings_as_a_whole(string variant, string settings)
    {
        AiScheme scheme = new()
        {
            id = "S",
            nodes =
            [
                new()
                {
                    name = "start",
                    id = "2_UseSpell",
                    variants = [new() { variant = "BOLD", config = [Setting("TargetRandom", 4), Setting("TargetRandom", 9)] }],
                },
            ],
        };

        AiNode start = new AiSchemesManager([scheme], new([kind])).CreateScheme("S", variant)!;

        Assert.Equal(settings, string.Join(' ', start.config.Select(setting => $"{setting.Key}:{setting.Value}")));
    }

    [Fact]
    public void Nodes_of_unknown_kinds_are_left_out_aloud()
    {
        AiScheme scheme = new()
        {
            id = "S",
            nodes =
            [
                new()
                {
                    name = "start",
                    id = "1_HasMovePoints",
                    yes = "gone",
                    no = "start",
                },
                new() { name = "gone", id = "2_Fly" },
            ],
        };

        AiNode start = new AiSchemesManager([scheme], new([])).CreateScheme("S", "")!;

        // The link to the node that was left out becomes null, while the link of the start node to
        // itself is kept.
        Assert.Equal((null, start), (start.yes, start.no));
        Assert.Equal(["AiNodeFactory.Create ~ id not found [2_Fly]"], LoggedErrors.Take());
    }

    [Fact]
    public void Nobody_goes_round_for_ever()
    {
        using SmallBattle battle = new("A.b");
        Restless node = new();
        battle['A'].aiNode = node;

        new AiTurn(battle['A'], new AiService().InitWithContext(battle.context)).Play().RunCoroutineWithoutYields();

        // Restless names itself as the next node each time, so only the limit in AiTurn ends the
        // turn, after seven runs.
        Assert.Equal(7, node.runs);
    }

    /// <summary>Unlike tokens, cells that give move points are never used up, so the search must end by itself.</summary>
    [Fact]
    public void Gathering_ends_among_cells_that_give_moves_for_ever()
    {
        // A step onto such a cell gives a move point back, so a search that only stops when the
        // points run out would go on without end.
        LandscapeObject spring = new()
        {
            id = "SPRING",
            isPassable = true,
            moveChange = 1,
            sizeX = 1,
            sizeY = 1,
        };
        using SmallBattle battle = new(
            "A~~.b",
            things: new() { ['~'] = spring },
            content: new() { aiNodes = [], aiSchemes = [new() { id = "S", nodes = [new() { name = "start", id = "2_GatherResources" }] }] },
            heroes: new() { ['A'] = SmallBattle.Fighter with { aiScheme = "S" } }
        );

        AiTurn turn = new(battle['A'], new AiService().InitWithContext(battle.context));
        turn.Play().RunCoroutineWithoutYields();

        // Getting here shows that the search has ended. The position shows that the unit did walk,
        // and didn't just give up at its starting cell.
        Assert.NotEqual(IntVector2.Zero, battle['A'].pos);
    }

    /// <summary>
    /// The registered way is known forwards and backwards. Its first part alone is not, nor is a
    /// way with the same ends but another cell between them.
    /// </summary>
    [Theory]
    [InlineData("0,0 1,0 2,0", true)]
    [InlineData("2,0 1,0 0,0", true)]
    [InlineData("0,0 1,0", false)]
    [InlineData("0,0 0,1 2,0", false)]
    public void A_way_is_known_in_both_directions(string way, bool isKnown)
    {
        using SmallBattle battle = new("A.b");
        AiContext context = new() { caster = battle['A'], used = [] };
        context.RegisterPaht(Way("0,0 1,0 2,0"));

        Assert.Equal(isKnown, context.ContainsPath(Way(way)));

        static IntVector2[] Way(string text) => [.. text.Split(' ').Select(IntVector2.ParseShortString)];
    }

    private static AiNodeKeyValue Setting(string key, int value) => new() { key = key, values = [value] };

    /// <summary>
    /// A node that always hands itself back as the next one. As Action is an iterator, its body
    /// runs when the coroutine is first advanced, so runs counts the nodes carried out and not the
    /// calls of Action.
    /// </summary>
    private sealed class Restless : AiNode
    {
        public int runs { get; private set; }

        public override IEnumerator Action(AiContext context, AiService service, Action<AiNode?, AiDebugNode?> onDone)
        {
            runs++;
            onDone(this, null);
            yield break;
        }
    }
}
