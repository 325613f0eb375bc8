/*
 * Runs the market's chests: it hands out free, premium and ad chests, sells paid ones with or
 * without a discount, and reports times, prices and counts through events. OpenChest picks the
 * path by chest type; Give serves the unpaid chests and BuyPremiumChest the paid ones, and both
 * use Show, which waits for the opening animation to close. Countdowns on the game clock report
 * the remaining time, and changes of city level or guild pass reveal chests or restart countdowns.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Chests;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.PlayerView.Shop.Chests;

public sealed class ChestsShopModel : ListeningObject, IChestsShopModel, ILootboxSeller, ILootboxOpener, ILootboxOpenStateProvider
{
    private readonly ILootboxesList lootboxesList;
    private readonly IPremiumChestsRepository premiumChestsRepository;
    private readonly IInGamePaymentTransaction paymentTransaction;
    private readonly ILootboxOpenAnimation openChestAnimation;
    private readonly ILootboxesRepository lootboxesRepository;
    private readonly ICurrencyRepository currencyRepository;
    private readonly IClock clock;
    private readonly IShopStorage shopStorage;
    private readonly ILootboxesStorage lootboxesStorage;
    private readonly IMessageDialog messageDialog;
    private readonly ILootboxInfoProvider lootboxInfoProvider;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly IInventoriesSaleHandler inventoriesSaleHandler;
    private readonly INotificationAuthorizationStatus? notificationAuthorizationStatus;
    private readonly IAudioPlayer audioPlayer;
    private readonly IGuildPassDailyChest guildPassDailyChest;
    private readonly IAdsController? adsController;
    private readonly ICityLevelProvider cityLevelProvider;
    private readonly IPremiumChestPurchaseValidator chestPurchaseValidator;
    /// <summary>
    /// Has an entry for Free, Premium and Ads if the repository holds such a chest, and none for
    /// Paid. With two chests of a type the later one wins, and the LastOrDefault lookups for
    /// premium pick the same one.
    /// </summary>
    private readonly Dictionary<PremiumChestType, Countdown> countdowns = [];
    /// <summary>
    /// Reduced prices by chest id. An entry lasts from ActivateDiscount to DeactivateDiscount, and
    /// while it's there InfoOf and BuyPremiumChest use it instead of the chest's own price.
    /// </summary>
    private readonly Dictionary<string, IBill> chestsDiscounts = new(StringComparer.Ordinal);

    public event Action? OnEventsAmountChanged;
    public event Action<string, int>? OnChestUnlockTimeChanged;
    public event Action? OnFreeChestOpened;
    public event Action? OnAdsChestOpened;
    public event Action<string>? OnChestUnlocked;
    public event Action<IPremiumChestInfo>? OnMembersChestGranted;
    public event Action? OnReleased;
    /// <summary>
    /// Raised once a payment has succeeded and the purchase is counted, without waiting for the
    /// opening animation to close; OnPremiumChestContentApplied comes after the animation and the
    /// extra sale.
    /// </summary>
    public event Action<IPremiumChest>? OnChestBought;
    public event Action<IPremiumChest>? OnPremiumChestContentApplied;
    public event Action<IPremiumChestInfo>? OnChestDiscountActivated;
    public event Action<IPremiumChestInfo>? OnChestDiscountDeactivated;
    public event Action<string>? OnChestDiscountUsed;
    public event Action<string, int>? OnChestDiscountTimeChanged;

    public ChestsShopModel(IGameServicesProvider services, IPremiumChestPurchaseValidator chestPurchaseValidator)
    {
        this.chestPurchaseValidator = chestPurchaseValidator;
        (lootboxesList, premiumChestsRepository) = (services.Require<ILootboxesList>(), services.Require<IPremiumChestsRepository>());
        paymentTransaction = services.Require<IInGamePaymentTransaction>();
        openChestAnimation = services.Require<ILootboxOpenAnimation>();
        (lootboxesRepository, currencyRepository) = (services.Require<ILootboxesRepository>(), services.Require<ICurrencyRepository>());
        clock = services.Require<IClock>();
        shopStorage = services.Require<IShopStorage>();
        lootboxesStorage = services.Require<ILootboxesStorage>();
        (messageDialog, lootboxInfoProvider) = (services.Require<IMessageDialog>(), services.Require<ILootboxInfoProvider>());
        (analyticsTracker, inventoriesSaleHandler) = (services.Require<IAnalyticsTracker>(), services.Require<IInventoriesSaleHandler>());
        notificationAuthorizationStatus = services.Get<INotificationAuthorizationStatus>();
        audioPlayer = services.Require<IAudioPlayer>();
        guildPassDailyChest = services.Require<IGuildPassDailyChest>();
        adsController = services.Get<IAdsController>(SubsystemIdentity.SIMPLE_ADS_CONTROLLER);
        cityLevelProvider = services.Require<ICityLevelProvider>();
        foreach (IPremiumChest chest in Chests)
            if (chest.type is PremiumChestType.Free or PremiumChestType.Premium or PremiumChestType.Ads)
                countdowns[chest.type] = new(this, chest);

        Listen(() => cityLevelProvider.OnCityLevelChanged += RevealChestsOf, () => cityLevelProvider.OnCityLevelChanged -= RevealChestsOf);
        Listen(() => lootboxesList.OnLootboxOpened += TellEvents, () => lootboxesList.OnLootboxOpened -= TellEvents);
        Listen(() => lootboxesList.OnLootboxAdded += TellEvents, () => lootboxesList.OnLootboxAdded -= TellEvents);
        Listen(() => guildPassDailyChest.OnActivated += MembershipChanged, () => guildPassDailyChest.OnActivated -= MembershipChanged);
        IGuildPassActivationState guildPass = services.Require<IGuildPassActivationState>();
        Listen(() => guildPass.OnGuildPassDeactivated += MembershipChanged, () => guildPass.OnGuildPassDeactivated -= MembershipChanged);
        Listen(() => guildPassDailyChest.OnUnlocked += RevealPremiumChest, () => guildPassDailyChest.OnUnlocked -= RevealPremiumChest);
        UpdateCountdowns();
    }

    /// <summary>
    /// Counts the player's lootboxes plus each timed chest whose time is exactly 0. With 3
    /// lootboxes, free at 0, ads at 40 and premium at -1, as for a player who isn't a member, the
    /// total is 4.
    /// </summary>
    public int eventsTotal =>
        lootboxesList.totalLootboxes
        + ((PremiumChestType[])[PremiumChestType.Free, PremiumChestType.Premium, PremiumChestType.Ads]).Count(type =>
            TimeToUnlock(type) == 0
        );
    public int premiumChestsTotal => premiumChestsRepository.chestsTotal;
    public int pendingChestsTotal => lootboxesRepository.pendingLootboxesTotal;
    public int timeToFreeChestUnlock => TimeToUnlock(PremiumChestType.Free);
    public int timeToAdsChestUnlock => TimeToUnlock(PremiumChestType.Ads);

    private IEnumerable<IPremiumChest> Chests => Enumerable.Range(0, premiumChestsTotal).Select(premiumChestsRepository.GetChestAt);

    public void ShowLootboxesList() => lootboxesList.ShowAvailableLootboxes(null);

    public IPremiumChestInfo GetPremiumChestInfo(int chestIndex) => InfoOf(premiumChestsRepository.GetChestAt(chestIndex));

    public bool ContainsChest(string chestId) => premiumChestsRepository.GetChestBy(chestId) is not null;

    public IBill? GetPremiumChestPrice(string chestId) => premiumChestsRepository.GetChestBy(chestId)?.price;

    public void OpenChest(string chestId)
    {
        if (premiumChestsRepository.GetChestBy(chestId) is not { } chest)
            return;
        switch (chest.type)
        {
            case PremiumChestType.Paid:
                BuyLootbox(chestId);
                break;
            case PremiumChestType.Premium:
                guildPassDailyChest.ValidateOpenAvailable(() => Give(chest, null));
                break;
            // Must stay above the plain Free and Ads cases, since the switch takes the first
            // match. With 30 seconds left it shows the message; at 0 the guard fails and the case
            // for the chest's type runs.
            case PremiumChestType.Free or PremiumChestType.Ads when !LootboxReady(chestId):
                messageDialog.ShowMessageId("shop/ID_CHEST_WILL_BE_AVAILABLE_SOON", null);
                break;
            case PremiumChestType.Free:
                Give(chest, () =>
                {
                    shopStorage.freeChestTakenTime = clock.gameTime;
                    OnFreeChestOpened?.Invoke();
                });
                break;
            case PremiumChestType.Ads:
                ShowFilmFor(chest);
                break;
        }
    }

    public void ShowChestInfo(string chestId)
    {
        if (premiumChestsRepository.GetChestBy(chestId) is not { } chest)
            return;
        if (chest.type == PremiumChestType.Paid)
            lootboxInfoProvider.ShowInfoForPaid(InfoOf(chest), this);
        else
            lootboxInfoProvider.ShowInfoForPending(chestId, this, this);
    }

    /// <summary>
    /// Asks the validator first, with the lootbox behind the chest, and goes on to pay only if its
    /// callback says true. A direct call of BuyPremiumChest skips this question.
    /// </summary>
    public void BuyLootbox(string lootboxId)
    {
        if (ContainsChest(lootboxId))
            chestPurchaseValidator.ValidateChestPurchase(lootboxesRepository.GetLootbox(lootboxId), useful =>
            {
                if (useful)
                    BuyPremiumChest(lootboxId);
            });
    }

    public void BuyPremiumChest(string chestId)
    {
        if (premiumChestsRepository.GetChestBy(chestId) is not { price: { } price } chest)
            return;
        // Looked up before the payment, so the amount asked, the event for a used discount and the
        // analytics flag agree even if the discount ends while the payment is under way.
        bool isCheaper = chestsDiscounts.TryGetValue(chestId, out IBill? discount);
        paymentTransaction.PerformPayment(new SimpleInGamePayment(discount ?? price), result =>
        {
            if (!result.success)
                return;
            if (isCheaper)
                OnChestDiscountUsed?.Invoke(chestId);
            IOpenedLootbox opened = lootboxesRepository.OpenLootbox(chestId);
            analyticsTracker.TrackEvent(
                "PremiumChestOpened",
                new Dictionary<string, object> { ["chestId"] = chestId, ["discount"] = isCheaper }
            );
            Show(opened, () => inventoriesSaleHandler.ShowInventoriesExtraSale(() => OnPremiumChestContentApplied?.Invoke(chest)));
            audioPlayer.PlaySound("store_purchase");
            // Stored before OnChestBought, so its listeners already find the new total: 4 has
            // become 5.
            lootboxesStorage.SetPurchasedLootboxesTotal(chestId, lootboxesStorage.GetPurchasedLootboxesTotal(chestId) + 1);
            OnChestBought?.Invoke(chest);
        });
    }

    public void ActivateDiscount(string chestId, IBill discountPrice)
    {
        if (premiumChestsRepository.GetChestBy(chestId) is not { } chest)
            return;
        // Replaces an earlier discount for the same chest, and has to come before TellPrice, whose
        // InfoOf reads this dictionary.
        chestsDiscounts[chestId] = discountPrice;
        TellPrice(chest, OnChestDiscountActivated);
    }

    /// <summary>
    /// Only passes the time on; nothing is kept, and a 0 doesn't end the discount. That takes
    /// DeactivateDiscount.
    /// </summary>
    public void SetDiscountTime(string chestId, int seconds) => OnChestDiscountTimeChanged?.Invoke(chestId, seconds);

    public void DeactivateDiscount(string chestId)
    {
        // Remove also tells whether there was a discount, so a second call raises no event. As the
        // entry is gone before TellPrice runs, the info carries the chest's own price again.
        if (premiumChestsRepository.GetChestBy(chestId) is not { } chest || !chestsDiscounts.Remove(chestId))
            return;
        TellPrice(chest, OnChestDiscountDeactivated);
    }

    void ILootboxOpener.OpenLootbox(string? lootboxId, LootboxType lootboxType) => OpenChest(lootboxId!);

    /// <summary>
    /// A time below 1 counts as ready, so a premium chest at -1 is ready here though eventsTotal
    /// leaves it out; its button then offers to join. Paid chests and unknown ids give false.
    /// </summary>
    public bool LootboxReady(string lootboxId) =>
        premiumChestsRepository.GetChestBy(lootboxId)?.type switch
        {
            PremiumChestType.Free => timeToFreeChestUnlock < 1,
            PremiumChestType.Ads => timeToAdsChestUnlock < 1,
            PremiumChestType.Premium => TimeToUnlock(PremiumChestType.Premium) < 1,
            _ => false,
        };

    public string? GetActionId(string lootboxId) => premiumChestsRepository.GetChestBy(lootboxId) is { } chest ? ActionOf(chest) : null;

    protected override void Released()
    {
        // The countdowns subscribe to the clock themselves, outside Listen, so they must be
        // stopped here or the clock would go on calling a released shop.
        foreach (Countdown countdown in countdowns.Values)
            countdown.Stop();
        OnReleased?.Invoke();
    }

    /// <summary>
    /// Seconds until a chest of this type can be opened: 0 means now, and a negative premium time
    /// means the player isn't a member. Paid chests get -1, which keeps them out of the test for 0
    /// in eventsTotal and for more than 0 in Reveal.
    /// </summary>
    private int TimeToUnlock(PremiumChestType type) =>
        type switch
        {
            PremiumChestType.Free => premiumChestsRepository.GetFreeChestCooldown(),
            PremiumChestType.Premium => guildPassDailyChest.GetOpenTime(),
            PremiumChestType.Ads => premiumChestsRepository.GetAdsChestCooldown(),
            _ => -1,
        };

    // The premium chest is for members only, so its button invites all other players to join.
    private string? ActionOf(IPremiumChest chest) =>
        chest.type switch
        {
            PremiumChestType.Free => "shop/ID_OPEN_CHEST",
            PremiumChestType.Premium => TimeToUnlock(chest.type) < 0 ? "guild/ID_JOIN" : "shop/ID_OPEN_CHEST",
            PremiumChestType.Ads => "shop/ID_WATCH_AD",
            _ => null,
        };

    private PremiumChestInfo InfoOf(IPremiumChest chest)
    {
        ILootbox lootbox = lootboxesRepository.GetLootbox(chest.id);
        // A discount takes the place of the price, and the chest's own price becomes the old one:
        // 500 gold reduced to 300 gives price 300 and oldPrice 500. Without a discount it's price
        // 500 and oldPrice 0.
        IBill? discount = chestsDiscounts.GetValueOrDefault(chest.id),
            bill = discount ?? chest.price;
        // Only the bill's first currency is shown. A chest with no bill gets price 0 and an empty
        // currency, which makes the panel show a timer or the open button instead.
        string? currency = bill?.currenciesNames.FirstOrDefault();
        int time = TimeToUnlock(chest.type);
        // price and oldPrice are neighbours of the same type, so swapping them would still
        // compile. Premium's visibility comes from the guild pass, that of the others from the
        // city level.
        return new(
            chest.id,
            lootbox.nameId,
            lootboxesRepository.GetLootboxResource(lootbox.type),
            currency is null ? null : currencyRepository.GetCurrencySprite(currency, IconPurpose.BuildingPrice),
            currency is null ? 0 : bill!.GetCurrencyAmount(currency),
            discount is null ? 0 : chest.price.FirstAmount(),
            currency ?? "",
            chest.type == PremiumChestType.Premium ? Math.Max(0, time) : time,
            chest.label,
            chest.type,
            ActionOf(chest),
            chest.type == PremiumChestType.Premium
                ? guildPassDailyChest.visibleToUser
                : cityLevelProvider.currentCityLevel >= chest.unlockCityLevel
        );
    }

    private void ShowFilmFor(IPremiumChest chest)
    {
        // Comparing with true covers a missing ads controller as well as an ad that isn't loaded.
        if (adsController?.IsRewardAdLoaded(Placement.Chest) != true)
            messageDialog.ShowMessageId("shop/ID_CHEST_ADS_WILL_BE_AVAILABLE_SOON", null);
        else
            adsController.ShowRewardedAd(Placement.Chest, rewarded =>
            {
                if (rewarded)
                    Give(chest, () =>
                    {
                        shopStorage.adsChestTakenTime = clock.gameTime;
                        OnAdsChestOpened?.Invoke();
                    });
            });
    }

    /// <param name="taken">Records that the chest is taken, before its contents are shown.</param>
    private void Give(IPremiumChest chest, Action? taken)
    {
        // The lootbox is opened and the time stored before TellEvents and the countdown, as both
        // lead to new reads of the time left. A paid chest must not come here: countdowns has no
        // entry for it, so the last line would throw.
        IOpenedLootbox opened = lootboxesRepository.OpenLootbox(chest.id);
        taken?.Invoke();
        Show(opened, () =>
        {
            inventoriesSaleHandler.ShowInventoriesExtraSale(null);
            if (chest.type == PremiumChestType.Free && notificationAuthorizationStatus is { authorized: false } status)
                status.Authorize("notifications/ID_ASK_ACCESS_LOOTBOX");
        });
        TellEvents();
        countdowns[chest.type].Start();
    }

    private void Show(IOpenedLootbox opened, Action closed)
    {
        void Close()
        {
            // Taken off before closed runs, so an animation started from there doesn't call this
            // handler again.
            openChestAnimation.OnAnimationClosed -= Close;
            closed();
        }
        openChestAnimation.OnAnimationClosed += Close;
        openChestAnimation.ShowAnimation(opened);
    }

    private void TellPrice(IPremiumChest chest, Action<IPremiumChestInfo>? told)
    {
        IPremiumChestInfo info = InfoOf(chest);
        lootboxInfoProvider.UpdatePaidChestInfo(info);
        told?.Invoke(info);
    }

    private void TellEvents() => OnEventsAmountChanged?.Invoke();

    private void UpdateCountdowns()
    {
        foreach ((PremiumChestType type, Countdown countdown) in countdowns)
        {
            // Stopping each one first ends those whose chest no longer waits. Only times above 0
            // start again: 120 runs, while 0 and -1 stay still.
            countdown.Stop();
            if (TimeToUnlock(type) > 0)
                countdown.Start();
        }
    }

    private void MembershipChanged()
    {
        UpdateCountdowns();
        // Sends the whole info, because joining or leaving can change the button's text and the
        // chest's visibility, not just its time.
        if (Chests.LastOrDefault(static chest => chest.type == PremiumChestType.Premium) is { } chest)
            OnMembersChestGranted?.Invoke(InfoOf(chest));
        TellEvents();
    }

    private void RevealChestsOf(int cityLevel)
    {
        // Only chests of exactly this level are revealed, so those of lower levels don't get the
        // event again. Premium is left out because the guild pass reveals it.
        foreach (IPremiumChest chest in Chests.Where(chest => chest.unlockCityLevel == cityLevel && chest.type != PremiumChestType.Premium))
            Reveal(chest);
    }

    private void RevealPremiumChest()
    {
        if (Chests.LastOrDefault(chest => chest.type == PremiumChestType.Premium) is { } chest)
            Reveal(chest);
    }

    private void Reveal(IPremiumChest chest)
    {
        OnChestUnlocked?.Invoke(chest.id);
        // A waiting chest gets its times from the countdown; another timed chest is told 0 at
        // once, even if its time is negative. Paid chests are at -1, so the lookup isn't reached
        // for them.
        if (TimeToUnlock(chest.type) > 0)
            countdowns[chest.type].Start();
        else if (chest.type != PremiumChestType.Paid)
            OnChestUnlockTimeChanged?.Invoke(chest.id, 0); // a paid one keeps its price
    }

    private sealed record PremiumChestInfo(
        string id,
        string nameId,
        ILootboxResource avatar,
        Sprite? priceIcon,
        int price,
        int oldPrice,
        string priceCurrency,
        int timeToUnlock,
        ProductLabel label,
        PremiumChestType type,
        string? actionNameId,
        bool chestUnlocked
    ) : IPremiumChestInfo;

    /// <summary>Reports the time until a chest is available again, and then that it is.</summary>
    private sealed class Countdown(ChestsShopModel shop, IPremiumChest chest)
    {
        /// <summary>
        /// Filters clock changes for Tell. It's a value type that changes, so a readonly field
        /// would have MovesTo work on a copy.
        /// </summary>
        private SecondHand secondHand;

        public void Start()
        {
            // Makes a repeated Start leave a single subscription; taking off a handler that isn't
            // there does nothing.
            Stop();
            secondHand = default;
            shop.clock.OnGameTimeChanged += Tell;
        }

        public void Stop() => shop.clock.OnGameTimeChanged -= Tell;

        private void Tell(int gameTime)
        {
            if (!secondHand.MovesTo(gameTime))
                return;
            // Asked anew each time and not counted down here, so a clock jump can't make it drift.
            // With 2, 1 and 0 left, listeners get all three; then the countdown stops and the
            // event count is reported, as the chest now belongs to it.
            int left = shop.TimeToUnlock(chest.type);
            shop.OnChestUnlockTimeChanged?.Invoke(chest.id, left);
            if (left > 0)
                return;
            Stop();
            shop.TellEvents();
        }
    }
}
