using Viruzurive.Common.Texts;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;

namespace Viruzurive.PlayerView.Money.Payments;

/// <summary>Says what the player is short of, and where it comes from.</summary>
public static class CurrencyLack
{
    /// <param name="canSwap">Whether the scales at the market help, too: see <see cref="IsSwapped"/>.</param>
    public static string Describe(string currencyId, bool canSwap = false)
    {
        string name = "default/ID_" + currencyId.ToUpperInvariant(),
            scales = canSwap ? "\n" + Localization.Loc("default/ID_SCALES_HELP") : "";
        return $"{Localization.Loc("default/ID_NO_RESOURCES_MESSAGE")}\n\n<b>{Localization.Loc(name)}</b>\n{Localization.Loc(name + "_DESCRIPTION")}{scales}";
    }

    /// <summary>The same for what can be had at the market now, with the question whether to go there.</summary>
    public static string Ask(string currencyId, bool canSwap = false) =>
        $"{Describe(currencyId, canSwap)}\n\n{Localization.Loc("default/ID_RESOURCES_LACK_WARNING")}";

    /// <summary>Whether the player can swap something else for this. The scales stand at the market, after the first land.</summary>
    public static bool IsSwapped(string currencyId, IGameServicesProvider services) =>
        (currencyId == CurrencyIds.Silver || CurrencyIds.Materials.Contains(currencyId))
        && services.Get<ICityBuildingStructure>()?.Offers(CityBuilderAction.Shop) == true
        && services.Get<IWarmodeStorage>() is { currentChapter: > 0 };
}
