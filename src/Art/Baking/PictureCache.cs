using System.Collections.Concurrent;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

/// <summary>
/// Keeps what was baked in a folder, so that a later start maps it into memory. Whatever the drawing code's next build may draw otherwise
/// is baked anew.
/// </summary>
public sealed class PictureCache(string folder)
{
    /// <summary>Room on the disk that the cache never takes, so that the player's progress can always be saved.</summary>
    private const long LeastFreeBytes = 32_000_000;
    private const int NameLength = 12;

    // A thread that wants a picture which another one is drawing waits for it: two would also take each other's half written file away.
    private static readonly ConcurrentDictionary<string, Lock> drawing = new(StringComparer.Ordinal);
    private static readonly Lock keeping = new();

    /// <summary>How many bytes the folder may hold. One screen size needs far less; players who use many need more room.</summary>
    public static long mostBytes { get; set; } = 600_000_000;

    private readonly ConcurrentDictionary<string, bool> known = new(StringComparer.Ordinal);
    private readonly string build = Path.Combine(folder, typeof(PictureCache).Module.ModuleVersionId.ToString("N")[..NameLength]);

    public Atlas Get(string name, IReadOnlyCollection<Artwork> artworks, float pixelsPerUnit) =>
        Get(name, FormattableString.Invariant($"{pixelsPerUnit}\n{string.Join('\n', artworks.Select(artwork => artwork.Name))}"), () =>
            Baker.Bake(name, artworks, pixelsPerUnit)
        );

    /// <param name="about">All that decides how the pictures look, besides the code that draws them.</param>
    public Atlas Get(string name, string about, Func<Atlas> bake)
    {
        string path = Path.Combine(build, $"{name}-{Sum(about):x16}.pixels");
        lock (drawing.GetOrAdd(path, static _ => new()))
        {
            Atlas atlas = AtlasFile.Read(name, path, known.ContainsKey(path)) ?? Keep(name, bake(), path);
            known[path] = true;
            return atlas;
        }
    }

    /// <returns>The atlas mapped from its file, so that its pixels take no memory of the game's own; the baked one if that fails.</returns>
    private Atlas Keep(string name, Atlas baked, string path)
    {
        try
        {
            lock (keeping)
            {
                MakeRoom((long)baked.Sheet.Stride * baked.Sheet.Height);
                AtlasFile.Write(baked, path);
            }
            if (AtlasFile.Read(name, path, isKnown: true) is not { } kept)
                return baked;
            baked.Dispose();
            return kept;
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"PictureCache.Keep ~ {path} is not kept: {refused.Message}");
        }
        return baked;
    }

    // A plain sum will do in place of a cryptographic one: loading cryptography takes longer than reading the pictures.
    private static ulong Sum(string about)
    {
        ulong sum = 14695981039346656037;
        foreach (char letter in about)
            sum = unchecked((sum ^ letter) * 1099511628211);
        return sum;
    }

    // Other builds' pictures are of no use any more, and the oldest of our own are the least likely to be asked for.
    private void MakeRoom(long needed)
    {
        Directory.CreateDirectory(build);
        foreach (string other in Directory.EnumerateDirectories(folder).Where(IsOtherBuild))
            Remove(() => Directory.Delete(other, recursive: true));
        long total = needed;
        foreach (FileInfo file in new DirectoryInfo(build).EnumerateFiles().OrderByDescending(file => file.LastWriteTimeUtc))
            if (AtlasFile.IsAbandoned(file.Name) || (total += file.Length) > mostBytes)
                Remove(file.Delete);
        if (new DriveInfo(build).AvailableFreeSpace < needed + LeastFreeBytes)
            throw new IOException("the disk is nearly full.");
    }

    // Windows doesn't delete what somebody has open: it goes the next time, and the new picture is kept all the same.
    private static void Remove(Action delete)
    {
        try
        {
            delete();
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            Log.Info($"PictureCache.Remove ~ an old picture stays: {refused.Message}");
        }
    }

    // Only folders that are named like those of a build are deleted: anything else in there isn't ours.
    private bool IsOtherBuild(string path) =>
        path != build && Path.GetFileName(path) is { Length: NameLength } name && name.All(char.IsAsciiHexDigitLower);
}
