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
