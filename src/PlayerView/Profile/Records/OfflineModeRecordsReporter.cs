/*
 * Passes new tower and arena records on to the platform's leaderboards. Both kinds of event end in
 * Report, which turns the table id into the platform's leaderboard name and uploads the record.
 */
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Profile.Platform;

namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>Sends the player's records to the leaderboards for as long as it exists.</summary>
public interface IRecordsReporter;

/// <summary>Sends every new record to the platform's leaderboards as it is made.</summary>
public sealed class OfflineModeRecordsReporter : ListeningObject, IRecordsReporter
{
    private readonly ITowerStorage towerStorage;
    private readonly IPlatformSocialNetwork socialNetwork;
    private readonly ILeaderboardsIdentifiersConfig leaderboardsIdentifiers;

    /// <summary>
    /// Only subscribes: a record made before this object exists isn't sent until the next change.
    /// </summary>
    public OfflineModeRecordsReporter(
        ITowerStorage towerStorage,
        IArenaRegimesRecordsChangesHandler arenaRegimesRecordsChangesHandler,
        IPlatformSocialNetwork socialNetwork,
        ILeaderboardsIdentifiersConfig leaderboardsIdentifiers
    )
    {
        (this.towerStorage, this.socialNetwork, this.leaderboardsIdentifiers) = (towerStorage, socialNetwork, leaderboardsIdentifiers);
        Listen(() => towerStorage.OnMaxAchievedLevelChanged += ReportTower, () => towerStorage.OnMaxAchievedLevelChanged -= ReportTower);
        Listen(
            () => arenaRegimesRecordsChangesHandler.OnArenaRegimeRecordChanged += ReportArena,
            () => arenaRegimesRecordsChangesHandler.OnArenaRegimeRecordChanged -= ReportArena
        );
    }

    /// <summary>
    /// The tower's event carries no value, so the level is read from the storage when the event
    /// arrives.
    /// </summary>
    private void ReportTower() => Report(RecordsTables.Tower, towerStorage.maxAchievedTowerLevel);

    private void ReportArena(string arenaEventId, int newRecord) => Report(arenaEventId, newRecord);

    /// <summary>
    /// Wave 12 in event "e1" is uploaded as 12 under the name found for "e1". With null as the
    /// callback, the outcome of the upload isn't heard here.
    /// </summary>
    private void Report(string table, int record) =>
        socialNetwork.UploadHighScore(leaderboardsIdentifiers.GetLeaderboardNameFor(table), record, null);
}
