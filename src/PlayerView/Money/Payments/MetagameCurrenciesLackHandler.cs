using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Money.Payments;

/// <summary>Handles a lack of money: tells where it comes from, and shows the way to the market if that has some.</summary>
/// <param name="coinsController">Opens the shop for coins; none where there is no such shop.</param>
/// <param name="isSwapped">Whether the player can swap something else for this currency; none where there are no scales.</param>
public sealed class MetagameCurrenciesLackHandler(
    ICoinsController? coinsController,
    IQuestionDialog questionDialog,
    IMessageDialog messageDialog,
    Func<string, bool>? isSwapped = null
) : ObjectUnderProfiler, ICurrenciesLackHandler
{
    public void HandleCurrenciesLack(CurrencyType currencyType, string currencyId)
    {
        bool canSwap = isSwapped?.Invoke(currencyId) == true;
        if (coinsController?.Sells(currencyId) != true)
            messageDialog.ShowMessage(CurrencyLack.Describe(currencyId, canSwap), closedCallback: null);
        else
            questionDialog.ShowQuestion(CurrencyLack.Ask(currencyId, canSwap), yes =>
            {
                if (yes)
                    coinsController.Activate(currencyId);
            });
    }
}
