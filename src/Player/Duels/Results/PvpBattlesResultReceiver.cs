/*
 * Wraps the two server requests of the result exchange, ending unfinished duels and fetching the
 * earliest result, so that callers needn't report failures themselves. A success goes straight to
 * the caller's callback. A failure first opens a message, and the caller hears of it through that
 * dialog's closing callback, so whatever the caller does next waits for the player.
 */
using Viruzurive.Core.Dialogs;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Online;

namespace Viruzurive.Player.Duels.Results;

public delegate void FinishInterruptedBattleRequestCompletedDelegate(bool success);

/// <summary>Asks the server to end the duels that the player has left unfinished.</summary>
public interface IInterruptedPvpBattlesFinalizer
{
    void FinishInterruptedBattles(FinishInterruptedBattleRequestCompletedDelegate responseCallback);
}

public sealed class InterruptedPvpBattlesFinalizer(IGameServerRequest request) : ObjectUnderProfiler, IInterruptedPvpBattlesFinalizer
{
    private const int TimeoutSeconds = 60;

    /// <summary>
    /// Only success or failure counts here; the text of the answer is dropped.
    /// </summary>
    public void FinishInterruptedBattles(FinishInterruptedBattleRequestCompletedDelegate responseCallback) =>
        request.Send("pvp_async_finish_interrupted_battles", "", TimeoutSeconds, true, (success, _) => responseCallback(success));
}

public delegate void InterruptedBattlesFinishedDelegate(bool success);

/// <param name="result">The duel's result; none when no more results wait on the server.</param>
public delegate void BattleResultReceivedDelegate(bool success, IPvpBattleResult? result);

/// <summary>Fetches results from the server. When a request fails, the player is told before the callback comes.</summary>
public interface IPvpBattlesResultReceiver
{
    void FinishInterruptedBattles(InterruptedBattlesFinishedDelegate finishedCallback);
    void RequestEarliestBattleResult(BattleResultReceivedDelegate receivedCallback);
}

public sealed class PvpBattlesResultReceiver(
    IInterruptedPvpBattlesFinalizer battlesFinalizer,
    IPvpBattleResultRequest battleResultRequest,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IPvpBattlesResultReceiver
{
    public void FinishInterruptedBattles(InterruptedBattlesFinishedDelegate finishedCallback) =>
        battlesFinalizer.FinishInterruptedBattles(success =>
        {
            // The callback is handed on in exactly one of the two branches, so the caller
            // continues once, either now or after the message.
            if (success)
                finishedCallback(true);
            else
                Tell(() => finishedCallback(false));
        });

    public void RequestEarliestBattleResult(BattleResultReceivedDelegate receivedCallback) =>
        battleResultRequest.Perform(
            (success, result) =>
            {
                // Success with no result means that nothing more waits, and passes without a
                // message. A failure also covers an unreadable answer and a result that the server
                // sent again although it was already applied.
                if (success)
                    receivedCallback(true, result);
                else
                    Tell(() => receivedCallback(false, null));
            }
        );

    /// <summary>
    /// Both requests share one message, so the player can't tell from it which of them failed.
    /// </summary>
    private void Tell(Action closedCallback) => messageDialog.ShowMessageId("pvp/ID_CANNOT_RECEIVE_PVP_BATTLES_RESULT", closedCallback);
}
