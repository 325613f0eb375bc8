namespace Viruzurive.Game.Tools.Memory;

/// <summary>What is counted from one moment to the next, a line for each kind of object.</summary>
public sealed class MemorySection
{
    public string name { get; init; } = "global";
    public string memoryState { get; set; } = "";
}
