using Viruzurive.Common.Texts;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Arenas.Hall;

/// <summary>Shows the price for entering an event of the arena.</summary>
public sealed class EntrancePrice : Component
{
    public required Image icon { get; init; }
    public required Label amount { get; init; }

    /// <summary>The button for entering, if the price stands on one; otherwise null.</summary>
    public Button? button { get; init; }
    public string freeId { get; init; } = "default/ID_COMPLETE_ACTION_FREE";

    public void Show(IBill price, bool isFree)
    {
        icon.sceneObject.active = !isFree;
        // Where there is no price, a whole sentence stands on the button instead of its own word.
        if (button is not null)
            button.Label().sceneObject.active = !isFree;
        if (isFree)
        {
            amount.ShowInPlaceOfPrice(Localization.Loc(freeId));
            return;
        }
        string currency = price.currenciesNames.First();
        icon.sprite = world.Picture($"icon/{currency}/small");
        amount.ShowPrice(currency, price.GetCurrencyAmount(currency), button: button);
    }
}
