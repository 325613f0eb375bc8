/*
 * Ties the discount's state, kept by a repository, to the shops that sell chests and to the
 * questions put to the player. A purchase in a source leads to ShowFor, which may start a
 * discount; the repository's events then pass through Activate, ShowTime and Deactivate to the
 * source that has the chest. ShowActiveDiscount asks, and Sell checks again, then buys or sends
 * the player for gold first. A source's OnDiscountUsed ends the discount through End; it must come
 * before OnChestPurchased for the same chest, or boughtForLess is set too late.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Money.Payments;

namespace Viruzurive.PlayerView.Shop.Discounts;

public interface IChestsDiscount
{
    event ChestDiscountActivatedDelegate OnActivated;
    event ChestDiscountDeactivatedDelegate OnDeactivated;
    event ChestDiscountTimeChangedDelegate OnTimeTillEndChanged;

    bool activated { get; }

    /// <summary>Asks the player whether he wants the discounted chest now.</summary>
    void ShowActiveDiscount();
}

/// <summary>Offers a second chest of the kind that was just bought, at a lower price. Buying it ends the discount.</summary>
public sealed class ChestsDiscount : ListeningObject, IChestsDiscount
{
    private readonly IChestsDiscountRepository discountRepository;
    private readonly IChestsSource[] chestsSources;
    private readonly ICurrencyRepository currencyRepository;
    private readonly ICoinsController coinsController;
    private readonly IQuestionDialog questionDialog;
    private readonly IMessageDialog messageDialog;
    private readonly IInterpreter interpreter;

    /// <summary>The chest that the player has bought for less and hasn't seen yet. No new discount follows it.</summary>
    private string boughtForLess = "";

    public event ChestDiscountActivatedDelegate? OnActivated;
    public event ChestDiscountDeactivatedDelegate? OnDeactivated;

    public ChestsDiscount(
        IChestsDiscountRepository discountRepository,
        IChestsSource[] chestsSources,
        ICurrencyRepository currencyRepository,
        ICoinsController coinsController,
        IQuestionDialog questionDialog,
        IMessageDialog messageDialog,
        IInterpreter interpreter
    )
    {
        this.discountRepository = discountRepository;
        this.chestsSources = chestsSources;
        this.currencyRepository = currencyRepository;
        this.coinsController = coinsController;
        (this.questionDialog, this.messageDialog, this.interpreter) = (questionDialog, messageDialog, interpreter);
        foreach (IChestsSource source in chestsSources)
        {
            Listen(() => source.OnChestPurchased += ShowFor, () => source.OnChestPurchased -= ShowFor);
            Listen(() => source.OnDiscountUsed += End, () => source.OnDiscountUsed -= End);
        }
        Listen(() => discountRepository.OnDiscountActivated += Activate, () => discountRepository.OnDiscountActivated -= Activate);
        Listen(() => discountRepository.OnDiscountDeactivated += Deactivate, () => discountRepository.OnDiscountDeactivated -= Deactivate);
        Listen(
            () => discountRepository.OnTimeTillDiscountEndChanged += ShowTime,
            () => discountRepository.OnTimeTillDiscountEndChanged -= ShowTime
        );
        // A discount that was already stored raises no event here, so its source is told the price
        // directly. OnActivated stays silent, and outsiders have to read activated.
        if (activated)
            FindSource(discountRepository.activeDiscountChest)
                ?.ActivateDiscountFor(discountRepository.activeDiscountChest, discountRepository.activeDiscountPrice);
    }

    public event ChestDiscountTimeChangedDelegate OnTimeTillEndChanged
    {
        add => discountRepository.OnTimeTillDiscountEndChanged += value;
        remove => discountRepository.OnTimeTillDiscountEndChanged -= value;
    }

    public bool activated => discountRepository.hasActiveDiscount;

    public void ShowActiveDiscount()
    {
        string chest = discountRepository.activeDiscountChest;
        if (FindSource(chest) is not { } source)
            return;
        // Read once, so that the question and the later check of the player's gold use the same
        // number. If the source names a price of 500 and the reduced one is 300, the question
        // shows 300 and a saving of 200.
        int price = discountRepository.activeDiscountPrice;
        questionDialog.ShowQuestion(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("shop/ID_CHESTS_DISCOUNT_QUESTION"),
                interpreter.Translate(source.GetChestNameId(chest)),
                price,
                source.GetChestPrice(chest) - price
            ),
            yes =>
            {
                if (yes)
                    Sell(chest, price, source);
            }
        );
    }

    /// <summary>
    /// The first source in the array wins if two have the id; null when none has it.
    /// </summary>
    private IChestsSource? FindSource(string chestId) => Array.Find(chestsSources, source => source.Contains(chestId));

    private void ShowFor(string chestId)
    {
        if (chestId == boughtForLess)
            boughtForLess = "";
        else if (discountRepository.GetDiscountPriceFor(chestId) > 0)
        {
            // Must precede the question, which reads chest and price from the repository. The
            // repository's event also gives the source its new price before anything is asked.
            discountRepository.ActivateDiscountFor(chestId);
            ShowActiveDiscount();
        }
    }

    // At once: whoever ends the game before he has seen what is in it doesn't get another one for less.
    private void End(string chestId)
    {
        // Set before the discount ends, because Deactivate, which runs within the next call, tells
        // a purchase from a timeout by it.
        boughtForLess = chestId;
        discountRepository.DeactivateActiveDiscount();
    }

    private void Sell(string chest, int price, IChestsSource source)
    {
        // The time can run out while the question is open, so the offer is checked again. Once it
        // is over, the repository's chest is empty and differs from the one asked about.
        if (discountRepository.activeDiscountChest != chest)
            messageDialog.ShowMessageId("default/ID_OFFER_OVER", null); // nobody pays more than he agreed to
        else if (currencyRepository.GetCurrencyAmount(CurrencyIds.Gold) >= price)
            source.BuyChest(chest);
        else if (!coinsController.Sells(CurrencyIds.Gold))
            messageDialog.ShowMessage(CurrencyLack.Describe(CurrencyIds.Gold), null); // the reduced chest stays as long as it would have
        else
            questionDialog.ShowQuestion(CurrencyLack.Ask(CurrencyIds.Gold), yes =>
            {
                // Whoever doesn't want to buy gold gets the discount's question again. A no to
                // that one closes the matter for now, and the discount runs on until its time is
                // over.
                if (!yes)
                    ShowActiveDiscount();
                else
                {
                    // Attached before the call that opens the coins, so that even a closing during
                    // Activate is noticed.
                    coinsController.OnDeactivated += ComeBack;
                    coinsController.Activate(CurrencyIds.Gold);
                }
            });
    }

    private void ComeBack()
    {
        // Removed first, so one visit to the coins brings the question back once. Otherwise later
        // closings of that window would bring it up too.
        coinsController.OnDeactivated -= ComeBack;
        ShowActiveDiscount();
    }

    private void Activate(string chest, int price)
    {
        FindSource(chest)?.ActivateDiscountFor(chest, price);
        OnActivated?.Invoke(chest, price);
    }

    private void Deactivate(string chest)
    {
        if (chest != boughtForLess)
            UIManager.main.Surprise(); // its time is over, and the player may be clicking at the lower price
        FindSource(chest)?.DeactivateDiscountFor(chest);
        OnDeactivated?.Invoke(chest);
    }

    /// <summary>
    /// The event carries no chest, so the id is read from the repository, which raises it only
    /// while a discount runs.
    /// </summary>
    private void ShowTime(int seconds) =>
        FindSource(discountRepository.activeDiscountChest)?.SetDiscountTimeFor(discountRepository.activeDiscountChest, seconds);
}
