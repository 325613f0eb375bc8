using Viruzurive.Common.Texts;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Money.Payments;

/// <summary>Handles a lack of money: offers to buy the currencies that are for sale, and tells where the others come from.</summary>
/// <param name="coinsController">Opens the shop for coins; none where there is no such shop.</param>
public sealed class MetagameCurrenciesLackHandler(
    ICoinsController? coinsController,
    IQuestionDialog questionDialog,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, ICurrenciesLackHandler
{
    public void HandleCurrenciesLack(CurrencyType currencyType, string currencyId)
    {
        string name = "default/ID_" + currencyId.ToUpperInvariant();
        if (coinsController?.Sells(currencyId) != true)
            messageDialog.ShowMessage(
                $"{Localization.Loc("default/ID_NO_RESOURCES_MESSAGE")}\n\n<b>{Localization.Loc(name)}</b>\n{Localization.Loc(name + "_DESCRIPTION")}",
                closedCallback: null
            );
        else
            questionDialog.ShowQuestionId("default/ID_RESOURCES_LACK_WARNING", yes =>
            {
                if (yes)
                    coinsController.Activate(currencyId);
            });
    }
}
