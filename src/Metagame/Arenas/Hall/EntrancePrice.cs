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
        if (isFree)
        {
            ShowWords(freeId);
            return;
        }
        string currency = price.currenciesNames.First();
        icon.sceneObject.active = true;
        ShowVerb(true);
        icon.sprite = world.Picture($"icon/{currency}/small");
        amount.ShowPrice(currency, price.GetCurrencyAmount(currency), button: button);
    }

    /// <summary>Shows "continue" instead of a price, for a player who has entered already.</summary>
    public void ShowPaid() => ShowWords("arena/ID_CONTINUE");

    /// <summary>Hides the button's own word where there is no price: a whole sentence stands there instead.</summary>
    private void ShowVerb(bool isShown)
    {
        if (button is not null)
            button.Label().sceneObject.active = isShown;
    }

    private void ShowWords(string id)
    {
        icon.sceneObject.active = false;
        ShowVerb(false);
        amount.ShowInPlaceOfPrice(Localization.Loc(id));
    }
}
