using Viruzurive.Common.Json;

namespace Viruzurive.Common.Content;

/// <summary>The game's data on disk, at the resource paths that the code asks for.</summary>
public sealed class ContentFolder(string root)
{
    private const string Variable = "VIRUZURIVE_CONTENT";

    public string Root => root;

    /// <summary>Beside the program when it is installed, else above it in the source tree.</summary>
    /// <exception cref="ContentException"/>
    public static ContentFolder Find()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } given)
            return Directory.Exists(given)
                ? new(given)
                : throw new ContentException($"{Variable} names the folder '{given}', which isn't there.");
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(content))
                return new(content);
        }
        throw new ContentException($"There is no folder 'content' beside or above {AppContext.BaseDirectory}; {Variable} can name it.");
    }

    /// <param name="path">With slashes, relative to the folder. Backslashes are taken for slashes.</param>
    public string PathOf(string path) => Path.Combine(root, path.Replace('\\', '/'));

    public bool Exists(string path) => File.Exists(PathOf(path));
}
