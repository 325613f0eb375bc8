/*
 * Tells the server that a PvP battle is going on and reports how it ended. KeepBattleAlive starts
 * the keeper and ties it to the game's reload and exit events. Both finishing methods go through
 * Finish, which stops the keeper and then hands the result to the finalizer. The finalizer sends
 * one request behind a wait dialog and passes its success on to the caller's callback.
 */
using Viruzurive.Core.Dialogs;
using Viruzurive.Player.Online;

namespace Viruzurive.Player.Duels.Battles;

/// <param name="success">Whether the server has accepted the battle's result.</param>
public delegate void PvpBattleResultsAppliedDelegate(bool success);

/// <summary>A battle as the server sees it: as long as it lasts, and how it ends.</summary>
public interface IPvpBattleLifeCycle
{
    event PvpBattleInterruptedDelegate? OnInterrupted;

    /// <summary>When the server last knew that the player was fighting.</summary>
    int lastSuccessBattleUpdateTime { get; }
    void KeepBattleAlive();
    void FinishWithSuccessResult(PvpBattleResultsAppliedDelegate finishedCallback);
    void FinishWithFailedResult(PvpBattleResultsAppliedDelegate finishedCallback);
}

public sealed class PvpBattleLifeCycle(IPvpBattleAliveKeeper aliveKeeper, IPvpBattleFinalizer finalizer, IGameStarter gameStarter)
    : ObjectUnderProfiler,
        IPvpBattleLifeCycle
{
    public event PvpBattleInterruptedDelegate? OnInterrupted
    {
        add => aliveKeeper.OnInterrupted += value;
        remove => aliveKeeper.OnInterrupted -= value;
    }

    public int lastSuccessBattleUpdateTime => aliveKeeper.lastSuccessResponseTime;

    public void KeepBattleAlive()
    {
        // A reload or an exit only stops the keeper; no result is sent then. Each call here adds a
        // subscription and StopKeeping removes one, so starts and stops go in pairs.
        gameStarter.OnGameReloaded += StopKeeping;
        gameStarter.OnGameExit += StopKeeping;
        aliveKeeper.Start();
    }

    public void FinishWithSuccessResult(PvpBattleResultsAppliedDelegate finishedCallback) => Finish(true, finishedCallback);

    public void FinishWithFailedResult(PvpBattleResultsAppliedDelegate finishedCallback) => Finish(false, finishedCallback);

    private void Finish(bool battleHasBeenWon, PvpBattleResultsAppliedDelegate finishedCallback)
    {
        // Comes first, so that the keeper isn't left running while the finalizer waits for the
        // server's answer.
        StopKeeping();
        finalizer.FinishBattle(battleHasBeenWon, finishedCallback);
    }

    private void StopKeeping()
    {
        gameStarter.OnGameReloaded -= StopKeeping;
        gameStarter.OnGameExit -= StopKeeping;
        aliveKeeper.Stop();
    }
}

public interface IPvpBattleFinalizer
{
    void FinishBattle(bool battleHasBeenWon, PvpBattleResultsAppliedDelegate resultsAppliedCallback);
}

public sealed class PvpBattleFinalizer(IGameServerRequest request, IWaitDialog waitDialog) : ObjectUnderProfiler, IPvpBattleFinalizer
{
    private const int TimeoutSeconds = 60;

    public void FinishBattle(bool battleHasBeenWon, PvpBattleResultsAppliedDelegate resultsAppliedCallback)
    {
        waitDialog.Open();
        // A victory is sent as {"aggressor_win":1}, a defeat as {"aggressor_win":0}.
        request.Send("pvp_async_finish_battle", $"{{\"aggressor_win\":{(battleHasBeenWon ? 1 : 0)}}}", TimeoutSeconds, true, (success, _) =>
        {
            // Closed whether or not the request succeeded, and before the callback, which may thus
            // open windows of its own.
            waitDialog.Close();
            resultsAppliedCallback(success);
        });
    }
}
