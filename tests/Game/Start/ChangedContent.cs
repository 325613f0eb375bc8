using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Game.Start;

/// <summary>The game's content with another text in place of one of its files.</summary>
internal sealed class ChangedContent
{
    /// <param name="root">An empty folder; all but the one file are links.</param>
    public ChangedContent(string root, string file, string text)
    {
        string from = ContentFolder.Find().Root,
            to = root;
        foreach (string part in file.Split('/'))
        {
            foreach (string path in Directory.EnumerateFileSystemEntries(from))
            {
                string name = Path.GetFileName(path);
                if (name != part)
                    FreshFolder.Link(path, Path.Combine(to, name));
            }
            (from, to) = (Path.Combine(from, part), Path.Combine(to, part));
            if (Directory.Exists(from))
                Directory.CreateDirectory(to);
        }
        File.WriteAllText(to, text);
        Folder = new(root);
    }

    public ContentFolder Folder { get; }
}
