namespace Viruzurive.Engine.Stores;

/// <summary>Another game runs on the same data.</summary>
public sealed class StoreInUseException(string file, Exception cause) : Exception($"The game is already running: it holds {file}.", cause);
