/*
 * Reminds the player of unopened chests when their number has reached a new step.
 * LootboxesNotification finds the highest step reached, compares it with the one stored at the
 * last reminder and, if it is higher, asks whether to show the chests. The auto event starts this
 * and passes OnEventShown as the callback, so each way through must call it in the end.
 */
using Viruzurive.Player.Chests;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Chests;

/// <summary>The window with the player's unopened chests.</summary>
public interface ILootboxesList
{
    event Action OnLootboxAdded;
    event Action OnLootboxOpened;

    void ShowAvailableLootboxes(Action? closedCallback);
    int totalLootboxes { get; }
}

public interface ILootboxesNotification
{
    /// <param name="finishedCallback">Called once, when the reminder is over.</param>
    void Activate(Action finishedCallback);
}

/// <summary>Reminds the player of unopened chests, once at each of the given amounts.</summary>
public sealed class LootboxesNotification(
    IReadOnlyList<int> lootboxesAmounts,
    ILootboxesRepository lootboxesRepository,
    ILootboxesStorage storage,
    IQuestionDialog questionDialog,
    ILootboxesList lootboxesList
) : ObjectUnderProfiler, ILootboxesNotification
{
    public void Activate(Action finishedCallback)
    {
        // Relies on the amounts being in ascending order: with steps 5, 10 and 20 and 12 chests
        // waiting, the result is 10. Below the first step it is 0.
        int reached = lootboxesAmounts.LastOrDefault(amount => amount <= lootboxesRepository.pendingLootboxesTotal);
        if (storage.lastLootboxesNotificationAmount >= reached)
        {
            finishedCallback();
            return;
        }
        // Stored before the answer is known, so a refusal counts as a reminder too. The stored
        // step only grows: it isn't lowered when chests are opened.
        storage.lastLootboxesNotificationAmount = reached;
        questionDialog.ShowQuestionId("default/ID_TOO_MUCH_LOOTBOXES", yes =>
        {
            // On a yes the callback goes to the list as its closedCallback, so the reminder lasts
            // until the list is closed.
            if (yes)
                lootboxesList.ShowAvailableLootboxes(finishedCallback);
            else
                finishedCallback();
        });
    }
}

public sealed class PendingLootboxesNotificationAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    ILootboxesNotification lootboxesNotification
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => lootboxesNotification.Activate(OnEventShown);
}
