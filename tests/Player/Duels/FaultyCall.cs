using Viruzurive.Server;

namespace Viruzurive.Tests.Player.Duels;

/// <summary>
/// Makes the server refuse a call, answer rubbish or stay silent until the time is up. Adding the original call again repairs it.
/// </summary>
internal sealed class FaultyCall(string name, ServerCall call) : IServerCalls
{
    private const float Timeout = 60;

    public FaultyCall(string name, string fault)
        : this(name, (_, reply) => Fail(fault, reply)) { }

    public IEnumerable<(string name, ServerCall call)> calls => [(name, call)];

    private static IEnumerator Fail(string fault, ServerReply reply)
    {
        if (fault == "silent")
            yield return Wait.Seconds(Timeout);
        else if (fault != "refuses")
            reply.Give(fault);
    }
}
