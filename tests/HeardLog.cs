using System.Collections.Concurrent;

namespace Viruzurive.Tests;

/// <summary>What the running test writes into the log, on whichever thread. Others write into it at the same time.</summary>
internal sealed class HeardLog : IDisposable
{
    private readonly string test = TestContext.Current.Test!.UniqueID;
    private readonly ConcurrentQueue<string> heard = [];

    public HeardLog() => Log.OnWritten += Keep;

    public IEnumerable<string> lines => heard;

    public void Dispose() => Log.OnWritten -= Keep;

    private void Keep(LogLine line)
    {
        if (TestContext.Current.Test?.UniqueID == test)
            heard.Enqueue(line.Text);
    }
}
