/*
 * Offers one event for arena record changes, whichever storage they come from.
 */
namespace Viruzurive.Game.Metagame.Profile.Records;

public interface IArenaRegimesRecordsChangesHandler
{
    event ArenaRegimeRecordChangedDelegate OnArenaRegimeRecordChanged;
}
