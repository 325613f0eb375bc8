using Viruzurive.Art.Baking;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Pictures;

/// <summary>Draws pictures, or takes them from the cache of an earlier start.</summary>
public sealed class PictureBaker(string cacheFolder)
{
    private static readonly Lock drawing = new();
    private static Task lastDrawn = Task.CompletedTask;

    public PictureCache cache { get; } = new(cacheFolder);

    /// <summary>
    /// Draws while the game goes on, and hands the pictures over between two frames. One sheet after the other: whoever pulls at the window asks for
    /// hundreds, and each takes as much memory as a screen.
    /// </summary>
    /// <param name="isWanted">Asked when its turn has come. By then the size may have changed again.</param>
    /// <param name="use">They are gone when it returns.</param>
    public static void Redraw<T>(Answers answers, Func<bool> isWanted, Func<T> draw, Action<T> use)
        where T : IDisposable =>
        Queue(() =>
        {
            if (!isWanted())
                return;
            T drawn = draw();
            answers.Post(() =>
            {
                using (drawn)
                    use(drawn);
            });
        });

    /// <summary>When all that was queued before is drawn, on another thread.</summary>
    public static Task Queue(Action draw)
    {
        lock (drawing)
            return lastDrawn = lastDrawn.ContinueWith(
                _ =>
                {
                    try
                    {
                        draw();
                    }
                    catch (Exception fault)
                    {
                        Log.Error("PictureBaker.Queue ~ what was there before stays", fault);
                    }
                },
                TaskScheduler.Default
            );
    }

    /// <summary>A list that never changes within a build. It isn't even made when its pictures are there.</summary>
    public Atlas GetWhole(string name, Func<IReadOnlyCollection<Artwork>> list, float pixelsPerUnit) =>
        cache.Get(name, FormattableString.Invariant($"{pixelsPerUnit}"), () => Baker.Bake(name, list(), pixelsPerUnit));
}
