/*
 * Collects text keys in two ways and reports those for which TextSheets finds no text. Keys that
 * are written out whole are found in the source files by a regular expression. Others come from
 * static methods marked with ListsTextKeysAttribute, which are found by reflection and called.
 * Without the source folder, Run returns before either search.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Game.Start.Configs;

namespace Viruzurive.Tools.Check;

/// <summary>
/// Checks that every text exists that the code asks for by its whole key. Without the sources beside the content, it checks nothing.
/// </summary>
internal sealed partial class TextKeysCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        string sources = Path.GetFullPath(Path.Combine(report.Content.Root, "..", "src"));
        if (!Directory.Exists(sources))
            return;
        TextSheets texts = new(report.Content);
        HashSet<string> sheets =
        [
            .. Directory
                .EnumerateFiles(report.Content.PathOf($"{TextSheets.Folder}/{texts.language}"))
                .Select(sheet => Path.GetFileNameWithoutExtension(sheet)),
        ];
        // The ordinal order keeps the report the same from run to run. A key that is used in
        // several places is counted, and if need be reported, for each of them.
        foreach (string file in Directory.EnumerateFiles(sources, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        foreach (string key in KeysIn(file, sheets))
        {
            report.Count("keys in the code", 1);
            if (texts.Find(key) is null)
                report.Fault(Path.GetRelativePath(Path.GetDirectoryName(sources)!, file).Replace('\\', '/'), key, "has no text.");
        }
        // A marked method must be static, take no parameters and return a sequence of strings,
        // because it is called without a target or arguments and its result is cast.
        foreach (MethodInfo lister in Listers())
        foreach (string key in (IEnumerable<string>)lister.Invoke(null, null)!)
        {
            report.Count("keys in the code", 1);
            if (texts.Find(key) is null)
                report.Fault($"{lister.DeclaringType!.FullName}", key, "has no text.");
        }
    }

    /// <summary>
    /// Searches the assembly of ConfigurationsCheck and those it references directly; an assembly
    /// that is reached only through another one is not searched.
    /// </summary>
    private static IEnumerable<MethodInfo> Listers() =>
        from name in typeof(ConfigurationsCheck).Assembly.GetReferencedAssemblies().Append(typeof(ConfigurationsCheck).Assembly.GetName())
        where name.Name!.StartsWith("Viruzurive", StringComparison.Ordinal)
        from type in Assembly.Load(name).GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        where method.IsDefined(typeof(ListsTextKeysAttribute))
        select method;

    // A key that ends with an underscore is the start of a composed one, which is listed where it is made.
    private static IEnumerable<string> KeysIn(string file, HashSet<string> sheets)
    {
        foreach (string line in File.ReadLines(file))
        {
            // Only lines that are comments as a whole are skipped; a key in a comment behind code
            // still counts.
            if (line.AsSpan().TrimStart().StartsWith("//"))
                continue;
            // Other strings with a slash match too: "window/line" is taken for a key only if there
            // is a sheet named window. An id that starts with ID_ is taken in any case, so that a
            // wrong sheet name does not hide it.
            foreach (Match key in WholeKey().Matches(line))
                if (sheets.Contains(key.Groups["sheet"].Value) || key.Groups["id"].Value.StartsWith("ID_"))
                    yield return $"{key.Groups["sheet"]}/{key.Groups["id"]}";
        }
    }

    /// <summary>
    /// Matches either "sheet/id" in one string, or "id" followed by Localization.Dir.sheet; both
    /// fill the same two named groups.
    /// </summary>
    [GeneratedRegex(
        """
            "(?<sheet>[A-Za-z_]+)/(?<id>[A-Za-z0-9_]*[A-Za-z0-9])"|"(?<id>[A-Za-z0-9_]*[A-Za-z0-9])", Localization\.Dir\.(?<sheet>\w+)
            """
    )]
    private static partial Regex WholeKey();
}
