namespace Viruzurive.Tests.Game.Start;

/// <summary>Keeps what a killed game would find on the disk, at every change of what a test cares for.</summary>
/// <typeparam name="T">Equal as long as nothing has changed.</typeparam>
internal sealed class KeptMoments<T> : IDisposable
{
    private readonly FreshFolder kept = new();
    private readonly List<(T State, string Folder)> moments = [];

    /// <param name="look">None before there is anything to look at.</param>
    public KeptMoments(GameStage game, string folder, Func<T?> look) =>
        game.Stage.world.hooks.OnFlush += () =>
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
