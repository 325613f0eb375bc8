using System.Collections.Concurrent;
using System.Reflection;
using Xunit.v3;

[assembly: Viruzurive.Tests.LoggedErrors]

namespace Viruzurive.Tests;

/// <summary>An error in the log fails the test that was running. A test that provokes one takes it.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class LoggedErrors : BeforeAfterTestAttribute
{
    private static readonly ConcurrentDictionary<string, ConcurrentQueue<string>> errors = [];

    static LoggedErrors() => Log.OnWritten += Keep;

    /// <summary>The errors that the running test has caused so far. They count as expected.</summary>
    public static IReadOnlyList<string> Take() => errors.TryRemove(Running()!, out ConcurrentQueue<string>? lines) ? [.. lines] : [];

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        if (errors.TryRemove(test.UniqueID, out ConcurrentQueue<string>? lines))
            Assert.Fail("The log has errors:\n" + string.Join('\n', lines));
    }

    private static void Keep(LogLine line)
    {
        if (line.Level == LogLevel.Error && Running() is { } test)
            errors.GetOrAdd(test, _ => []).Enqueue(line.Text);
    }

    // The current test is also known on the threads that it starts.
    private static string? Running() => TestContext.Current.Test?.UniqueID;
}
