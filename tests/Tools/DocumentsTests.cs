/*
 * Searches README.md and the Markdown files in docs for names, paths and links that lead nowhere.
 * Names and paths are looked for only in what Code finds between backticks, links in the whole
 * text. A name must occur in the sources, be the name of a file, or be declared in the same
 * document. The misses of all documents are gathered in dead, so that one failure tells them all.
 */
using System.Text.RegularExpressions;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Tools;

/// <summary>What the documents name is there. Whoever renames something is told where it was spoken of.</summary>
public sealed partial class DocumentsTests
{
    private static readonly string root = Path.GetFullPath(Path.Combine(ContentFolder.Find().Root, ".."));

    [Fact]
    public void Documents_name_only_what_exists()
    {
        // A name is known wherever it stands in a .cs or .json file, even within a comment or a
        // text.
        HashSet<string> known =
        [
            .. Sources().SelectMany(file => Name().Matches(File.ReadAllText(file)).Select(match => match.Value)),
            .. Sources().Concat(Directory.EnumerateFiles(root)).Select(file => Path.GetFileNameWithoutExtension(file)!),
        ];
        string[] documents = [Path.Combine(root, "README.md"), .. Directory.EnumerateFiles(Path.Combine(root, "docs"), "*.md")];
        List<string> dead = [];
        foreach (string document in documents)
        {
            string text = File.ReadAllText(document);
            // Examples may declare types and methods of their own; these count in the whole
            // document, not just in their block.
            HashSet<string> own = [.. Declared().Matches(text).Select(match => match.Groups[1].Value)];
            foreach (string code in Code().Matches(text).Select(match => match.Groups[1].Value))
            {
                // Names in comments and quoted texts of an example needn't exist. Paths in them
                // must, so Place gets the code uncut.
                string names = Aside().Replace(code, " ");
                dead.AddRange(
                    Name()
                        .Matches(names)
                        .Select(match => match.Value)
                        .Where(name => !known.Contains(name) && !own.Contains(name))
                        .Select(Told)
                );
                dead.AddRange(Place().Matches(code).Select(match => match.Value).Where(place => !Exists(place)).Select(Told));
            }
            dead.AddRange(
                Link()
                    .Matches(text)
                    .Select(match => match.Groups[1].Value)
                    .Where(link => !File.Exists(Path.Combine(Path.GetDirectoryName(document)!, link)))
                    .Select(Told)
            );

            string Told(string name) => $"{Path.GetFileName(document)}: {name}";
        }
        if (dead.Count > 0)
            Assert.Fail($"These are gone, or were never there:\n{string.Join('\n', dead.Distinct())}");
    }

    private static IEnumerable<string> Sources() =>
        ((string[])["src", "tools", "tests", "content"]).SelectMany(folder =>
            Directory
                .EnumerateFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories)
                .Where(file => Path.GetExtension(file) is ".cs" or ".json")
        );

    private static bool Exists(string place) => Path.Exists(Path.Combine(root, place)) || Path.Exists(Path.Combine(root, "content", place));

    // Names from the code stand between backticks, in one line or in a block.
    [GeneratedRegex(@"(?:```\w*\n|(?<!`)`)(.*?)`", RegexOptions.Singleline)]
    private static partial Regex Code();

    // Finds the names of types, members and records. They begin with a capital letter, and are long enough to be no plain word.
    [GeneratedRegex(@"\b[A-Z][A-Za-z0-9]{3,}\b")]
    private static partial Regex Name();

    [GeneratedRegex(@"//[^\n]*|""[^""\n]*""")]
    private static partial Regex Aside();

    [GeneratedRegex(@"\b(?:class|record|void|IEnumerator)\s+(\w+)")]
    private static partial Regex Declared();

    /// <summary>
    /// Has to end with a word character, so the full stop of a sentence isn't taken along:
    /// 'src/Main.cs.' gives 'src/Main.cs'.
    /// </summary>
    [GeneratedRegex(@"\b(?:src|tools|tests|content|docs)/[\w/.-]*\w")]
    private static partial Regex Place();

    /// <summary>
    /// Targets with other characters, such as the colon of a web address, don't match and aren't
    /// looked up.
    /// </summary>
    [GeneratedRegex(@"\]\(([\w/.-]+)\)")]
    private static partial Regex Link();
}
