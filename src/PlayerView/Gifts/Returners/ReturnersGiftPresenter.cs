/*
 * Shows the waiting returners' gift and reports when the showing is over. The auto event calls the
 * presenter, which looks up the active gift and passes its chest to the sequence; the sequence
 * shows the congratulation window and, once that closes, opens a chest with an animation. The
 * gift's id in the storage says whether a gift waits, and it is cleared when the reward is
 * granted, not when the animation ends. The loading operation builds this chain and registers the
 * presenter.
 */
using Viruzurive.Player.Ads;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.PlayerView.Gifts.Returners;

public delegate void ReturnersGiftPresentedDelegate();

public delegate void ReturnsGiftContentAppliedDelegate();

public delegate void ReturnersGiftCongratulationClosedDelegate();

/// <summary>Gives a welcome gift to a player who comes back after a while.</summary>
public interface IReturnersGiftPresenter
{
    /// <param name="presentedCallback">Called at once when no gift waits.</param>
    void PresentGift(ReturnersGiftPresentedDelegate? presentedCallback);
}

public sealed class ReturnersGiftPresenter(
    IReturnersGiftsConfig config,
    IReturnersGiftsStorage storage,
    IReturnersGiftPresentSequence presentSequence
) : ObjectUnderProfiler, IReturnersGiftPresenter
{
    public void PresentGift(ReturnersGiftPresentedDelegate? presentedCallback)
    {
        // An empty id ends the check before the config is asked. An id without settings in the
        // config is treated like no gift, so the caller still gets its callback.
        if (storage.activeGiftId.Length == 0 || config.GetGiftSettingsBy(storage.activeGiftId) is not { } gift)
            presentedCallback?.Invoke();
        else
            presentSequence.ShowFor(gift.lootboxId, () => storage.activeGiftId = "", presentedCallback);
    }
}

/// <summary>
/// Shows the window with the gift's chest first, which the player keeps with his others, and then how another one like it opens.
/// </summary>
public interface IReturnersGiftPresentSequence
{
    void ShowFor(string lootboxId, ReturnsGiftContentAppliedDelegate giftAppliedCallback, ReturnersGiftPresentedDelegate? finishedCallback);
}

public sealed class ReturnersGiftPresentSequence(
    ILootboxesRepository lootboxesRepository,
    IReturnersGiftCongratulation congratulation,
    ILootboxOpenAnimation lootboxOpenAnimation
) : ObjectUnderProfiler, IReturnersGiftPresentSequence
{
    /// <summary>
    /// Kept in a field so that the handler can remove the same delegate that was added.
    /// </summary>
    private Action? lootboxAnimationFinished;

    public void ShowFor(
        string lootboxId,
        ReturnsGiftContentAppliedDelegate giftAppliedCallback,
        ReturnersGiftPresentedDelegate? finishedCallback
    ) => congratulation.ShowFor(lootboxesRepository.GetLootbox(lootboxId), giftAppliedCallback, () =>
        {
            // Runs only after the congratulation window has closed. The chest is opened before the
            // animation starts, because the animation shows the result.
            IOpenedLootbox opened = lootboxesRepository.OpenLootbox(lootboxId);
            lootboxAnimationFinished = () =>
            {
                // The animation object outlives this showing, so the handler leaves it first;
                // otherwise the next chest to close would call this callback again.
                lootboxOpenAnimation.OnAnimationClosed -= lootboxAnimationFinished;
                finishedCallback?.Invoke();
            };
            // Subscribed before the animation starts, so that its end can't be missed.
            lootboxOpenAnimation.OnAnimationClosed += lootboxAnimationFinished;
            lootboxOpenAnimation.ShowAnimation(opened);
        });
}

public interface IReturnersGiftCongratulation
{
    void ShowFor(
        ILootbox lootbox,
        ReturnsGiftContentAppliedDelegate giftAppliedCallback,
        ReturnersGiftCongratulationClosedDelegate closedCallback
    );
}

public sealed class ReturnersGiftCongratulation(IRewardBuilder rewardBuilder, IRewardsModel rewardsModel, IAudioPlayer audioPlayer)
    : ObjectUnderProfiler,
        IReturnersGiftCongratulation
{
    public void ShowFor(
        ILootbox lootbox,
        ReturnsGiftContentAppliedDelegate giftAppliedCallback,
        ReturnersGiftCongratulationClosedDelegate closedCallback
    )
    {
        LootboxPresent present = new();
        present.AddLootbox(lootbox);
        // The two callbacks mark different moments: granted clears the waiting gift, and closed
        // leads on to the opening of the chest. Passing Invoke turns the named delegate types into
        // the ones that the rewards model takes.
        rewardsModel.ActivateFor(
            rewardBuilder.BuildFrom(null, present, null, null, null),
            Placement.None,
            "returners/ID_REWARD_DIALOG_HEADER",
            granted: giftAppliedCallback.Invoke,
            closed: closedCallback.Invoke
        );
        audioPlayer.PlaySound("store_purchase");
    }
}

public sealed class ReturnersGiftAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IReturnersGiftPresenter presenter)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    /// <summary>
    /// OnEventShown serves as the end callback, so the event also finishes when there is no gift to
    /// show.
    /// </summary>
    protected override void RunEvent() => presenter.PresentGift(OnEventShown);
}

public sealed class ReturnersGiftsPresenterLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// Builds the chain from its inner end, since each object takes the next one in its
    /// constructor. Only the presenter is registered; the congratulation and the sequence are
    /// reached through it.
    /// </summary>
    public override IEnumerator Perform()
    {
        ReturnersGiftCongratulation congratulation = new(
            servicesProvider.Require<IRewardBuilder>(),
            servicesProvider.Require<IRewardsModel>(),
            servicesProvider.Require<IAudioPlayer>()
        );
        ReturnersGiftPresentSequence sequence = new(
            servicesProvider.Require<ILootboxesRepository>(),
            congratulation,
            servicesProvider.Require<ILootboxOpenAnimation>()
        );
        servicesProvider.Register(
            new ReturnersGiftPresenter(
                servicesProvider.Require<IConfigsRepository>().GetConfig<IReturnersGiftsConfig>("")!,
                servicesProvider.Require<IReturnersGiftsStorage>(),
                sequence
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // All the work is done in the iterator's first step, before this single pause.
        yield return null;
    }
}
