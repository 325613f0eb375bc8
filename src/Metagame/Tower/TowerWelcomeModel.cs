using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Tower;

/// <summary>Tells lessons that a climb has begun.</summary>
public interface ITowerStartingHandler
{
    /// <summary>
    /// Raised when a climb begins that was paid for in the game's own currency, and for the very first one, which is free.
    /// </summary>
    event Action OnTowerStartedForInGameMoney;
}

/// <summary>Knows the price of a climb and begins it.</summary>
public sealed class TowerWelcomeModel : ListeningObject, ITowerStartingHandler, IPurchaseEventsListener
{
    private readonly ITowerStorage towerStorage;
    private readonly ITowerConfig towerConfig;
    private readonly ITowerFreeEntrance freeEntrance;
    private readonly IRewardBuilder rewardBuilder;
    private readonly IRewardInfoBuilder rewardInfoBuilder;
    private readonly IInGamePaymentTransaction paymentTransaction;
    private readonly ISeller seller;
    private readonly IMarketPriceProvider? marketPriceProvider;
    private readonly IPaymentsStorage paymentsStorage;
    private readonly IShopStorage shopStorage;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly IMessageDialog messageDialog;
    private readonly IPurchaseConfirmation purchaseConfirmation;
    private readonly IInterpreter interpreter;

    public event Action? OnTowerStarted;
    public event Action<int>? OnResourceStartPriceChanged;
    public event Action? OnTowerStartedForInGameMoney;

    public TowerWelcomeModel(IGameServicesProvider services, ITowerConfig towerConfig)
    {
        this.towerConfig = towerConfig;
        towerStorage = services.Require<ITowerStorage>();
        freeEntrance = services.Require<ITowerFreeEntrance>();
        (rewardBuilder, rewardInfoBuilder) = (services.Require<IRewardBuilder>(), services.Require<IRewardInfoBuilder>());
        paymentTransaction = services.Require<IInGamePaymentTransaction>();
        seller = services.Require<ISeller>();
        marketPriceProvider = services.Get<IMarketPriceProvider>();
        (paymentsStorage, shopStorage) = (services.Require<IPaymentsStorage>(), services.Require<IShopStorage>());
        (analyticsTracker, messageDialog) = (services.Require<IAnalyticsTracker>(), services.Require<IMessageDialog>());
        (purchaseConfirmation, interpreter) = (services.Require<IPurchaseConfirmation>(), services.Require<IInterpreter>());
        Listen(() => seller.Register(this), () => seller.Unregister(this));
        Listen(() => freeEntrance.OnUnlocked += TellFree, () => freeEntrance.OnUnlocked -= TellFree);
    }

    /// <summary>Whether the player stands before the tower: he goes in as soon as he has paid, and needs no other confirmation.</summary>
    public bool isPlayerAtDoor { get; set; }

    public bool towerRunning => towerStorage.isTowerStarted;
    public bool freeEntranceUnlocked => freeEntrance.unlocked;

    /// <summary>What a climb that begins now pays, floor by floor. It pays once, for the highest floor that was won.</summary>
    public IReadOnlyList<PrizeAhead> prizes
    {
        get
        {
            int first = TowerRun.FindFirstFloor(towerStorage, towerConfig);
            return
            [
                .. Enumerable
                    .Range(0, towerConfig.levelsTotal - first)
                    .Select(won => new PrizeAhead(
                        first + won + 1,
                        rewardInfoBuilder.BuildFor(rewardBuilder.BuildFrom([towerConfig.GetRewardFor(won)]), RewardInfoPurpose.TowerEnd),
                        PrizePlace.Ahead
                    )),
            ];
        }
    }
    public int towerStartPriceInResources => towerStorage.firstTower || freeEntrance.unlocked ? 0 : towerConfig.startPrice.FirstAmount();

    /// <summary>The price in real money; empty where nothing is sold.</summary>
    public string towerStartPriceInMoney => marketPriceProvider?.GetMarketPrice(MarketProducts.ARENA_ENTRANCE) ?? "";

    public void StartTower(bool useRealMoney)
    {
        if (paymentsStorage.isTowerStartPaymentRunning)
            messageDialog.ShowMessageId("shop/ID_WAIT_FOR_PAYMENT_END", null);
        else if (useRealMoney)
            seller.Ask(MarketProducts.ARENA_ENTRANCE, 0, interpreter.Translate("default/ID_ARENA_ENTRANCE_PRODUCT"), () =>
                paymentsStorage.isTowerStartPaymentRunning = seller.BuyProduct(MarketProducts.ARENA_ENTRANCE, 0)
            );
        else if (towerStorage.firstTower || freeEntrance.unlocked)
        {
            bool isFirst = towerStorage.firstTower;
            towerStorage.firstTower = false;
            freeEntrance.Close();
            ActivateTower("TowerFree");
            if (isFirst)
                OnTowerStartedForInGameMoney?.Invoke();
        }
        else
            paymentTransaction.PerformPayment(new SimpleInGamePayment(towerConfig.startPrice), result =>
            {
                if (!result.success)
                    return;
                ActivateTower("TowerSilver");
                OnTowerStartedForInGameMoney?.Invoke();
            });
    }

    public bool IsProductSupported(int productIndex) => productIndex == MarketProducts.ARENA_ENTRANCE;

    public void OnProductBought(int productIndex)
    {
        if (!IsProductSupported(productIndex))
            return;
        bool goesIn = isPlayerAtDoor && towerStorage is { isTowerStarted: false, isTowerFinished: false };
        // A payment may come late, when the player has begun a climb in another way: what he has won in that one stays his.
        towerStorage.paidEntrances++;
        TakePaidEntrance();
        paymentsStorage.isTowerStartPaymentRunning = false;
        shopStorage.SetPurchasedInappTotal("TowerEntrance", shopStorage.GetPurchasedInappTotal("TowerEntrance") + 1);
        if (!goesIn)
            purchaseConfirmation.Show(interpreter.Translate("default/ID_ARENA_ENTRANCE_PRODUCT"), "");
    }

    public void OnProductPaymentFailed(int productIndex)
    {
        if (IsProductSupported(productIndex))
            paymentsStorage.isTowerStartPaymentRunning = false;
    }

    /// <summary>Begins the climb that the player has paid for, unless one is under way or its prize still waits for him.</summary>
    public void TakePaidEntrance()
    {
        if (towerStorage is not { paidEntrances: > 0, isTowerStarted: false, isTowerFinished: false })
            return;
        towerStorage.paidEntrances--;
        ActivateTower(null);
    }

    private void ActivateTower(string? analyticsEvent)
    {
        TowerRun.Start(towerStorage, towerConfig, rewardBuilder.Serialize(rewardBuilder.BuildFrom([towerConfig.startReward])));
        if (analyticsEvent is not null)
            analyticsTracker.TrackEvent(analyticsEvent, new Dictionary<string, object>());
        OnTowerStarted?.Invoke();
    }

    private void TellFree() => OnResourceStartPriceChanged?.Invoke(0);
}
