using System.Collections.Concurrent;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Engine.Resources;

/// <summary>
/// All that the game loads by type and path. Texts, bytes and records are files of the content; pictures, sounds and the like come from
/// sources that are added. Loading something that doesn't exist gives null, never an error.
/// </summary>
public sealed class ResourceLibrary
{
    private readonly Answers answers;
    private readonly ConcurrentDictionary<Type, object> sources = new(); // files are read on all cores
    private ContentFolder? found;

    internal ResourceLibrary(Answers answers)
    {
        this.answers = answers;
        Add(new FileResources<string>(this, File.ReadAllText, ".json", ".txt"));
        Add(new FileResources<byte[]>(this, File.ReadAllBytes, ".bytes"));
    }

    public ContentFolder content
    {
        get => found ??= ContentFolder.Find();
        set => found = value;
    }

    public void Add<T>(IResourceSource<T> source)
        where T : class => sources[typeof(T)] = source;

    /// <summary>Loads within the call. A file that can't be read is logged and counts as missing.</summary>
    public T? Load<T>(string path)
        where T : class
    {
        try
        {
            return Source<T>().Load(path);
        }
        catch (Exception fault)
        {
            Log.Error($"ResourceLibrary.Load ~ {typeof(T).Name} [{path}] can't be read", fault);
            return null;
        }
    }

    public IReadOnlyList<T> LoadAll<T>(string folder)
        where T : class => Source<T>().LoadAll(folder);

    /// <summary>Prepares a folder that may be wanted later, at a moment that allows no wait.</summary>
    /// <param name="prepared">Called between two frames, once the folder is prepared.</param>
    public void Prepare<T>(string folder, Action? prepared = null)
        where T : class
    {
        Task preparing = Source<T>().Prepare(folder);
        if (prepared is null)
            return;
        if (answers.waitsForWork)
            preparing.Wait();
        if (preparing.IsCompleted)
            answers.Post(prepared);
        else
            preparing.ContinueWith(_ => answers.Post(prepared), TaskScheduler.Default);
    }

    /// <summary>Loads in the next step, after what was asked for before. Files are read at once, by whichever core is free first.</summary>
    /// <param name="loaded">Called as soon as the request has ended.</param>
    public ResourceRequest<T> LoadLater<T>(string path, Action<ResourceRequest<T>>? loaded = null)
        where T : class
    {
        ResourceRequest<T> request = new();
        Lazy<T?> resource = new(() => Load<T>(path));
        if (Source<T>() is FileResources<T>)
            Task.Run(() => resource.Value);
        answers.Post(() =>
        {
            request.End(resource.Value);
            loaded?.Invoke(request);
        });
        return request;
    }

    public void Unload<T>(T resource)
        where T : class => Source<T>().Unload(resource);

    /// <summary>Frees in the next step what nobody uses any more.</summary>
    public UnloadRequest UnloadUnused()
    {
        UnloadRequest request = new();
        answers.Post(() =>
        {
            foreach (IUnusedResources source in sources.Values.OfType<IUnusedResources>())
                source.UnloadUnused();
            request.ended = true;
        });
        return request;
    }

    private IResourceSource<T> Source<T>()
        where T : class =>
        (IResourceSource<T>)
            sources.GetOrAdd(typeof(T), static (_, library) => new FileResources<T>(library, StrictJson.ReadFile<T>, ".json"), this);
}
