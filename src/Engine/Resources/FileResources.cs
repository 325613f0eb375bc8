/*
 * Finds content files by path and extension and leaves their parsing to the given read function,
 * whose exceptions go on to the caller.
 */
namespace Viruzurive.Engine.Resources;

/// <summary>Resources that are files of the content, read anew whenever they are asked for.</summary>
internal sealed class FileResources<T>(ResourceLibrary library, Func<string, T> read, params string[] extensions) : IResourceSource<T>
    where T : class
{
    public T? Load(string path)
    {
        // The order of extensions decides: with ".json" before ".txt", a.json hides a.txt.
        foreach (string extension in extensions)
            if (library.content.Exists(path + extension))
                return read(library.content.PathOf(path + extension));
        return null;
    }

    public IReadOnlyList<T> LoadAll(string folder)
    {
        string path = library.content.PathOf(folder);
        if (!Directory.Exists(path))
            return [];
        // Takes only files directly in the folder; ordinal order doesn't depend on the file
        // system, and puts a10 before a2.
        return
        [
            .. Directory
                .EnumerateFiles(path)
                .Where(file => extensions.Contains(Path.GetExtension(file)))
                .Order(StringComparer.Ordinal)
                .Select(read),
        ];
    }
}
