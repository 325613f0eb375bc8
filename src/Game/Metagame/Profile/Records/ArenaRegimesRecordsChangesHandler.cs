/*
 * Joins the record events of several arena storages into one, so that a listener need not know the
 * storages. It subscribes to each at construction and unsubscribes in Release.
 */
using Viruzurive.Game.Metagame.Arena;
using Viruzurive.Game.Metagame.Profile.Sections;

namespace Viruzurive.Game.Metagame.Profile.Records;

public sealed class ArenaRegimesRecordsChangesHandler : ObjectUnderProfiler, IArenaRegimesRecordsChangesHandler, IReleasable
{
    private readonly IArenaModeStorage[] storage;

    public ArenaRegimesRecordsChangesHandler(params IArenaModeStorage[] storage)
    {
        // The array itself is kept, not a copy: its elements must stay the same until Release, or
        // a storage would keep its subscription.
        this.storage = storage;
        foreach (IArenaModeStorage mode in storage) mode.OnMaxAchievedWaveChanged += TellChange;
    }

    public event ArenaRegimeRecordChangedDelegate? OnArenaRegimeRecordChanged;

    public void Release()
    {
        foreach (IArenaModeStorage mode in storage) mode.OnMaxAchievedWaveChanged -= TellChange;
    }

    /// <summary>
    /// Passes the id and wave on unchanged; with no listeners the change is dropped.
    /// </summary>
    private void TellChange(string arenaEventId, int wave) => OnArenaRegimeRecordChanged?.Invoke(arenaEventId, wave);
}
