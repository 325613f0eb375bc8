namespace Viruzurive.Common.Json;

/// <summary>A fault in the game's data. The message names the file and the place in it.</summary>
public sealed class ContentException(string message, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>Nothing of the file could be read, so whatever names its records would look wrong too.</summary>
    public bool isFileLost { get; init; }
}
