/*
 * Decides when a chest may be cheaper, and counts down the time of the one that is. The whole
 * state is a pair in the storage, chest id and start time; an empty id means no discount, and the
 * start time stays behind to measure the pause. GetDiscountPriceFor is to be asked first,
 * ActivateDiscountFor writes the pair, and the clock ends the discount unless a purchase does so
 * earlier. Both changes are stored before their event is raised, so listeners read the new state.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Discounts;

public delegate void ChestDiscountActivatedDelegate(string chestId, int discountPrice);
public delegate void ChestDiscountDeactivatedDelegate(string chestId);
public delegate void ChestDiscountTimeChangedDelegate(int time);

public interface IChestsDiscountRepository
{
    event ChestDiscountActivatedDelegate OnDiscountActivated;
    event ChestDiscountDeactivatedDelegate OnDiscountDeactivated;
    event ChestDiscountTimeChangedDelegate OnTimeTillDiscountEndChanged;

    /// <returns>The reduced price; -1 for a chest that can't be cheaper now.</returns>
    int GetDiscountPriceFor(string chestId);
    /// <summary>
    /// Checks nothing itself: call it only for a chest that has just got a price above 0 from
    /// GetDiscountPriceFor.
    /// </summary>
    void ActivateDiscountFor(string chestId);
    bool hasActiveDiscount { get; }

    /// <summary>The id of the discounted chest; empty when there is none.</summary>
    string activeDiscountChest { get; }
    int activeDiscountPrice { get; }
    void DeactivateActiveDiscount();
}

/// <summary>
/// Keeps the one chest that is discounted for a while. Only players who can't afford it at once are offered one, and the next comes only
/// after a pause.
/// </summary>
public sealed class ChestsDiscountRepository : ListeningObject, IChestsDiscountRepository
{
    private readonly IChestsDiscountsConfig config;
    private readonly IChestsDiscountStorage storage;
    private readonly ICurrencyRepository currencyRepository;
    private readonly IClock clock;
    private SecondHand second;

    public event ChestDiscountActivatedDelegate? OnDiscountActivated;
    public event ChestDiscountDeactivatedDelegate? OnDiscountDeactivated;
    public event ChestDiscountTimeChangedDelegate? OnTimeTillDiscountEndChanged;

    public ChestsDiscountRepository(
        IChestsDiscountsConfig config,
        IChestsDiscountStorage storage,
        ICurrencyRepository currencyRepository,
        IClock clock
    )
    {
        (this.config, this.storage, this.currencyRepository, this.clock) = (config, storage, currencyRepository, clock);
        (string chest, int start) = storage.GetActiveChestsDiscount();
        // The start is kept, so the pause goes on. GameTimeChanged relies on this check when it
        // takes the settings of the active chest for granted.
        if (chest.Length > 0 && config.GetChestDiscountSettings(chest) is null)
            storage.SetActiveChestsDiscount("", start); // the chest no longer exists
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    public bool hasActiveDiscount => activeDiscountChest.Length > 0;
    public string activeDiscountChest => storage.GetActiveChestsDiscount().chestId;
    public int activeDiscountPrice => config.GetChestDiscountSettings(activeDiscountChest)?.discountPrice ?? -1;

    /// <summary>
    /// The player must have less gold than the reduced price; with exactly that much he gets no
    /// offer. The pause counts from the start of the last discount, not its end: after a start at
    /// 1000 with a cooldown of 10800, the next may come at 11800.
    /// </summary>
    public int GetDiscountPriceFor(string chestId) =>
        config.GetChestDiscountSettings(chestId) is { discountPrice: > 0 and int price }
        && currencyRepository.GetCurrencyAmount(CurrencyIds.Gold) < price
        && !hasActiveDiscount
        && clock.gameTime >= storage.GetActiveChestsDiscount().startTime + config.discountsCooldown
            ? price
            : -1;

    public void ActivateDiscountFor(string chestId)
    {
        storage.SetActiveChestsDiscount(chestId, clock.gameTime);
        OnDiscountActivated?.Invoke(chestId, activeDiscountPrice);
    }

    public void DeactivateActiveDiscount()
    {
        (string chest, int start) = storage.GetActiveChestsDiscount();
        storage.SetActiveChestsDiscount("", start);
        OnDiscountDeactivated?.Invoke(chest);
    }

    private void GameTimeChanged(int newTime)
    {
        // MovesTo stands first, so it is told the time with or without a discount.
        if (!second.MovesTo(newTime) || !hasActiveDiscount)
            return;
        // Started at 1000 for 600 seconds, the discount has 1 second left at 1599 and ends at
        // 1600. After a longer gap the result is negative, which ends it as well.
        int left =
            storage.GetActiveChestsDiscount().startTime + config.GetChestDiscountSettings(activeDiscountChest)!.discountDuration - newTime;
        if (left < 1)
            DeactivateActiveDiscount();
        else
            OnTimeTillDiscountEndChanged?.Invoke(left);
    }
}
