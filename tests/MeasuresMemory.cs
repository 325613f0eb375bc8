namespace Viruzurive.Tests;

/// <summary>Classes that look at the process's memory run one by one: whatever ran beside them would be counted too.</summary>
[CollectionDefinition(nameof(MeasuresMemory), DisableParallelization = true)]
public sealed class MeasuresMemory;
