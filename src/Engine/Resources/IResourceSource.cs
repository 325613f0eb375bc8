namespace Viruzurive.Engine.Resources;

/// <summary>Where resources of one kind come from.</summary>
public interface IResourceSource<T>
    where T : class
{
    /// <param name="path">The resource's path without extension.</param>
    /// <returns>None when there is nothing of this kind.</returns>
    T? Load(string path);

    /// <summary>Loads all resources of a folder, or of the sheet with this name.</summary>
    IReadOnlyList<T> LoadAll(string folder);

    /// <summary>Does the slow part of loading a folder now, without keeping anything of it in memory.</summary>
    /// <returns>A task that ends when the folder is prepared; what fails is told to the log.</returns>
    Task Prepare(string folder) => Task.CompletedTask;

    /// <summary>Called when one user is done with a resource. It stays while others use it.</summary>
    void Unload(T resource) { }
}
