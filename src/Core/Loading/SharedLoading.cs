namespace Viruzurive.Core.Loading;

/// <summary>Something that is loaded once for all who ask. After a failure the next one who asks tries again.</summary>
/// <param name="load">Loads the thing, and calls back with the result or with the error.</param>
public sealed class SharedLoading<T>(Action<Action<T?, string?>> load)
    where T : class
{
    private readonly List<Action<T?, string?>?> waiting = [];
    private bool isLoading;

    /// <summary>The loaded thing; null until it is there.</summary>
    public T? loaded { get; private set; }

    public void Load(Action<T?, string?>? loadedCallback)
    {
        if (loaded is not null)
        {
            loadedCallback?.Invoke(loaded, null);
            return;
        }
        waiting.Add(loadedCallback);
        if (isLoading)
            return;
        isLoading = true;
        load(Finish);
    }

    /// <summary>Forgets the result and all callbacks that still wait for it.</summary>
    public void Forget()
    {
        waiting.Clear();
        loaded = null;
    }

    private void Finish(T? result, string? error)
    {
        (loaded, isLoading) = (result, false);
        Action<T?, string?>?[] told = [.. waiting];
        waiting.Clear();
        foreach (Action<T?, string?>? callback in told)
            callback?.Invoke(result, error);
    }
}
