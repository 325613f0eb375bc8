namespace Viruzurive.Tests;

/// <summary>Classes that look at the process's memory run one by one: whatever ran beside them would be counted too.</summary>
[CollectionDefinition(nameof(MeasuresMemory), DisableParallelization = true)]
public sealed class MeasuresMemory
{
    /// <summary>All memory that is still in use, in bytes.</summary>
    public static long Held() => GC.GetTotalMemory(forceFullCollection: true);

    /// <summary>Memory may also have shrunk, since buffers that haven't been used for a minute are freed.</summary>
    public static void AssertGrownByLessThan(long bytes, long before)
    {
        long grown = Held() - before;
        Assert.True(grown < bytes, $"{grown:N0} bytes more than before are held.");
    }
}
