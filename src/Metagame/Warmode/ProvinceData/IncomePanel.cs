/*
 * Fills one row of a province's window with a currency's icon, name, pace and limit, or hides the
 * row. ShowOrHide takes the income apart and leads to ShowWith or Hide, which can also be called
 * directly.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Money;

namespace Viruzurive.Metagame.Warmode.ProvinceData;

/// <summary>How fast a province makes one currency, and how much of it can lie there.</summary>
public sealed class IncomePanel : ComponentUnderProfiler
{
    public required CurrencyIcon currencyIcon { get; init; }
    public required LocalizedText currencyName { get; init; }
    public required LocalizedText incomeTime { get; init; }
    public required LocalizedText incomeLimit { get; init; }

    /// <summary>
    /// Null means that there is no such income. The texts then keep their old values, unseen until
    /// the next ShowWith replaces them.
    /// </summary>
    public void ShowOrHide(IProvinceIncomeData? income)
    {
        if (income is null)
            Hide();
        else
            ShowWith(
                income.currencyIcon,
                income.currencyNameId,
                income.currencyDescriptionId,
                income.term,
                income.timePerUnit,
                income.limit
            );
    }

    public void ShowWith(Sprite? icon, string nameId, string description, string term, int timePerUnit, int limit)
    {
        // Needed because the same panel is used again and an earlier Hide may have switched it
        // off.
        sceneObject.active = true;
        currencyIcon.Fill(icon, description);
        currencyName.key = nameId;
        incomeTime.ShowIncome(term, timePerUnit);
        // Only the number is put into the localized text, written the same way whatever the
        // device's culture.
        incomeLimit.SetParameter("AMOUNT", limit.ToString(CultureInfo.InvariantCulture));
    }

    public void Hide() => sceneObject.active = false;
}
