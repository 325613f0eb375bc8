using System.Text.Json.Nodes;

namespace Viruzurive.Server.Calls;

/// <summary>Who plays, and what time it is. There is one player, so his session never ends, whatever he calls it.</summary>
public sealed class SessionCalls(TimeProvider deviceTime) : ObjectUnderProfiler, IServerCalls
{
    public IEnumerable<(string name, ServerCall call)> calls =>
        [("get_new_session_token", Begin), ("check_session_expired", Check), ("get_server_time", TellTime)];

    private static IEnumerator Begin(string args, ServerReply reply)
    {
        reply.Give(new JsonObject { ["session_id"] = Guid.NewGuid().ToString() }.ToJsonString());
        yield break;
    }

    private static IEnumerator Check(string args, ServerReply reply)
    {
        reply.Give("""{"expired":false}""");
        yield break;
    }

    private IEnumerator TellTime(string args, ServerReply reply)
    {
        reply.Give(new JsonObject { ["time"] = deviceTime.GetUtcNow().ToUnixTimeMilliseconds() }.ToJsonString());
        yield break;
    }
}
