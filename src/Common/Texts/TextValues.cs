using System.Globalization;
using System.Text.RegularExpressions;

namespace Viruzurive.Common.Texts;

/// <summary>
/// Puts values into the places of a text. "{amount}" is the value itself; "{amount:one chest|# chests}" is the form that agrees with the
/// number, in which # stands for it. English has two forms; Russian has three, for one, few and many. A range such as "1 - 2" agrees with
/// its end.
/// </summary>
public static partial class TextValues
{
    /// <summary>How many forms each language has. "./check" counts them.</summary>
    public static IReadOnlyDictionary<string, int> FormsOf { get; } = new Dictionary<string, int> { ["en"] = 2, ["ru"] = 3 };

    /// <param name="place">The place with its braces, such as "{amount}".</param>
    public static string Fill(string text, string place, string value)
    {
        text = text.Replace(place, value, StringComparison.Ordinal);
        string opening = place[..^1] + ":";
        for (int start; (start = text.IndexOf(opening, StringComparison.Ordinal)) >= 0; )
        {
            int end = text.IndexOf('}', start);
            if (end < 0)
                break;
            string form = Choose(text[(start + opening.Length)..end].Split('|'), value);
            text = string.Concat(text.AsSpan(0, start), form.Replace("#", value, StringComparison.Ordinal), text.AsSpan(end + 1));
        }
        return text;
    }

    private static string Choose(string[] forms, string value)
    {
        value = value[(value.LastIndexOf(" - ", StringComparison.Ordinal) + 1)..];
        if (!long.TryParse(NoDigit().Replace(Tag().Replace(value, ""), ""), CultureInfo.InvariantCulture, out long number))
            return forms[^1];
        int form =
            number == 1 ? 0
            : forms.Length == 3 ? SlavicForm(number)
            : 1;
        // In Russian, 21 takes the same form as 1. Where that form says "one chest" without a place for the number, the last form is used
        // for 21.
        return forms[form == 0 && number != 1 && !forms[0].Contains('#') ? ^1 : Math.Min(form, forms.Length - 1)];
    }

    private static int SlavicForm(long number) =>
        (number % 10, number % 100) switch
        {
            (_, >= 11 and <= 14) => 2,
            (1, _) => 0,
            (>= 2 and <= 4, _) => 1,
            _ => 2,
        };

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex(@"\D")]
    private static partial Regex NoDigit();
}
