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
