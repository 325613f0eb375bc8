namespace Viruzurive.Server.Calls;

/// <summary>Server calls about sales in the shops. The server inside the game has no sales of its own.</summary>
/// <param name="sales">The list of sales as JSON, as a real server would announce it.</param>
public sealed class MarketCalls(string sales = "[]") : ObjectUnderProfiler, IServerCalls
{
    public IEnumerable<(string name, ServerCall call)> calls => [("sales_get_active", Announce)];

    private IEnumerator Announce(string args, ServerReply reply)
    {
        reply.Give(sales);
        yield break;
    }
}
