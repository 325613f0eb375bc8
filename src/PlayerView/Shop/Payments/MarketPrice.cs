using System.Globalization;
using System.Text;
using Viruzurive.Common.Texts;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// Reads prices as stores write them, such as "$1,234.56", calculates multiples of them, and writes them in the manner of the player's
/// language.
/// </summary>
public static class MarketPrice
{
    private const double Same = .1;

    private static readonly Manner english = new(",", ".", SignFirst: true);
    private static readonly Dictionary<string, Manner> manners = new() { ["en"] = english, ["ru"] = new("\u00a0", ",", SignFirst: false) };

    /// <returns>
    /// The price in the manner of the player's language: "$0.99" in English, "0,99 $" in Russian. One without a number stays as it is, and has
    /// no multiples: then it is empty.
    /// </returns>
    public static string Of(string price, double multiplier)
    {
        if (!price.Any(char.IsAsciiDigit))
            return Math.Abs(multiplier - 1) > Same ? "" : price;
        StringBuilder number = new(),
            rest = new();
        for (int i = 0; i < price.Length; i++)
            (char.IsAsciiDigit(price[i]) || IsInNumber(price, i) ? number : rest).Append(price[i]);
        string amount = number.ToString();
        if (Math.Abs(multiplier - 1) > Same)
            amount = Round((float)(Read(amount) * multiplier));
        return Write(amount, rest.ToString().Trim(), manners.GetValueOrDefault(Localization.table?.language ?? "", english));
    }

    /// <summary>Rounds a price so that it ends with nines, as stores like it.</summary>
    public static string Round(float value)
    {
        if (value <= 10)
            return string.Create(CultureInfo.InvariantCulture, $"{(int)(value - 1 + .5f)}.99");
        if (value <= 100)
            return string.Create(CultureInfo.InvariantCulture, $"{(int)(value / 10 - 1 + .5f)}9.99");
        float hundreds = value / 100;
        return (int)(value + 50) / 100 == (int)value / 100
            ? string.Create(CultureInfo.InvariantCulture, $"{(int)(hundreds - 1 + .5f)}99.99")
            : string.Create(CultureInfo.InvariantCulture, $"{(int)(hundreds + .5f)}49.99");
    }

    private static bool IsInNumber(string price, int i) =>
        price[i] is '.' or ',' && i > 0 && i + 1 < price.Length && char.IsAsciiDigit(price[i - 1]) && char.IsAsciiDigit(price[i + 1]);

    private static float Read(string amount)
    {
        (string whole, string cents) = Part(amount);
        return float.Parse($"{whole}.{cents}0", CultureInfo.InvariantCulture);
    }

    // The last separator stands before the cents if one or two digits follow it. All others only separate thousands.
    private static (string Whole, string Cents) Part(string amount)
    {
        int last = amount.LastIndexOfAny(['.', ',']),
            cents = last >= 0 && amount.Length - 1 - last <= 2 ? amount.Length - 1 - last : 0;
        string digits = string.Concat(amount.Where(char.IsAsciiDigit));
        return (digits[..^cents], digits[^cents..]);
    }

    private static string Write(string amount, string currency, Manner manner)
    {
        (string whole, string cents) = Part(amount);
        whole = whole.TrimStart('0').PadLeft(1, '0');
        for (int i = whole.Length - 3; i > 0; i -= 3)
            whole = whole.Insert(i, manner.Thousands);
        string number = cents.Length > 0 ? whole + manner.Cents + cents : whole;
        // Only signs such as $ stand before the number; "kr." follows it everywhere.
        return manner.SignFirst && currency.Length == 1 && !char.IsLetter(currency[0]) ? currency + number : $"{number}\u00a0{currency}";
    }

    /// <summary>How a language writes prices.</summary>
    private sealed record Manner(string Thousands, string Cents, bool SignFirst);
}
