/*
 * Decides whether the player may go on to the duels. A condition answers by calling the callback,
 * at once or after the server's reply, or by showing a message and dropping it. The composition
 * chains conditions in this way, so the first that fails ends the chain.
 */
using System.Globalization;
using Viruzurive.Player.City;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.Duels.Lobby;

public interface IPvpModeUnlockCondition
{
    /// <param name="verifiedCallback">Called only when the condition holds. Otherwise the player reads what is missing.</param>
    void Verify(Action verifiedCallback);
}

public sealed class PvpModeCompositionUnlockCondition(IReadOnlyList<IPvpModeUnlockCondition> conditions)
    : ObjectUnderProfiler,
        IPvpModeUnlockCondition
{
    public void Verify(Action verifiedCallback) => Verify(0, verifiedCallback);

    /// <summary>
    /// With two conditions the index runs 0, 1, 2, and at 2 the caller's callback is called. An
    /// empty list calls it immediately. A later condition starts only after the earlier one holds.
    /// </summary>
    private void Verify(int index, Action verifiedCallback)
    {
        if (index == conditions.Count)
            verifiedCallback();
        else
            conditions[index].Verify(() => Verify(index + 1, verifiedCallback));
    }
}

/// <summary>
/// The level itself is enough: with 5 required, 5 passes and 4 gets the message, whose format
/// receives the 5.
/// </summary>
public sealed class AchievedLevelPvpModeUnlockCondition(
    int unlockCityLevel,
    ICityLevelProvider levelProvider,
    IMessageDialog messageDialog,
    string errorMessageFormat
) : ObjectUnderProfiler, IPvpModeUnlockCondition
{
    public void Verify(Action verifiedCallback)
    {
        if (levelProvider.currentCityLevel >= unlockCityLevel)
            verifiedCallback();
        else
            messageDialog.ShowMessage(string.Format(CultureInfo.InvariantCulture, errorMessageFormat, unlockCityLevel), null);
    }
}

/// <summary>The condition that nobody attacks the player's own gate just now.</summary>
public sealed class NotAttackedPvpModeUnlockCondition(IGameServerRequest request, IMessageDialog messageDialog, IWaitDialog waitDialog)
    : ObjectUnderProfiler,
        IPvpModeUnlockCondition
{
    private const int TimeoutSeconds = 60;

    public void Verify(Action verifiedCallback)
    {
        waitDialog.Open();
        request.Send("pvp_async_battle_exists", "", TimeoutSeconds, true, (success, json) =>
        {
            // Closed first on any answer, so that neither a message nor the next step meets an
            // open wait dialog.
            waitDialog.Close();
            // A failed request and an unreadable answer both stop the player. He passes only if
            // the server has plainly answered 0.
            if (!success || !ServerAnswer.TryRead(json, out BattleExistsRecord? answer))
                messageDialog.ShowMessageId("pvp/ID_PVP_SERVER_UNAVAILABLE", null);
            else if (answer.exists != 0)
                messageDialog.ShowMessageId("pvp/ID_WAIT_ATTACK_END", null);
            else
                verifiedCallback();
        });
    }

    private sealed record BattleExistsRecord(int exists);
}
