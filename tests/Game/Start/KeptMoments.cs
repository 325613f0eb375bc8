namespace Viruzurive.Tests.Game.Start;

/// <summary>
/// Copies the saved files whenever the state that a test watches has changed. The test can then go on from each of these moments, as if the
/// game had been killed there.
/// </summary>
/// <typeparam name="T">Equal as long as nothing has changed.</typeparam>
internal sealed class KeptMoments<T> : IDisposable
{
    private readonly FreshFolder kept = new();
    private readonly List<(T State, string Folder)> moments = [];

    /// <param name="look">Reads the state that the test watches; none while there is nothing to see yet.</param>
    public KeptMoments(GameStage game, string folder, Func<T?> look) =>
        game.Stage.world.hooks.OnSave += () =>
        {
            if (look() is not { } state || moments.Count > 0 && EqualityComparer<T>.Default.Equals(moments[^1].State, state))
                return;
            string copy = Path.Combine(kept.path, $"{moments.Count}");
            FreshFolder.Keep(folder, copy);
            moments.Add((state, copy));
        };

    public IReadOnlyList<(T State, string Folder)> all => moments;

    public void Dispose() => kept.Dispose();
}
