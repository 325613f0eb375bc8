/*
 * Joins the wave records of several arena storages into one event, so that a listener such as
 * OfflineModeRecordsReporter subscribes once.
 */
using Viruzurive.Player.Arenas;

namespace Viruzurive.PlayerView.Profile.Records;

public delegate void ArenaRegimeRecordChangedDelegate(string arenaEventId, int newRecord);

public interface IArenaRegimesRecordsChangesHandler
{
    event ArenaRegimeRecordChangedDelegate OnArenaRegimeRecordChanged;
}

public sealed class ArenaRegimesRecordsChangesHandler : ListeningObject, IArenaRegimesRecordsChangesHandler
{
    public ArenaRegimesRecordsChangesHandler(params IArenaModeStorage[] storage)
    {
        // Each pass has its own mode variable, so each pair of subscribing and unsubscribing stays
        // bound to the same storage.
        foreach (IArenaModeStorage mode in storage)
            Listen(() => mode.OnMaxAchievedWaveChanged += TellChange, () => mode.OnMaxAchievedWaveChanged -= TellChange);
    }

    public event ArenaRegimeRecordChangedDelegate? OnArenaRegimeRecordChanged;

    private void TellChange(string arenaEventId, int wave) => OnArenaRegimeRecordChanged?.Invoke(arenaEventId, wave);
}
