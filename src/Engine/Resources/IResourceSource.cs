namespace Viruzurive.Engine.Resources;

/// <summary>Where resources of one kind come from.</summary>
public interface IResourceSource<T>
    where T : class
{
    /// <param name="path">Without extension.</param>
    /// <returns>None when there is nothing of this kind.</returns>
    T? Load(string path);

    /// <summary>All that lie in a folder, or belong to the sheet of this name.</summary>
    IReadOnlyList<T> LoadAll(string folder);

    /// <summary>Does the slow part of loading a folder now, without keeping anything of it in memory.</summary>
    /// <returns>Ends when it is done; what fails is told to the log.</returns>
    Task Prepare(string folder) => Task.CompletedTask;

    /// <summary>Somebody is done with it. What others use too stays.</summary>
    void Unload(T resource) { }
}
