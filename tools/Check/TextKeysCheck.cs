using System.Text.RegularExpressions;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Loading;

namespace Viruzurive.Tools.Check;

/// <summary>Every text that the code asks for by its whole key exists. Without the sources beside the content there is nothing to look at.</summary>
internal sealed partial class TextKeysCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        string sources = Path.GetFullPath(Path.Combine(report.Content.Root, "..", "src"));
        if (!Directory.Exists(sources)) return;
        TextSheets texts = new(report.Content);
        foreach (string file in Directory.EnumerateFiles(sources, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            foreach (string key in KeysIn(file))
            {
                report.Count("keys in the code", 1);
                if (texts.Find(key) is null) report.Fault(Path.GetRelativePath(Path.GetDirectoryName(sources)!, file).Replace('\\', '/'), key, "has no text.");
            }
    }

    private static IEnumerable<string> KeysIn(string file) =>
        File.ReadLines(file)
            .Where(line => !line.TrimStart().StartsWith("//"))
            .SelectMany(line => WholeKey().Matches(line))
            .Select(match => match.Groups[1].Value)
            .Distinct();

    // A key that ends with an underscore is the start of a composed one.
    [GeneratedRegex("\"([a-z_]+/ID_[A-Za-z0-9_]*[A-Za-z0-9])\"")]
    private static partial Regex WholeKey();
}
