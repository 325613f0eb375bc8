/*
 * Answers a request for a table of records from the platform's social network, in two steps.
 * GetRecordsTable first makes sure that the remote saves are activated, loading them if not, and
 * LoadTable then asks for the scores behind the wait dialog. The callback gets an empty list
 * without a login, null when loading the scores fails, and otherwise one PlayerRecord for each
 * score.
 */
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Profile.Platform;

namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>Takes the tables of records from the platform's leaderboards.</summary>
public sealed class OfflineModeRecordsRequestsSender(
    IRemoteSaves remoteSaves,
    ILeaderboardsIdentifiersConfig leaderboardsIdentifiers,
    IPlatformSocialNetwork socialNetwork,
    IWaitDialog waitDialog
) : ObjectUnderProfiler, IRecordsRequestsSender
{
    public void GetRecordsTable(string tableId, TopPlayersListLoadedDelegate? loadedCallback)
    {
        if (remoteSaves.activated)
            LoadTable(tableId, loadedCallback);
        else
            remoteSaves.LoadSave(false, true, userProfileReplaced =>
            {
                // Once the profile has been replaced the request ends here, and loadedCallback
                // isn't called.
                if (!userProfileReplaced)
                    LoadTable(tableId, loadedCallback);
            });
    }

    private void LoadTable(string tableId, TopPlayersListLoadedDelegate? loadedCallback)
    {
        // A player who has declined to sign in sees no records, and no error message either.
        if (!socialNetwork.loggedIn)
        {
            loadedCallback?.Invoke([]);
            return;
        }
        waitDialog.Open();
        socialNetwork.LoadScores(leaderboardsIdentifiers.GetLeaderboardNameFor(tableId), LeaderboardsPeriod.AllTime, (success, scores) =>
        {
            waitDialog.Close();
            loadedCallback?.Invoke(success ? [.. scores.Select(score => new PlayerRecord(score))] : null);
        });
    }

    private sealed class PlayerRecord(LeaderboardScores scores) : IPlayerRecordInfo
    {
        public int playerPlace => scores.rank;
        public string playerName => scores.playerName;
        /// <summary>
        /// A score beyond the range of int is converted without an overflow exception, even in a
        /// checked build.
        /// </summary>
        public int record => unchecked((int)scores.points);
        public bool isUserPlayer => scores.isUser;
    }
}
