/*
 * Keeps, for each table of records, a stored flag that tells whether its marker is shown. A new
 * tower level or a changed arena record sets the flag, and opening the table clears it. Each of
 * these handlers ends in Set, which stores the flag and raises OnMarkerStateChanged, so a widget
 * can read the state once and then follow the event.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.Tower;

namespace Viruzurive.PlayerView.Profile.Records;

/// <param name="recordsSeen">Whether the marker is shown.</param>
public delegate void RecordsMarkerStateChangedDelegate(string regimeId, bool recordsSeen);

public interface IRecordsMarkerStateProvider
{
    event RecordsMarkerStateChangedDelegate OnMarkerStateChanged;

    /// <returns>Whether the marker is shown: there is a record that the player has not looked at.</returns>
    bool RecordsSeenAfterUpdate(string regimeId);
}

public sealed class RecordsMarkerStateProvider : ListeningObject, IRecordsMarkerStateProvider
{
    private readonly IPreferences preferences;

    public RecordsMarkerStateProvider(
        ITopPlayersList topPlayersList,
        ITowerStorage towerStorage,
        IArenaRegimesRecordsChangesHandler arenaRegimesRecordsChangesHandler,
        IPreferences preferences
    )
    {
        this.preferences = preferences;
        Listen(() => topPlayersList.OnOpened += HideMarker, () => topPlayersList.OnOpened -= HideMarker);
        Listen(
            () => towerStorage.OnMaxAchievedLevelChanged += ShowTowerMarker,
            () => towerStorage.OnMaxAchievedLevelChanged -= ShowTowerMarker
        );
        Listen(
            () => arenaRegimesRecordsChangesHandler.OnArenaRegimeRecordChanged += ShowArenaMarker,
            () => arenaRegimesRecordsChangesHandler.OnArenaRegimeRecordChanged -= ShowArenaMarker
        );
    }

    public event RecordsMarkerStateChangedDelegate? OnMarkerStateChanged;

    /// <summary>
    /// The default of true shows the marker for a table with no stored flag, such as one never
    /// opened.
    /// </summary>
    public bool RecordsSeenAfterUpdate(string regimeId) => preferences.GetBool(Key(regimeId), true);

    /// <summary>
    /// The prefix is part of the stored keys: changing it would lose the saved flags.
    /// </summary>
    private static string Key(string regimeId) => "RMS_" + regimeId;

    private void HideMarker(string regimeId) => Set(regimeId, false);

    private void ShowTowerMarker() => Set(RecordsTables.Tower, true);

    private void ShowArenaMarker(string arenaEventId, int newRecord) => Set(arenaEventId, true);

    private void Set(string regimeId, bool shown)
    {
        // Stored before the event is raised, so a handler that calls RecordsSeenAfterUpdate gets
        // the new value.
        preferences.SetBool(Key(regimeId), shown);
        OnMarkerStateChanged?.Invoke(regimeId, shown);
    }
}
