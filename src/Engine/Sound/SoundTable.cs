namespace Viruzurive.Engine.Sound;

/// <summary>All that can be heard, by name, as it is written in the content.</summary>
/// <param name="places">The background sounds of a town, a map or a land.</param>
/// <param name="sets">Groups that come and go together. A group may be in several; one that is in none is a set of its own.</param>
public sealed record SoundTable(
    IReadOnlyDictionary<string, IReadOnlyList<string>> sets,
    IReadOnlyDictionary<string, SoundGroupSource> groups,
    IReadOnlyDictionary<string, IReadOnlyList<SongSource>> playlists,
    IReadOnlyDictionary<string, PlaceSource> places
);
