using System.Globalization;
using System.Text;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>Reads a price as some store writes it, such as "$1,234.56", and says what a multiple of it would cost there.</summary>
public static class MarketPrice
{
    private const double Same = .1;

    /// <returns>The number, a blank and the currency.</returns>
    public static string Of(string price, double multiplier)
    {
        StringBuilder number = new(),
            rest = new();
        for (int i = 0; i < price.Length; i++)
            (char.IsAsciiDigit(price[i]) || IsInNumber(price, i) ? number : rest).Append(price[i]);
        string amount = number.ToString();
        if (Math.Abs(multiplier - 1) > Same)
            amount = WithoutLeadingZero(Round((float)(Read(amount) * multiplier)));
        return $"{amount} {rest.ToString().Trim()}";
    }

    /// <summary>Stores like prices that end with nines.</summary>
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

    // The last sign parts off the cents if one or two digits follow it; all others only part thousands.
    private static float Read(string amount)
    {
        int last = amount.LastIndexOfAny(['.', ',']),
            cents = amount.Length - 1 - last;
        string digits = string.Concat(amount.Where(char.IsAsciiDigit));
        if (last >= 0 && cents <= 2)
            digits = digits.Insert(digits.Length - cents, ".");
        return float.Parse(digits, CultureInfo.InvariantCulture);
    }

    private static string WithoutLeadingZero(string amount) =>
        amount.Length > 1 && amount[0] == '0' && char.IsAsciiDigit(amount[1]) ? amount[1..] : amount;
}
