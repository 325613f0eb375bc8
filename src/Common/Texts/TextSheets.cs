/*
 * Serves translated texts from a cache that fills sheet by sheet. Find looks in the cache first;
 * on a miss it reads the key's sheet in the current language, unless that was tried before, and
 * looks again. Setting the language empties the cache, stores the choice and then tells the
 * listeners. The cache and the list of tried sheets always belong to the current language, so they
 * have to be emptied together.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Stores;

namespace Viruzurive.Common.Texts;

/// <summary>Every word that a player reads, by "sheet/ID_KEY", in the language that is set.</summary>
public interface ITextTable
{
    event Action? OnLanguageChanged;

    string language { get; set; }
    IReadOnlyList<string> languages { get; }

    /// <summary>The translation as it is written in the sheet, or null.</summary>
    string? Find(string key);
}

/// <summary>The texts in "texts/[language]/[sheet].json". A sheet is read when somebody first asks for one of its texts.</summary>
public sealed class TextSheets : ITextTable
{
    public const string Folder = "texts";
    private const string LanguageKey = "LANGUAGE";

    private readonly ContentFolder content;
    private readonly IPreferences? preferences;
    private readonly Dictionary<string, string> texts = new(StringComparer.Ordinal);
    /// <summary>
    /// Names of the sheets that were tried in this language, including missing and damaged ones, so
    /// that each is read and logged only once.
    /// </summary>
    private readonly HashSet<string> sheets = new(StringComparer.Ordinal);
    private string current;

    /// <param name="preferences">Remember the language over restarts; none in a gallery.</param>
    public TextSheets(ContentFolder content, IPreferences? preferences = null)
    {
        (this.content, this.preferences) = (content, preferences);
        languages = LanguagesOf(content);
        string remembered = preferences?.GetText(LanguageKey) ?? "";
        // A remembered language whose folder is gone gives way to the first one. At least one
        // language folder has to exist, or the index fails.
        current = languages.Contains(remembered) ? remembered : languages[0];
    }

    public event Action? OnLanguageChanged;

    public IReadOnlyList<string> languages { get; }

    public string language
    {
        get => current;
        set
        {
            if (value == current)
                return;
            if (!languages.Contains(value))
                throw new ArgumentException($"There are no texts in the language '{value}'.");
            current = value;
            texts.Clear();
            sheets.Clear();
            preferences?.SetText(LanguageKey, value);
            // Comes last, so that a listener that looks a text up already gets the new language.
            OnLanguageChanged?.Invoke();
        }
    }

    /// <summary>The names of the folders, English first.</summary>
    public static IReadOnlyList<string> LanguagesOf(ContentFolder content) =>
        [
            .. new DirectoryInfo(content.PathOf(Folder))
                .EnumerateDirectories()
                .Select(folder => folder.Name)
                .OrderBy(name => name != "en")
                .ThenBy(name => name, StringComparer.Ordinal),
        ];

    public string? Find(string key)
    {
        if (texts.TryGetValue(key, out string? text))
            return text;
        int slash = key.IndexOf('/');
        // Add gives false when the sheet was tried before, and then the key is simply not in it.
        // For "ui/OK" the sheet is "ui"; a key without a slash, or with nothing before it, names
        // no sheet.
        if (slash <= 0 || !sheets.GetAlternateLookup<ReadOnlySpan<char>>().Add(key.AsSpan(0, slash)))
            return null;
        ReadSheet(key[..slash]);
        return texts.GetValueOrDefault(key);
    }

    private void ReadSheet(string sheet)
    {
        string file = $"{Folder}/{current}/{sheet}.json";
        if (!content.Exists(file))
        {
            Log.Warning($"TextSheets.ReadSheet ~ there is no sheet [{file}]");
            return;
        }
        try
        {
            // The file is read whole before the first text is stored, so a damaged sheet adds
            // nothing and its keys give null.
            foreach ((string id, string text) in StrictJson.ReadFile<Dictionary<string, string>>(content.PathOf(file)))
                texts[$"{sheet}/{id}"] = text;
        }
        catch (ContentException fault)
        {
            Log.Error($"TextSheets.ReadSheet ~ {fault.Message}");
        }
    }
}
