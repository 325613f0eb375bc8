using Viruzurive.Common.Texts;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Arenas.Hall;

/// <summary>What it costs to go in.</summary>
public sealed class EntrancePrice : Component
{
    public required Image icon { get; init; }
    public required Label amount { get; init; }
    public string freeId { get; init; } = "default/ID_COMPLETE_ACTION_FREE";

    public void Show(IBill price, bool isFree)
    {
        string currency = price.currenciesNames.First();
        icon.sceneObject.active = !isFree;
        icon.sprite = world.Picture($"icon/{currency}/small");
        if (isFree) amount.ShowInPlaceOfPrice(Localization.Loc(freeId));
        else amount.ShowPrice(currency, price.GetCurrencyAmount(currency));
    }
}
