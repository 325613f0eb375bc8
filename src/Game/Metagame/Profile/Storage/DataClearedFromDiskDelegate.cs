/*
 * Reports whether a clearing reached the disk; on false, LocalDisk has put the sections back.
 */
namespace Viruzurive.Game.Metagame.Profile.Storage;

public delegate void DataClearedFromDiskDelegate(bool success);
