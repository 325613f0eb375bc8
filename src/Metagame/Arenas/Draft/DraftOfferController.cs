/*
 * Joins a window of offered cards to the model that keeps, prices and replaces the offer. The
 * constructor wires both directions: presses go to the model or to the abstract methods, and the
 * model's events come back as a sound, a fresh offer or a new amount. It doesn't show the first
 * offer itself, so a derived class has to call ShowOffer once it is able to Fill.
 */
using Viruzurive.Player.Arenas;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>Shows the cards on offer, and replaces them for a player who pays.</summary>
public abstract class DraftOfferController : ObjectUnderProfiler
{
    private readonly DraftOfferView view;
    private readonly ColliseumResetModel model;

    protected DraftOfferController(
        DraftOfferView view,
        ColliseumResetModel model,
        IArenaModeEventConfig eventConfig,
        IInfoWidget infoWidget
    )
    {
        (this.view, this.model, this.infoWidget) = (view, model, infoWidget);
        view.OnHeaderInfoButtonClicked += () => infoWidget.ShowWithTextId(eventConfig.nameId, eventConfig.detailedDescriptionId);
        view.OnOfferInfoButtonClicked += ShowInfo;
        view.OnResetButtonClicked += model.TryReset;
        view.OnOkButtonClicked += Choose;
        model.OnReseted += () =>
        {
            UIManager.main.audioPlayer?.PlaySound("store_purchase");
            ShowOffer();
        };
        model.OnCurrencyAmountChanged += UpdateAmount;
        foreach (string currencyId in ColliseumResetModel.supportedCurrencies)
            view.SetResourceAmount(currencyId, model.GetCurrencyAmount(currencyId), CurrencyChangedAnimation.None);
    }

    protected IInfoWidget infoWidget { get; }

    protected void ShowOffer()
    {
        // Reading the offer draws and stores one if none is kept or if a kept card can't be
        // offered any more.
        Fill(model.offer);
        // An empty id means no choice, so the OK button stays off until a card is pressed.
        view.Select("");
        view.SetResetButtonInfo(model.GetResetPriceInfo(), model.canReset);
        view.world.pointers.IgnoreUnseenPresses(); // on a slow computer the player may go on clicking at the offer before
    }

    protected abstract void Fill(IReadOnlyList<string> offer);
    protected abstract void ShowInfo(string id);
    protected abstract void Choose(string id);

    /// <summary>
    /// A change from 50 to 30 plays Decrease.
    /// </summary>
    private void UpdateAmount(string currencyId, int oldAmount, int newAmount) =>
        view.SetResourceAmount(
            currencyId,
            newAmount,
            newAmount < oldAmount ? CurrencyChangedAnimation.Decrease
                : newAmount > oldAmount ? CurrencyChangedAnimation.Increase
                : CurrencyChangedAnimation.None
        );
}
