using System.Text.Json;
using System.Xml.Linq;

namespace Viruzurive.Tools.Licences;

/// <summary>The licence of a package that players get with the game.</summary>
/// <param name="Text">Null where nobody knows it: then the package can't be handed on.</param>
public sealed record PackageLicence(string Package, string? Text)
{
    /// <param name="assetsFile">The "project.assets.json" that a build has written for the game.</param>
    public static IEnumerable<PackageLicence> ReadAll(string assetsFile)
    {
        using JsonDocument assets = JsonDocument.Parse(File.ReadAllText(assetsFile));
        string[] folders = [.. assets.RootElement.GetProperty("packageFolders").EnumerateObject().Select(static folder => folder.Name)];
        // The last target is the one for a single system, with its native files.
        foreach (JsonProperty package in assets.RootElement.GetProperty("targets").EnumerateObject().Last().Value.EnumerateObject())
        {
            bool hasNative = Brings(package.Value, "native");
            if (package.Value.GetProperty("type").GetString() == "package" && (hasNative || Brings(package.Value, "runtime")))
                yield return Read(Find(package.Name), package.Name.Split('/')[0], hasNative);
        }
        // A game that needs no .NET brings it along.
        foreach ((string name, string version) in RuntimesIn(assets.RootElement))
            yield return Read(Find($"{name}/{version}"), name, hasNative: false);

        string Find(string path) =>
            folders.Select(folder => Path.Combine(folder, path.ToLowerInvariant())).FirstOrDefault(Directory.Exists)
            ?? throw new DirectoryNotFoundException($"The package {path} isn't in {string.Join(", ", folders)}.");
    }

    /// <summary>
    /// Takes the files that the package ships. Where it only names a usual licence, that one's text follows its copyright. What a package
    /// carries under a foreign licence has a text here, under the package's name.
    /// </summary>
    /// <param name="hasNative">Whether it brings a program of the system: the licence that it names is then only that of the way there.</param>
    public static PackageLicence Read(string folder, string name, bool hasNative)
    {
        string[] shipped = [.. Directory.EnumerateFiles(folder).Where(IsLicenceOrNotice).Order(StringComparer.Ordinal)];
        string? own = Known(name);
        List<string> texts = [.. shipped.Select(File.ReadAllText)];
        if (!shipped.Any(IsLicence))
        {
            string? named = NamedIn(folder);
            if (own is null && (hasNative || named is null))
                return new(name, null);
            if (named is not null)
                texts.Insert(0, named);
        }
        if (own is not null)
            texts.Add(own);
        return new(name, string.Join("\n\n", texts));
    }

    private static bool Brings(JsonElement package, string kind) =>
        package.TryGetProperty(kind, out JsonElement files)
        && files.EnumerateObject().Any(static file => !file.Name.EndsWith("_._", StringComparison.Ordinal));

    private static IEnumerable<(string Name, string Version)> RuntimesIn(JsonElement assets) =>
        from framework in assets.GetProperty("project").GetProperty("frameworks").EnumerateObject()
        where framework.Value.TryGetProperty("downloadDependencies", out _)
        from download in framework.Value.GetProperty("downloadDependencies").EnumerateArray()
        let name = download.GetProperty("name").GetString()!
        where name.StartsWith("Microsoft.NETCore.App.Runtime.", StringComparison.Ordinal)
        select (name, download.GetProperty("version").GetString()!.Trim('[', ']').Split(',')[0]);

    private static string? NamedIn(string folder)
    {
        XElement about = XDocument.Load(Directory.EnumerateFiles(folder, "*.nuspec").Single()).Root!.Elements().First();
        return Value("license") is { } licence && Known(licence) is { } text
            ? $"{Value("copyright") ?? $"Copyright (c) {Value("authors")}"}\n\n{text}"
            : null;

        string? Value(string name) => about.Elements().FirstOrDefault(element => element.Name.LocalName == name)?.Value;
    }

    private static string? Known(string name)
    {
        using Stream? text = typeof(PackageLicence).Assembly.GetManifestResourceStream(name);
        return text is null ? null : new StreamReader(text).ReadToEnd();
    }

    private static bool IsLicence(string file) => Path.GetFileName(file).StartsWith("licen", StringComparison.OrdinalIgnoreCase);

    private static bool IsLicenceOrNotice(string file) =>
        IsLicence(file) || Path.GetFileName(file).Contains("notice", StringComparison.OrdinalIgnoreCase);
}
