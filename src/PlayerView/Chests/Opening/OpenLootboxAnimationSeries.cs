/*
 * Takes a number of chests out of the repository in one go, queues the results and plays their
 * animations one by one. Closing an animation leads to GoOn, which starts the next one or, after
 * the last, offers the sale and then calls the caller back.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Opens several chests of a kind at once, and shows one after another.</summary>
public interface IOpenLootboxAnimationSeries
{
    void Show(string lootboxId, int animationsTotal, Action? finishedCallback);
}

/// <param name="inventoriesSale">Sells surplus equipment; none where nothing can be sold.</param>
public sealed class OpenLootboxAnimationSeries(
    ILootboxesRepository lootboxesRepository,
    ILootboxOpenAnimation openAnimation,
    IInventoriesSaleHandler? inventoriesSale
) : ObjectUnderProfiler, IOpenLootboxAnimationSeries, IReleasable
{
    private readonly Queue<IOpenedLootbox> openedLootboxes = new();
    private Action? seriesFinishedCallback;

    public void Show(string lootboxId, int animationsTotal, Action? finishedCallback)
    {
        seriesFinishedCallback = finishedCallback;
        // With a total of 0 nothing is queued, and the callback runs before Show returns.
        for (int i = 0; i < animationsTotal; i++)
            openedLootboxes.Enqueue(lootboxesRepository.OpenLootbox(lootboxId));
        if (openedLootboxes.Count == 0)
            Finish();
        else
            ShowNext();
    }

    public void Release()
    {
        openAnimation.OnAnimationClosed -= GoOn;
        seriesFinishedCallback = null;
    }

    private void ShowNext()
    {
        // The listener is added for one animation at a time, because LootboxesModel uses the same
        // animation for single chests. GoOn removes it before the next round; otherwise one
        // closing would be counted twice.
        openAnimation.OnAnimationClosed += GoOn;
        openAnimation.ShowAnimation(openedLootboxes.Dequeue());
    }

    private void GoOn()
    {
        openAnimation.OnAnimationClosed -= GoOn;
        if (openedLootboxes.Count > 0)
            ShowNext();
        else if (inventoriesSale is null)
            Finish();
        else
            inventoriesSale.ShowInventoriesExtraSale(Finish);
    }

    private void Finish()
    {
        Action? callback = seriesFinishedCallback;
        // Cleared before the call, so that a callback that starts a new series doesn't lose the
        // callback it has just set.
        seriesFinishedCallback = null;
        callback?.Invoke();
    }
}
