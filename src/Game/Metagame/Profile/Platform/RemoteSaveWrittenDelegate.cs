/*
 * Reports whether a remote save was written, without giving a reason for failure.
 */
namespace Viruzurive.Game.Metagame.Profile.Platform;

public delegate void RemoteSaveWrittenDelegate(bool success);
