using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Money.Payments;

/// <summary>Handles a lack of money: tells where it comes from, and shows the way to the market if that has some.</summary>
/// <param name="coinsController">Opens the shop for coins; none where there is no such shop.</param>
public sealed class MetagameCurrenciesLackHandler(
    ICoinsController? coinsController,
    IQuestionDialog questionDialog,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, ICurrenciesLackHandler
{
    public void HandleCurrenciesLack(CurrencyType currencyType, string currencyId)
    {
        if (coinsController?.Sells(currencyId) != true)
            messageDialog.ShowMessage(CurrencyLack.Describe(currencyId), closedCallback: null);
        else
            questionDialog.ShowQuestion(CurrencyLack.Ask(currencyId), yes =>
            {
                if (yes)
                    coinsController.Activate(currencyId);
            });
    }
}
