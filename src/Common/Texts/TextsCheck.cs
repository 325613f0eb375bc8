/*
 * Reads each sheet in all languages, gathers the ids that occur in any of them and compares the
 * texts of each id. Within an id, the first language with a usable text becomes the reference, and
 * the later ones have to hold the same shared parts. Faults go to the report and don't stop the
 * run. The patterns at the end decide what counts as a tag, a shared part or a set of number
 * forms.
 */
using System.Text.RegularExpressions;
using Viruzurive.Common.Content;

namespace Viruzurive.Common.Texts;

/// <summary>Checks that every text exists in every language, with the same values to fill in and the same marks.</summary>
public sealed partial class TextsCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        IReadOnlyList<string> languages = TextSheets.LanguagesOf(report.Content);
        // The union over the languages, so a sheet that only one of them has is still asked for in
        // the others.
        string[] sheets =
        [
            .. languages.SelectMany(language => SheetsOf(report.Content, language)).Distinct().Order(StringComparer.Ordinal),
        ];
        foreach (string sheet in sheets)
        {
            Dictionary<string, Dictionary<string, string>> texts = [];
            // A language whose file gives null is left out of the comparison, so its ids aren't
            // reported one by one.
            foreach (string language in languages)
                if (report.Read<Dictionary<string, string>>(FileOf(language, sheet)) is { } read)
                    texts[language] = read;
            foreach (string id in texts.Values.SelectMany(read => read.Keys).Distinct())
                Compare(report, sheet, id, texts);
        }
    }

    private static void Compare(ContentReport report, string sheet, string id, Dictionary<string, Dictionary<string, string>> texts)
    {
        (string language, string text)? first = null;
        foreach ((string language, Dictionary<string, string> sheetTexts) in texts)
        {
            string file = FileOf(language, sheet);
            if (!sheetTexts.TryGetValue(id, out string? text) || string.IsNullOrWhiteSpace(text))
            {
                report.Fault(file, id, "has no text.");
                continue;
            }
            report.Count("texts", 1);
            // Latin and Cyrillic letters look the same, but a search no longer finds a word that mixes them.
            if (MixedWord().Match(text) is { Success: true } mixed)
                report.Fault(file, id, $"mixes Latin and Cyrillic letters in '{mixed.Value}'.");
            // A text with unbalanced tags is not compared further and can't become the reference,
            // or its broken tags would show up as differences in the other languages too.
            if (Unclosed(text) is { } tag)
            {
                report.Fault(file, id, $"opens <{tag}> and closes it another number of times.");
                continue;
            }
            // In "{amount:one chest|# chests}" the group holds "one chest|# chests", which splits
            // into 2 forms: right for "en", one too few for "ru". A language without an entry in
            // FormsOf isn't counted.
            foreach (Match forms in Forms().Matches(text))
                if (TextValues.FormsOf.TryGetValue(language, out int count) && forms.Groups[1].Value.Split('|').Length != count)
                    report.Fault(file, id, $"needs {count} forms in {forms.Value}.");
            first ??= (language, text);
            // Except compares sets, so neither the order of the parts nor their repetition
            // matters: a translation may move "{name}" or use it twice.
            string[] missing = [.. Parts(first.Value.text).Except(Parts(text))];
            string[] added = [.. Parts(text).Except(Parts(first.Value.text))];
            if (missing.Length > 0)
                report.Fault(file, id, $"lacks {string.Join(' ', missing)}, which '{first.Value.language}' has.");
            if (added.Length > 0)
                report.Fault(file, id, $"has {string.Join(' ', added)}, which '{first.Value.language}' lacks.");
        }
    }

    /// <summary>
    /// Gives the name of the first tag that is opened and closed a different number of times, or
    /// null. In "&lt;b&gt;one&lt;/b&gt; &lt;b&gt;two" the tag b is opened twice and closed once, so
    /// the result is "b".
    /// </summary>
    private static string? Unclosed(string text) =>
        OpeningTag()
            .Matches(text)
            .Select(match => match.Groups[1].Value)
            .Distinct()
            .FirstOrDefault(tag =>
                OpeningTag().Matches(text).Count(match => match.Groups[1].Value == tag)
                != Regex.Count(text, $"</{tag}>", RegexOptions.IgnoreCase)
            );

    /// <summary>Finds the parts of a text that must be equal in all languages: values to fill in, colours and inline pictures.</summary>
    private static IEnumerable<string> Parts(string text) => SharedPart().Matches(text).Select(match => Forms().Replace(match.Value, "}"));

    private static IEnumerable<string> SheetsOf(ContentFolder content, string language) =>
        Directory
            .EnumerateFiles(content.PathOf($"{TextSheets.Folder}/{language}"), "*.json")
            .Select(file => Path.GetFileNameWithoutExtension(file));

    private static string FileOf(string language, string sheet) => $"{TextSheets.Folder}/{language}/{sheet}.json";

    /// <summary>
    /// Takes places in braces and tags, but not br and nobr, since each language may break its
    /// lines elsewhere. Parts then cuts the forms off, so "{amount:one chest|# chests}" is compared
    /// as "{amount}".
    /// </summary>
    [GeneratedRegex(@"\{[^{}]*\}|<(?!/?(br|nobr)\b)[^<>]+>", RegexOptions.IgnoreCase)]
    private static partial Regex SharedPart();

    /// <summary>The forms that agree with a number: what they say is each language's own.</summary>
    [GeneratedRegex(@":([^{}|]*\|[^{}]*)\}")]
    private static partial Regex Forms();

    /// <summary>
    /// One Latin letter directly beside a Cyrillic one is enough; the letters around them are taken
    /// in so that the report shows the whole word.
    /// </summary>
    [GeneratedRegex(@"\p{L}*([A-Za-z]\p{IsCyrillic}|\p{IsCyrillic}[A-Za-z])\p{L}*")]
    private static partial Regex MixedWord();

    /// <summary>
    /// The word boundary keeps "&lt;br&gt;" from being counted as an opened "&lt;b&gt;".
    /// </summary>
    [GeneratedRegex(@"<(color|nobr|b|i|size|u)\b[^<>]*>", RegexOptions.IgnoreCase)]
    private static partial Regex OpeningTag();
}
