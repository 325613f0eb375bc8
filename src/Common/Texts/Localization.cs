/*
 * Turns a key into the text to show: it asks the thread's table, fills the values in and makes
 * line breaks of each written "\n". The table belongs to one thread, so each thread that
 * translates has to set its own first.
 */
namespace Viruzurive.Common.Texts;

/// <summary>Translates keys for code that has no service at hand.</summary>
public static class Localization
{
    public enum Dir
    {
        hero = 0,
        map = 1,
        skill = 2,
        ui = 3,
        hints = 4,
        spellbook = 5,
        arena = 6,
    }

    [ThreadStatic]
    private static ITextTable? current;

    /// <summary>The texts of the game that runs on this thread.</summary>
    public static ITextTable? table
    {
        get => current;
        set => current = value;
    }

    public static string Loc(string key) => Loc(key, null);

    public static string Loc(string key, LocalizationParams? values)
    {
        // Without a table or a text the key itself is shown, so "ui/OK" becomes "*ui/OK".
        string? text = table?.Find(key);
        if (string.IsNullOrEmpty(text))
            text = "*" + key;
        if (values is not null)
            foreach ((string placeholder, string value) in values.values)
                text = TextValues.Fill(text, placeholder, value);
        return text.Replace("\\n", "\n", StringComparison.Ordinal);
    }

    public static string Loc(string key, Dir data, LocalizationParams? values = null) => Loc(GetFullKey(key, data), values);

    /// <summary>
    /// The enum member's name is the sheet's name, so renaming a member changes the keys.
    /// </summary>
    public static string GetFullKey(string key, Dir data) => $"{data}/{key}";

    public static bool Test(string key) => !string.IsNullOrEmpty(table?.Find(key));
}
