/*
 * Reports whether all saves are in sync, as a single flag for the whole set.
 */
namespace Viruzurive.Game.Metagame.Profile.Platform;

public delegate void SavesSyncStatusReceivedDelegate(bool allSavesSynced);
