using System.Text.Json.Nodes;

namespace Viruzurive.Server.Calls;

/// <summary>Server calls for the session and the time. There is only one player, so any session id is valid and never ends.</summary>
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
