/*
 * Answers four server calls about duels with fixed text, of which only the history has real
 * content. Say wraps a text into a call that ignores its first argument, and Answer hands the text
 * to the reply once the call is run.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Server;

namespace Viruzurive.Gallery.Pages.Campaign;

internal sealed class SampleTowns(int now) : IServerCalls
{
    public IEnumerable<(string name, ServerCall call)> calls =>
    [
        ("pvp_async_battle_exists", Say("""{"exists":0}""")), ("pvp_async_finish_interrupted_battles", Say("")), ("pvp_async_get_earliest_battle_result", Say("")), ("pvp_async_get_history", Say(History())),
    ];

    private static ServerCall Say(string answer) => (_, reply) => Answer(reply, answer);

    /// <summary>
    /// As an iterator it gives the reply only when it is first advanced, and then ends without
    /// waiting.
    /// </summary>
    private static IEnumerator Answer(ServerReply reply, string answer)
    {
        reply.Give(answer);
        yield break;
    }

    /// <summary>
    /// City, defenders, bonus, info and the list of attacks are each JSON written as a string
    /// inside other JSON, so a reader has to parse layer by layer. A battle without a bonus gets an
    /// empty string.
    /// </summary>
    private string History()
    {
        (string city, int rank, string[] team, string bonus, bool won, int points, int hours)[] battles =
        [
            ("Left Boot", 23, ["BORRAK", "WREN", "IRIAM"], "SOUP", true, 36, 0), ("Upper Yawning", 27, ["VELL", "MOREL", "ORLEN"], "OVERTIME", false, -15, 2), ("Spare Wheel", 25, ["ZAFIRA", "ALDOUS"], "", true, 30, 30),
            ("Nine Cats", 21, ["SIGRUN", "WREN", "VELL"], "CURTAINS", true, 30, 80),
        ];
        // Time is in milliseconds: 2 hours ago is now less 7,200, times 1000. The long factor
        // keeps the product from overflowing an int.
        string list = JsonSerializer.Serialize(battles.Select(battle => new JsonObject
        {
            ["info"] = new JsonObject
            {
                ["city"] = new JsonObject { ["n"] = battle.city, ["i"] = 7 }.ToJsonString(), ["rank"] = battle.rank,
                ["defenders"] = JsonSerializer.Serialize(battle.team.Select(hero => new JsonObject { ["id"] = hero, ["level"] = 12 })),
                ["bonus"] = battle.bonus.Length > 0 ? new JsonObject { ["id"] = battle.bonus, ["level"] = 2 }.ToJsonString() : "",
            }.ToJsonString(),
            ["victory"] = battle.won, ["points"] = battle.points, ["time"] = (now - battle.hours * 3600) * 1000L,
        }));
        return new JsonObject { ["attacks"] = list, ["defends"] = "[]" }.ToJsonString();
    }
}
