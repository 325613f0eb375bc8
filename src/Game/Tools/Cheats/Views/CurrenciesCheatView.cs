/*
 * Builds a line per currency with an amount field and a plus button, and reports the parsed amount
 * through OnCurrencyCheated. Filling and emptying the purse are passed on as events too, so the
 * listeners do the actual change.
 */
using System.Globalization;

namespace Viruzurive.Game.Tools.Cheats.Views;

/// <summary>The area of currencies: a line for each, with a field for the amount to give. An amount below 0 is taken away.</summary>
public sealed class CurrenciesCheatView : CheatPanel
{
    private const string Usual = "100";

    public event Action<string, int>? OnCurrencyCheated;
    public event Action? OnPurseFilled;
    public event Action? OnPurseEmptied;

    public required Transform list { get; init; }

    public void FillPurse() => OnPurseFilled?.Invoke();

    public void EmptyPurse() => OnPurseEmptied?.Invoke();

    public void LetCheatCurrency(string currencyId, string caption)
    {
        Row line = list.AddListRow(54, currencyId);
        line.transform.AddText(TextStyles.RowTitle).Taking(share: 1).text = caption;
        // Eleven characters are just enough for the longest int, -2147483648.
        TextField amount = line.transform.AddTextField(limit: 11).Taking(width: 180, height: 40);
        amount.text = Usual;
        line.transform.AddIconButton(
            "button/plus",
            clicked: () =>
            {
                // Empty text, letters or a number beyond int, such as 2147483648, fail to parse,
                // and the click then does nothing.
                if (int.TryParse(amount.text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int wanted))
                    OnCurrencyCheated?.Invoke(currencyId, wanted);
            },
            name: "Add"
        );
    }
}
