namespace Viruzurive.Game.Metagame.Profile.Platform;

/// <param name="chunks">None when the saves could not be read.</param>
public delegate void RemoteSaveReadDelegate(bool success, IReadOnlyList<IRemoteSaveChunk>? chunks);
