/*
 * Uploads the tower record and the arena records to the platform's leaderboards as an automatic
 * event. RunEvent queues the records and opens the wait dialog; ReportNext then uploads one at a
 * time, calling itself from each successful answer. An empty queue or the first failure leads to
 * Finish, which stores the outcome, closes the dialog and ends the event.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.Platform;

namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>Sends the records from the time before the player had an account, once.</summary>
public sealed class ReportRecordsActivationEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IArenaModeEventsRepository arenaEvents,
    ITowerStorage towerStorage,
    IPlatformSocialNetwork socialNetwork,
    ILeaderboardsIdentifiersConfig leaderboardsIdentifiers,
    IWaitDialog waitDialog,
    IPreferences preferences
) : MetagameAutoEvent(widgetsStatusProvider)
{
    private const string AllReportedKey = "__PRR";

    private readonly Queue<(string table, int record)> pendingRecords = new();

    protected override void RunEvent()
    {
        // Without a login nothing is stored, so a later run can still send the records.
        if (preferences.GetBool(AllReportedKey) || !socialNetwork.loggedIn)
        {
            OnEventShown();
            return;
        }
        pendingRecords.Enqueue((RecordsTables.Tower, towerStorage.maxAchievedTowerLevel));
        foreach (IArenaEventAccessProvider arenaEvent in arenaEvents.AllEvents)
            pendingRecords.Enqueue((arenaEvent.id, arenaEvent.maxWave));
        waitDialog.Open();
        ReportNext();
    }

    private void ReportNext()
    {
        // Records below 1 are dropped unsent: from the tower with 0 and an arena event with 5,
        // only the second is uploaded.
        while (pendingRecords.TryPeek(out (string table, int record) nothing) && nothing.record < 1)
            pendingRecords.Dequeue();
        if (!pendingRecords.TryPeek(out (string table, int record) next))
        {
            Finish(true);
            return;
        }
        socialNetwork.UploadHighScore(leaderboardsIdentifiers.GetLeaderboardNameFor(next.table), next.record, success =>
        {
            if (!success)
            {
                Finish(false);
                return;
            }
            pendingRecords.Dequeue();
            ReportNext();
        });
    }

    private void Finish(bool allReported)
    {
        // After a failure this stores false, so the check at the start of RunEvent doesn't stop a
        // later run from trying again.
        preferences.SetBool(AllReportedKey, allReported);
        waitDialog.Close();
        OnEventShown();
    }
}
