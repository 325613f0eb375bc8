namespace Viruzurive.Engine.Stores;

/// <summary>Thrown when the player's data must not be touched, so that the game can't begin.</summary>
/// <param name="textId">What the player reads about it. "{PLACE}" stands for <paramref name="place"/>.</param>
public abstract class StoreException(string message, string textId, string place, Exception? cause) : Exception(message, cause)
{
    public string textId { get; } = textId;
    public string place { get; } = place;
}

/// <summary>Thrown when another game runs on the same data.</summary>
public sealed class StoreInUseException(string file, Exception cause)
    : StoreException($"The game is already running: it holds {file}.", "default/ID_PROGRESS_IN_USE", file, cause);

/// <summary>Thrown when a newer version of the game has written the data. This one can't read them, and would write over them.</summary>
public sealed class NewerStoreException(string folder)
    : StoreException($"A newer version of the game has written the data in {folder}.", "default/ID_PROGRESS_OF_NEWER_GAME", folder, null);
