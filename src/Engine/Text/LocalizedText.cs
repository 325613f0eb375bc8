using Viruzurive.Common.Texts;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Text;

/// <summary>
/// Writes the translation of a key into the label beside it, and again when the language changes. An empty key leaves the label alone.
/// </summary>
public sealed class LocalizedText : Component
{
    private readonly OrderedDictionary<string, string> values = new(StringComparer.Ordinal);
    private string sheetAndId = "";

    public string key
    {
        get => sheetAndId;
        set
        {
            sheetAndId = value;
            if (isAwake)
                Show();
        }
    }

    /// <summary>Sets the text that replaces "{name}".</summary>
    public void SetParameter(string name, string value)
    {
        values["{" + name + "}"] = value;
        if (isAwake)
            Show();
    }

    protected override void Created()
    {
        if (Localization.table is { } table)
            Listen(() => table.OnLanguageChanged += Show, () => table.OnLanguageChanged -= Show);
        Show();
    }

    private void Show()
    {
        if (sheetAndId.Length == 0)
            return;
        string text = Localization.table?.Find(sheetAndId) ?? sheetAndId;
        foreach ((string place, string value) in values)
            text = TextValues.Fill(text, place, value);
        Get<ITextLabel>().text = text.Replace("\\n", "\n", StringComparison.Ordinal);
    }
}
