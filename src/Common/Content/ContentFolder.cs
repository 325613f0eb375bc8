namespace Viruzurive.Common.Content;

/// <summary>The game's data on disk, at the resource paths that the code asks for.</summary>
public sealed class ContentFolder(string root)
{
    private const string Variable = "VIRUZURIVE_CONTENT";

    public string Root => root;

    /// <summary>Beside the program when it is installed, else above it in the source tree.</summary>
    public static ContentFolder Find()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } given) return new(given);
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(content)) return new(content);
        }
        throw new DirectoryNotFoundException($"No folder 'content' beside or above {AppContext.BaseDirectory}; {Variable} can name it.");
    }

    /// <param name="path">With slashes, relative to the folder. Backslashes are taken for slashes.</param>
    public string PathOf(string path) => Path.Combine(root, path.Replace('\\', '/'));

    public bool Exists(string path) => File.Exists(PathOf(path));
}
