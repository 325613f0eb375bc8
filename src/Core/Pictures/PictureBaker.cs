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
    /// Draws pictures while the game goes on, and hands them over between two frames. Sheets are drawn one after the other: a player who
    /// resizes the window causes hundreds of requests, and each sheet takes as much memory as a screen.
    /// </summary>
    /// <param name="isWanted">
    /// Tells whether the pictures are still wanted. It is asked just before the drawing, since the screen's size may have changed again by
    /// then.
    /// </param>
    /// <param name="use">Takes the pictures. They are freed when it returns.</param>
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

    /// <summary>Draws on another thread, once all that was queued before is done.</summary>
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

    /// <summary>
    /// Gets a sheet whose list of pictures never changes within a build. The list isn't even made when the cache has the sheet.
    /// </summary>
    public Atlas GetWhole(string name, Func<IReadOnlyCollection<Artwork>> list, float pixelsPerUnit) =>
        cache.Get(name, FormattableString.Invariant($"{pixelsPerUnit}"), () => Baker.Bake(name, list(), pixelsPerUnit));
}
