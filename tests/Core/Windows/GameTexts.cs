/*
 * Fills the static Localization.table with the game's texts for as long as it lives, with
 * preferences in a fresh folder so that the chosen language stays within one test.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stores;

namespace Viruzurive.Tests.Core.Windows;

/// <summary>All that the game says, in the language that a test asks for.</summary>
internal sealed class GameTexts : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly PreferenceStore preferences;
    private readonly TextSheets sheets;

    public GameTexts()
    {
        preferences = new(folder.path);
        Localization.table = sheets = new(ContentFolder.Find(), preferences);
    }

    public string language
    {
        set => sheets.language = value;
    }

    public void Dispose()
    {
        Localization.table = null;
        preferences.Dispose();
        // The folder goes last because the preferences live in it.
        folder.Dispose();
    }
}
