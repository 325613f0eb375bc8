using Viruzurive.Common.Texts;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Shop;

namespace Viruzurive.Metagame.Pass.Guild;

/// <summary>Sells the membership for this season.</summary>
public interface IGuildPassSeller
{
    void Show();
}

public sealed class GuildPassSeller : ListeningObject, IGuildPassSeller, IPurchaseEventsListener
{
    private readonly ISeller seller;
    private readonly IPaymentsStorage payments;
    private readonly IBattlePassStorage storage;
    private readonly IBattlePassSeason season;
    private readonly IGuildPassDailyRewardPresenter dailyReward;
    private readonly IMessageDialog messageDialog;
    private readonly IAudioPlayer audioPlayer;
    private readonly KeptView<GuildPassSellerView> window;
    private bool isAsked;

    public GuildPassSeller(
        ISeller seller,
        IPaymentsStorage payments,
        IBattlePassStorage storage,
        IBattlePassSeason season,
        IGuildPassDailyRewardPresenter dailyReward,
        IMessageDialog messageDialog,
        IAudioPlayer audioPlayer,
        ViewLoader<GuildPassSellerView> viewLoader
    )
    {
        (this.seller, this.payments, this.storage, this.season) = (seller, payments, storage, season);
        this.dailyReward = dailyReward;
        this.messageDialog = messageDialog;
        this.audioPlayer = audioPlayer;
        window = new(viewLoader.LoadView);
        Listen(() => seller.Register(this), () => seller.Unregister(this));
    }

    public void Show()
    {
        if (!seller.purchasesAvailable)
            messageDialog.ShowMessageId("default/ID_PLATFORM_MARKET_DISABLED", closedCallback: null);
        else
            window.Use(static shown => shown.Open(), loaded => loaded.OnBuyGuildPass += Buy);
    }

    public bool IsProductSupported(int productIndex) => productIndex == MarketProducts.BATTLE_PASS;

    /// <summary>
    /// Activates the membership. If the player isn't waiting at the seller's window, for example because he is in a battle, nothing is
    /// shown.
    /// </summary>
    public void OnProductBought(int productIndex)
    {
        if (!IsProductSupported(productIndex))
            return;
        payments.isGuildPassPaymentRunning = false;
        storage.guildPassActivationSeason = season.no;
        storage.guildPassActivated = true;
        // Who has come back from the payment's page too early, and pays then, may still have the window before him.
        if (!isAsked && window.view is null or { state: State.Closed })
            return;
        isAsked = false;
        window.view!.Close();
        audioPlayer.PlaySound("store_purchase");
        messageDialog.ShowMessageId("guild/ID_CONGRATULATION_WITH_ACTIVATION", () => dailyReward.GiveReward(null));
    }

    public void OnProductPaymentFailed(int productIndex)
    {
        if (IsProductSupported(productIndex))
            payments.isGuildPassPaymentRunning = isAsked = false;
    }

    private void Buy()
    {
        if (payments.isGuildPassPaymentRunning)
        {
            messageDialog.ShowMessageId("shop/ID_WAIT_FOR_PAYMENT_END", closedCallback: null);
            return;
        }
        int asked = season.no;
        seller.Ask(MarketProducts.BATTLE_PASS, 0, Localization.Loc("guild/ID_TITLE"), () =>
        {
            if (season.no == asked)
                payments.isGuildPassPaymentRunning = isAsked = seller.BuyProduct(MarketProducts.BATTLE_PASS, 0);
            else
                messageDialog.ShowMessageId("default/ID_OFFER_OVER", closedCallback: null);
        });
    }
}
