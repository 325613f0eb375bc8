namespace Viruzurive.Core.Loading;

/// <summary>Runs starters on a component. When a newer one is listened to, the outcome of the older doesn't matter any more.</summary>
public sealed class StarterRuns(Component host, Action<string, Exception> failed)
{
    private DataLoader? current;
    private readonly List<(DataLoader Loader, Routine Routine)> runs = [];
    private int running;

    public bool isAny => running > 0;

    /// <param name="loaded">Gets the first outcome.</param>
    public void Start(DataLoader loader, Action<bool>? loaded = null)
    {
        if (loaded is not null)
        {
            current = loader;
            loader.OnDataLoaded += TakeFirst;
        }
        runs.RemoveAll(static run => run.Routine.ended);
        runs.Add((loader, host.StartRoutine(Run(loader))));

        void TakeFirst(bool success)
        {
            loader.OnDataLoaded -= TakeFirst;
            if (current != loader)
                return;
            current = null;
            loaded(success);
        }
    }

    /// <summary>Stops what is being loaded, because the game begins anew and the old load would end up in it.</summary>
    public void Abandon()
    {
        current = null;
        foreach ((DataLoader loader, Routine routine) in runs)
        {
            routine.Stop();
            loader.Abandon();
        }
        runs.Clear();
        running = 0;
    }

    private IEnumerator Run(DataLoader loader)
    {
        running++;
        yield return new Guarded(loader.LoadData(), fault => failed($"what [{loader.GetType().Name}] has loaded can't be started", fault));
        running--;
    }
}
