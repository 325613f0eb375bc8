using System.Globalization;
using System.Text;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>Reads prices as stores write them, such as "$1,234.56", and calculates multiples of them.</summary>
public static class MarketPrice
{
    private const double Same = .1;

    /// <returns>
    /// The number, a space and the currency: "4.99 $". A price without a number stays as it is, and has no multiples: then it is empty.
    /// </returns>
    public static string Of(string price, double multiplier)
    {
        bool isScaled = Math.Abs(multiplier - 1) > Same;
        if (!price.Any(char.IsAsciiDigit))
            return isScaled ? "" : price;
        StringBuilder number = new(),
            rest = new();
        for (int i = 0; i < price.Length; i++)
            (char.IsAsciiDigit(price[i]) || IsInNumber(price, i) ? number : rest).Append(price[i]);
        string amount = isScaled ? Round((float)(Read(number.ToString()) * multiplier)) : number.ToString();
        while (amount is ['0', >= '0' and <= '9', ..])
            amount = amount[1..];
        return $"{amount} {rest.ToString().Trim()}";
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

    // The last separator stands before the cents if one or two digits follow it. All others only separate thousands.
    private static float Read(string amount)
    {
        int last = amount.LastIndexOfAny(['.', ',']),
            cents = last >= 0 && amount.Length - 1 - last <= 2 ? amount.Length - 1 - last : 0;
        string digits = string.Concat(amount.Where(char.IsAsciiDigit));
        return float.Parse($"{digits[..^cents]}.{digits[^cents..]}0", CultureInfo.InvariantCulture);
    }
}
