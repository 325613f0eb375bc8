/*
 * Drains the server's queue of duel results one at a time under a wait dialog. Each round ends
 * interrupted duels, fetches one result, applies it and starts the next round from the applied
 * callback, until no result comes or a request fails.
 */
using Viruzurive.Core.Dialogs;
using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Player.Duels.Results;

public delegate void PvpChampionshipResultsSynchronizedDelegate(bool success);

/// <summary>Counts all results that wait on the server, the earliest first.</summary>
public interface IPvpChampionshipResultsSynchronizer
{
    void SyncChampionshipResults(PvpChampionshipResultsSynchronizedDelegate synchronizedCallback);
}

public sealed class PvpChampionshipResultsSynchronizer(
    IPvpBattlesResultReceiver battlesResultReceiver,
    IPvpBattleResultHandler battleResultHandler,
    IWaitDialog waitDialog
) : ObjectUnderProfiler, IPvpChampionshipResultsSynchronizer
{
    public void SyncChampionshipResults(PvpChampionshipResultsSynchronizedDelegate synchronizedCallback)
    {
        // Later rounds enter here with the dialog already open.
        if (!waitDialog.isOpened)
            waitDialog.Open();
        battlesResultReceiver.FinishInterruptedBattles(finished =>
        {
            if (finished)
                battlesResultReceiver.RequestEarliestBattleResult(HandleResult);
            else
                End(false);
        });

        void HandleResult(bool success, IPvpBattleResult? result)
        {
            // Success without a result is the normal end and reports true. After a failure the
            // results applied in earlier rounds stay applied.
            if (success && result is not null)
                battleResultHandler.ApplyResult(result, () => SyncChampionshipResults(synchronizedCallback));
            else
                End(success);
        }

        // The dialog closes before the caller goes on, so the caller may open its own windows.
        void End(bool success)
        {
            waitDialog.Close();
            synchronizedCallback(success);
        }
    }
}
