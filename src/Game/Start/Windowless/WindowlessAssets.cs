using System.Collections.Concurrent;
using Viruzurive.Common.Content;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>Gives the content's records at once, each read only once for all games. There are no pictures.</summary>
internal sealed class WindowlessAssets(ContentFolder content) : IAssetsProvider
{
    private static readonly ConcurrentDictionary<(Type, string), object> read = new();

    public IAsyncOperation LoadAsset<T>(string path, Action<IAsset<T>> loadedCallback)
        where T : class
    {
        if (typeof(T) == typeof(ITemplate))
            return new Done(); // whoever waits for a window waits for ever
        loadedCallback(
            new Given<T>((T)read.GetOrAdd((typeof(T), path), _ => StrictJson.ReadFile<T>(content.PathOf(path + ".json"))), path)
        );
        return new Done();
    }

    public IAsset<T>[] LoadAllAssets<T>(string path)
        where T : class => [];

    private sealed class Given<T>(T asset, string path) : IAsset<T>
        where T : class
    {
        public T asset { get; } = asset;
        public string resourcePath { get; } = path;

        public void Release() { }
    }

    private sealed class Done : IAsyncOperation
    {
        public bool done => true;
        public float progress => 1;
    }
}
