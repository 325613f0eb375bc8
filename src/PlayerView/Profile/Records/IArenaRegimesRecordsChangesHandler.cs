/*
 * Announces a new arena record by the id of the arena event.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public delegate void ArenaRegimeRecordChangedDelegate(string arenaEventId, int newRecord);

public interface IArenaRegimesRecordsChangesHandler
{
    event ArenaRegimeRecordChangedDelegate OnArenaRegimeRecordChanged;
}
