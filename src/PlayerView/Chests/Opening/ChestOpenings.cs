/*
 * Makes the clips of chest openings on request instead of reading them from files. Load splits the
 * path into a chest's name and its number of things, lets that chest's function from ChestShows
 * set the motions on a new ChestShow, and keeps the finished set for the next request.
 */
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Resources;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>The openings by their paths: "Metagame/Animations/Chests/gold/4" is the gold chest with four things in it.</summary>
public sealed class ChestOpenings : IResourceSource<ClipSet>
{
    public const string Folder = "Metagame/Animations/Chests/";

    /// <summary>The states: a chest opens, or another one turns into it before that.</summary>
    public const string Jump = nameof(Jump),
        Change = nameof(Change);

    public const int MostPlaces = 4;

    /// <summary>
    /// Also decides which names Find accepts. The guild chest moves like the silver one and the
    /// crier like the wooden one, but each keeps its own name for its looks.
    /// </summary>
    private static readonly Dictionary<string, Action<ChestShow>> shows = new(StringComparer.Ordinal)
    {
        ["wood"] = ChestShows.Wood,
        ["iron"] = ChestShows.Iron,
        ["silver"] = ChestShows.Silver,
        ["gold"] = ChestShows.Gold,
        ["guild"] = ChestShows.Silver,
        ["crier"] = ChestShows.Wood,
    };

    private readonly Dictionary<string, ClipSet> made = new(StringComparer.Ordinal);

    /// <summary>
    /// "gold/4" after the folder gives ("gold", 4). "gold/5", "gold/0", "gold" alone and an
    /// unlisted name give null.
    /// </summary>
    public static (string Name, int Places)? Find(string path) =>
        path.StartsWith(Folder, StringComparison.Ordinal)
        && path[Folder.Length..].Split('/') is [var name, var number]
        && shows.ContainsKey(name)
        && int.TryParse(number, out int places)
        && places is > 0 and <= MostPlaces
            ? (name, places)
            : null;

    public ClipSet? Load(string path)
    {
        if (made.TryGetValue(path, out ClipSet? known))
            return known;
        if (Find(path) is not var (name, places))
            return null;
        // The chest's function must run before End, which turns the gathered motions into the
        // clip.
        ChestShow show = new(name, places);
        shows[name](show);
        return made[path] = new ClipSet(show.End(Jump), ChestShows.Change(Change)).After(Change, Jump);
    }

    public IReadOnlyList<ClipSet> LoadAll(string folder) => [];
}
