namespace Viruzurive.Game.Tools.Memory;

/// <summary>Counts objects from one moment to the next, with a line for each kind.</summary>
public sealed class MemorySection
{
    public string name { get; init; } = "global";
    public string memoryState { get; set; } = "";
}
