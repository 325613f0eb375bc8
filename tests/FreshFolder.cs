using System.Diagnostics;

namespace Viruzurive.Tests;

/// <summary>An empty folder that is deleted when the test ends.</summary>
internal sealed class FreshFolder : IDisposable
{
    public string path { get; } = Directory.CreateTempSubdirectory("viruzurive-test-").FullName;

    public string this[string file] => Path.Combine(path, file);

    /// <summary>
    /// Copies the files that the game would find if it were killed now. The game may still run in this process, which can't read the files
    /// that it holds, so another process copies them.
    /// </summary>
    public static void Keep(string folder, string kept)
    {
        Directory.CreateDirectory(kept);
        using Process copy = Process.Start("cp", [.. Directory.EnumerateFiles(folder, "*.txt"), kept]);
        copy.WaitForExit();
    }

    /// <summary>Makes a file or a folder appear at another place. Windows lets only administrators make links, so it gets copies.</summary>
    public static void Link(string path, string at)
    {
        switch (OperatingSystem.IsWindows(), Directory.Exists(path))
        {
            case (false, false):
                File.CreateSymbolicLink(at, path);
                break;
            case (false, true):
                Directory.CreateSymbolicLink(at, path);
                break;
            case (true, false):
                File.Copy(path, at);
                break;
            case (true, true):
                Directory.CreateDirectory(at);
                foreach (string part in Directory.EnumerateFileSystemEntries(path))
                    Link(part, Path.Combine(at, Path.GetFileName(part)));
                break;
        }
    }

    // Background threads may still be writing when the test ends, so deleting is tried again for a while.
    public void Dispose()
    {
        for (int tries = 500; ; tries--)
            try
            {
                Directory.Delete(path, true);
                return;
            }
            catch (IOException) when (tries > 0)
            {
                Task.Delay(20).Wait();
            }
    }
}
