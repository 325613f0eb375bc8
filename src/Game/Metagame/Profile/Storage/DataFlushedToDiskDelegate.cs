/*
 * Reports whether a flush succeeded; LocalDisk raises it after every Flush, failed ones included.
 */
namespace Viruzurive.Game.Metagame.Profile.Storage;

public delegate void DataFlushedToDiskDelegate(bool success);
