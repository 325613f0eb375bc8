/*
 * Runs TextSheets and TextsCheck over small sheets, written as texts/language/sheet.json into a
 * fresh folder. TextSheets finds a text by sheet and id in the chosen language and keeps that
 * choice in a PreferenceStore. TextsCheck holds the other language against English and puts what
 * differs into a ContentReport.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stores;

namespace Viruzurive.Tests.Common.Texts;

public sealed class TextSheetsTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees the sheets of another.
    /// </summary>
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_chosen_language_speaks_at_once_and_after_a_restart()
    {
        Write("en/ui.json", """{"ID_OK":"Fine"}""");
        Write("ru/ui.json", """{"ID_OK":"Хорошо"}""");
        using PreferenceStore preferences = new(folder["data"]);
        TextSheets texts = new(new(folder.path), preferences);
        List<string?> heard = [];
        // The listener looks up a text during the event, so the new language must be in force
        // before the event is raised.
        texts.OnLanguageChanged += () => heard.Add(texts.Find("ui/ID_OK"));

        Assert.Equal("Fine", texts.Find("ui/ID_OK"));
        texts.language = "ru";
        // Choosing the language that is already set raises no event, hence the single entry in
        // heard.
        texts.language = "ru";

        Assert.Equal(["Хорошо"], heard);
        // The second TextSheets shares nothing with the first but the folder and the store, so
        // "ru" can only come from the preferences.
        Assert.Equal("ru", new TextSheets(new(folder.path), preferences).language);
        // An unknown id, an unknown sheet and a key without a sheet give null, while an unknown
        // language throws.
        Assert.Null(texts.Find("ui/ID_NO"));
        Assert.Null(texts.Find("nowhere/ID_OK"));
        Assert.Null(texts.Find("ID_OK"));
        Assert.Throws<ArgumentException>(() => texts.language = "xx");
    }

    [Theory]
    [InlineData("Take {0} now", "Возьмите {0}", null)]
    [InlineData("One<br>two", "Раз, два", null)]
    [InlineData("Take {0}", "Возьмите", "texts/ru/ui.json, ID_A: lacks {0}, which 'en' has.")]
    [InlineData("Take", "Возьмите {[COUNT]}", "texts/ru/ui.json, ID_A: has {[COUNT]}, which 'en' lacks.")]
    [InlineData("<color=#fff>a</color>", "<color=#fff>а", "texts/ru/ui.json, ID_A: opens <color> and closes it another number of times.")]
    [InlineData("Iriam", "Иriam", "texts/ru/ui.json, ID_A: mixes Latin and Cyrillic letters in 'Иriam'.")]
    [InlineData("a", "", "texts/ru/ui.json, ID_A: has no text.")]
    public void Languages_are_held_against_each_other(string english, string russian, string? fault)
    {
        // With two dollar signs only double braces are filled in, so the single ones stay JSON.
        // The text is not escaped: a case with a quotation mark or a backslash would break the
        // sheet.
        Write("en/ui.json", $$"""{"ID_A":"{{english}}"}""");
        Write("ru/ui.json", $$"""{"ID_A":"{{russian}}"}""");
        ContentReport report = new(new(folder.path));

        new TextsCheck().Run(report);

        // Only the first fault is compared, and one that names no file counts as none.
        Assert.Equal(fault, report.Faults.FirstOrDefault() is { File: not null } first ? first.ToString() : null);
    }

    [Fact]
    public void A_broken_sheet_is_named_and_the_others_are_still_checked()
    {
        Write("en/a.json", """{"ID_A":"x","ID_A":"y"}""");
        Write("ru/a.json", """{"ID_A":"x"}""");
        Write("en/b.json", """{"ID_B":"x"}""");
        ContentReport report = new(new(folder.path));

        new TextsCheck().Run(report);

        // The doubled id spoils en/a.json, and ru/a.json is not blamed for having no sound
        // partner. The check still reaches b.json, which is missing in Russian and is told under
        // the path where it should lie.
        Assert.Equal(["texts/en/a.json", "texts/ru/b.json"], report.Faults.Select(fault => fault.File));
        Assert.Contains("stands there twice", report.Faults[0].Reason);
    }

    private void Write(string sheet, string json)
    {
        // The sheet's name begins with its language, so that folder has to be made before the file
        // is written.
        string file = folder["texts/" + sheet];
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, json);
    }
}
