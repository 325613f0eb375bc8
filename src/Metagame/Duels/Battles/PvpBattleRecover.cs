/*
 * Resumes or drops a duel whose id, attack team, map and weekly rule are kept in local storage.
 * PvpBattleRecover is the way in: the check asks the server whether the stored battle may go on,
 * continuing hands the stored id and team to the starter, and finishing clears the storage. The
 * starter fetches the opponent through ContinuePvpBattleRequest and then drives the battle runner.
 * The map selector and the weekly modifier read the same storage, so it has to hold the duel until
 * they have been used.
 */
using System.Text.Json.Nodes;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.Duels.Battles;

public delegate void InterruptedBattleCheckFinishedDelegate(bool battleExists);

public delegate void InterruptedBattleStartRequestFinishedDelegate(bool battleStarted);

/// <summary>Goes on with a duel that was cut short when the game was closed, or drops it.</summary>
public interface IPvpBattleRecover
{
    void CheckInterruptedBattleExists(InterruptedBattleCheckFinishedDelegate checkedCallback);
    void ContinueInterruptedBattle(InterruptedBattleStartRequestFinishedDelegate finishedCallback);

    /// <summary>Has this device forget the duel. The server counts it as lost.</summary>
    void FinishInterruptedBattle();
}

public sealed class PvpBattleRecover(
    IPvpBattleLocalStorage localStorage,
    IPvpBattleCheckFinishedRequest checkFinishedRequest,
    IInterruptedPvpBattleStarter battleStarter
) : ObjectUnderProfiler, IPvpBattleRecover
{
    public void CheckInterruptedBattleExists(InterruptedBattleCheckFinishedDelegate checkedCallback)
    {
        // An empty stored id means that there is no duel to go on with. The callback then runs
        // before this method returns, without a request or a wait dialog; otherwise it runs when
        // the server request has been answered.
        if (localStorage.battleId.Length == 0)
            checkedCallback(false);
        else
            checkFinishedRequest.Perform(localStorage.battleId, allowed => checkedCallback(allowed));
    }

    /// <summary>
    /// The stored id is sent as it is, with no look at whether it is empty, so
    /// CheckInterruptedBattleExists should have reported true before. The storage is not cleared
    /// here, whether the start succeeds or not.
    /// </summary>
    public void ContinueInterruptedBattle(InterruptedBattleStartRequestFinishedDelegate finishedCallback) =>
        battleStarter.StartBattle(localStorage.battleId, localStorage.attackTeam, success => finishedCallback(success));

    public void FinishInterruptedBattle() => localStorage.Clear();
}

public delegate void PvpBattleFinishedCheckRequestCompletedDelegate(bool recoveringAllowed);

public interface IPvpBattleCheckFinishedRequest
{
    void Perform(string battleId, PvpBattleFinishedCheckRequestCompletedDelegate completedDelegate);
}

public sealed class PvpBattleCheckFinishedRequest(IGameServerRequest request, IWaitDialog waitDialog)
    : ObjectUnderProfiler,
        IPvpBattleCheckFinishedRequest
{
    private const int TimeoutSeconds = 60;

    public void Perform(string battleId, PvpBattleFinishedCheckRequestCompletedDelegate completedDelegate)
    {
        // Opened before sending and closed first thing in the response, for success and failure
        // alike, so that whatever the callback shows does not compete with the wait dialog.
        waitDialog.Open();
        request.Send(
            "pvp_async_check_battle_may_be_recovered",
            new JsonObject { ["bid"] = battleId }.ToJsonString(),
            TimeoutSeconds,
            true,
            (success, responseJson) =>
            {
                waitDialog.Close();
                // True only if the request succeeded, the answer could be read and the server
                // allows recovery. A failed request therefore looks to the caller just like a
                // refusal, and its response is not parsed.
                completedDelegate(success && ServerAnswer.TryRead(responseJson, out CheckRecord? check) && check.can_recover);
            }
        );
    }

    private sealed record CheckRecord(bool can_recover);
}

/// <param name="opponentData">The opponent; null when nobody waits there any more.</param>
public delegate void ContinuePvpBattleResponseReceivedDelegate(IPvpOpponentData? opponentData);

/// <summary>Asks the server for the opponent of the interrupted duel.</summary>
public interface IContinuePvpBattleRequest
{
    void Perform(string battleId, ContinuePvpBattleResponseReceivedDelegate responseCallback);
}

public sealed class ContinuePvpBattleRequest(
    IGameServerRequest request,
    IPvpOpponentsSearchResponseParser responseParser,
    IWaitDialog waitDialog
) : ObjectUnderProfiler, IContinuePvpBattleRequest
{
    private const int TimeoutSeconds = 60;

    public void Perform(string battleId, ContinuePvpBattleResponseReceivedDelegate responseCallback)
    {
        waitDialog.Open();
        request.Send(
            "pvp_async_recover_battle",
            new JsonObject { ["bid"] = battleId }.ToJsonString(),
            TimeoutSeconds,
            true,
            (success, responseJson) =>
            {
                waitDialog.Close();
                // A failed request gives null without calling the parser. The starter treats that
                // like an answer that holds no opponent, so both end in the same message.
                responseCallback(success ? responseParser.Decode(responseJson).opponent : null);
            }
        );
    }
}

public delegate void InterruptedPvpBattleStartedDelegate(bool success);

public interface IInterruptedPvpBattleStarter
{
    void StartBattle(string battleId, IReadOnlyList<string> attackTeam, InterruptedPvpBattleStartedDelegate startedCallback);
}

/// <param name="runner">A runner that uses the field and the rule with which the battle began.</param>
public sealed class InterruptedPvpBattleStarter(
    IContinuePvpBattleRequest continueRequest,
    IPvpBattleRunner runner,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IInterruptedPvpBattleStarter
{
    public void StartBattle(string battleId, IReadOnlyList<string> attackTeam, InterruptedPvpBattleStartedDelegate startedCallback)
    {
        // The runner needs the team and the opponent before RunBattle. The team is known at once,
        // while the opponent comes with the answer; if none comes, the runner keeps the team but
        // is not started.
        runner.SetAttackTeam(attackTeam);
        continueRequest.Perform(battleId, opponent =>
        {
            if (opponent is null)
            {
                // The caller hears of the failure through the dialog's own callback and not right
                // here, so it can't move on while the message is still waiting.
                messageDialog.ShowMessageId("pvp/ID_CONTINUE_PVP_BATTLE_FAILED", () => startedCallback(false));
                return;
            }
            runner.SetOpponent(opponent);
            runner.RunBattle();
            // Tells that the battle was started, not how it ended.
            startedCallback(true);
        });
    }
}

public sealed class InterruptedPvpBattleMapSelector(IPvpBattleLocalStorage localStorage) : ObjectUnderProfiler, IPvpMapSelector
{
    /// <summary>
    /// Read anew at each call, so the storage must still hold the duel when the map is chosen.
    /// </summary>
    public string SelectMap() => localStorage.levelMap;
}

/// <summary>The rule of the week in which the battle began, as long as the game still has it.</summary>
public sealed class InterruptedPvpBattleWeeklyModifier : ObjectUnderProfiler, IWeeklyModifier
{
    /// <summary>
    /// Looks the rule up by its stored id and value, once, so later changes in the storage are not
    /// noticed. If the repository finds nothing, the constructor returns early and the initial
    /// values below stay: an empty type, value 0, no icon and no battle modifier.
    /// </summary>
    public InterruptedPvpBattleWeeklyModifier(IPvpBattleLocalStorage localStorage, IModifiersRepository modifiersRepository)
    {
        if (modifiersRepository.GetModifierBy(localStorage.weeklyModifier, localStorage.weeklyModifierValue) is not { } modifier)
            return;
        type = modifier.id;
        value = modifier.value;
        battleModifier = modifier.ToBattleModifier();
        modifierInfo = new WeeklyModifierInfo(modifier.icon);
    }

    public string type { get; } = "";
    public int value { get; }
    public IWeeklyModifierInfo modifierInfo { get; } = new WeeklyModifierInfo(null);
    /// <summary>
    /// Null when the stored rule was not found; the duel then has no weekly modifier to apply.
    /// </summary>
    public IColliseumModifier? battleModifier { get; }

    public void ShowDescription() { }

    public sealed record WeeklyModifierInfo(IColliseumModifierResource? icon) : IWeeklyModifierInfo;
}
