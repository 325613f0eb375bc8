using Viruzurive.Common.Texts;

namespace Viruzurive.PlayerView.Money.Payments;

/// <summary>Says what the player is short of, and where it comes from.</summary>
public static class CurrencyLack
{
    public static string Describe(string currencyId)
    {
        string name = "default/ID_" + currencyId.ToUpperInvariant();
        return $"{Localization.Loc("default/ID_NO_RESOURCES_MESSAGE")}\n\n<b>{Localization.Loc(name)}</b>\n{Localization.Loc(name + "_DESCRIPTION")}";
    }

    /// <summary>The same for what can be had at the market now, with the question whether to go there.</summary>
    public static string Ask(string currencyId) => $"{Describe(currencyId)}\n\n{Localization.Loc("default/ID_RESOURCES_LACK_WARNING")}";
}
