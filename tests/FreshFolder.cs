namespace Viruzurive.Tests;

/// <summary>An empty folder that goes with the test.</summary>
internal sealed class FreshFolder : IDisposable
{
    public string path { get; } = Directory.CreateTempSubdirectory("viruzurive-test-").FullName;

    public string this[string file] => Path.Combine(path, file);

    public void Dispose() => Directory.Delete(path, true);
}
