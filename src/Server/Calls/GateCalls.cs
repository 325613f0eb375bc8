namespace Viruzurive.Server.Calls;

/// <summary>Server calls about the player's own gate. No attackers wait there while he plays.</summary>
public sealed class GateCalls : ObjectUnderProfiler, IServerCalls
{
    public IEnumerable<(string name, ServerCall call)> calls =>
        [
            ("pvp_async_get_possible_defenders", static (_, reply) => Answer(reply, "[]")), // everybody may
            ("pvp_async_battle_exists", static (_, reply) => Answer(reply, """{"exists":0}""")),
            ("move_user_opponents_range_right", static (_, reply) => Answer(reply, "")), // money changes nobody's opponents
        ];

    private static IEnumerator Answer(ServerReply reply, string json)
    {
        reply.Give(json);
        yield break;
    }
}
