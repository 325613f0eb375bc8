/*
 * Keeps one marker flag per regime in the preferences and announces its changes. A new tower or
 * arena record sets the flag, and opening the regime's list of top players clears it. The three
 * event handlers meet in Set, which stores the flag and then raises the event. Subscriptions last
 * from construction until Release.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Input;
using Viruzurive.Game.Metagame.City.Tower;
using Viruzurive.Game.Metagame.Profile.Sections;

namespace Viruzurive.Game.Metagame.Profile.Records;

public sealed class RecordsMarkerStateProvider : ObjectUnderProfiler, IRecordsMarkerStateProvider, IReleasable
{
    private readonly ITopPlayersList topPlayersList;
    private readonly ITowerStorage towerStorage;
    private readonly IArenaRegimesRecordsChangesHandler arenaRegimesRecordsChangesHandler;
    private readonly IPreferences preferences;

    public RecordsMarkerStateProvider(
        ITopPlayersList topPlayersList,
        ITowerStorage towerStorage,
        IArenaRegimesRecordsChangesHandler arenaRegimesRecordsChangesHandler,
        IPreferences preferences)
    {
        (this.topPlayersList, this.towerStorage) = (topPlayersList, towerStorage);
        (this.arenaRegimesRecordsChangesHandler, this.preferences) = (arenaRegimesRecordsChangesHandler, preferences);
        topPlayersList.OnOpened += HideMarker;
        towerStorage.OnMaxAchievedLevelChanged += ShowTowerMarker;
        arenaRegimesRecordsChangesHandler.OnArenaRegimeRecordChanged += ShowArenaMarker;
    }

    public event RecordsMarkerStateChangedDelegate? OnMarkerStateChanged;

    /// <summary>
    /// True means that the marker is shown. A regime with no stored flag also gives true, so its
    /// marker shows until its list is first opened.
    /// </summary>
    public bool RecordsSeenAfterUpdate(string regimeId) => preferences.GetBool(Key(regimeId), true);

    public void Release()
    {
        topPlayersList.OnOpened -= HideMarker;
        towerStorage.OnMaxAchievedLevelChanged -= ShowTowerMarker;
        arenaRegimesRecordsChangesHandler.OnArenaRegimeRecordChanged -= ShowArenaMarker;
    }

    /// <summary>
    /// The prefix keeps these flags apart from other preferences: regime "a" is stored under
    /// "RMS_a". Changing it would orphan the stored flags and bring the markers back.
    /// </summary>
    private static string Key(string regimeId) => "RMS_" + regimeId;

    private void HideMarker(string regimeId) => Set(regimeId, false);
    /// <summary>
    /// The tower's event carries no id, so the fixed table id is used; an arena's event id serves
    /// as the regime id itself.
    /// </summary>
    private void ShowTowerMarker() => Set(RecordsTables.Tower, true);
    private void ShowArenaMarker(string arenaEventId, int newRecord) => Set(arenaEventId, true);

    private void Set(string regimeId, bool shown)
    {
        // Stored before the event is raised, so a handler that asks RecordsSeenAfterUpdate gets
        // the new value. The event is raised even when the flag stays the same.
        preferences.SetBool(Key(regimeId), shown);
        OnMarkerStateChanged?.Invoke(regimeId, shown);
    }
}
