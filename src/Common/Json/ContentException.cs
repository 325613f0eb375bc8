namespace Viruzurive.Common.Json;

/// <summary>A fault in the game's data. The message names the file and the place in it.</summary>
public sealed class ContentException(string message, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>Whether nothing of the file could be read. Ids that name its records are then not reported as dead.</summary>
    public bool isFileLost { get; init; }
}
