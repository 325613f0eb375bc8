using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Clips;

/// <summary>
/// How an object's children move, turn, grow, fade and show themselves over some seconds, and what is called on the way.
/// Children are named by their path; the empty path is the object itself.
/// </summary>
public sealed class Clip(string clipName, float seconds, bool loop = false)
{
    private readonly List<ClipTrack> tracks = [];
    private readonly List<ClipMark> marks = [];

    public string name => clipName;
    public float length => seconds;
    public bool loops => loop;

    internal IReadOnlyList<ClipTrack> Tracks => tracks;
    internal IReadOnlyList<ClipMark> Marks => marks;

    public Clip Move(string path, params (float At, Vector2 To)[] keys) => Add(ClipTrackKind.Place, path, keys);

    public Clip Grow(string path, params (float At, Vector2 To)[] keys) => Add(ClipTrackKind.Scale, path, keys);

    public Clip Turn(string path, params (float At, float Degrees)[] keys) => Add(ClipTrackKind.Turn, path, keys);

    public Clip Fade(string path, params (float At, float Opacity)[] keys) => Add(ClipTrackKind.Opacity, path, keys);

    /// <summary>Switches a child on and off.</summary>
    public Clip Show(string path, params (float At, bool Shown)[] keys) =>
        Add(ClipTrackKind.Shown, path, [.. keys.Select(key => (key.At, key.Shown ? 1f : 0f))]);

    /// <summary>Calls an operation that the animator's owner has bound to that name.</summary>
    public Clip Call(float at, string operation, string text = "")
    {
        int place = marks.Count;
        while (place > 0 && marks[place - 1].At > at)
            place--;
        marks.Insert(place, new(at, operation, text));
        return this;
    }

    /// <summary>The paths that lead to nothing, seen from the object on which the clip plays.</summary>
    internal string[] FindDead(Transform top) => [.. tracks.Where(track => track.IsDead(top)).Select(track => track.Path).Distinct()];

    /// <summary>Whether the clip changes the same property of the same child as the track.</summary>
    internal bool Moves(ClipTrack track)
    {
        foreach (ClipTrack own in tracks)
            if (own.Kind == track.Kind && own.Path == track.Path)
                return true;
        return false;
    }

    private Clip Add(ClipTrackKind kind, string path, (float At, float To)[] keys) =>
        Add(kind, path, [.. keys.Select(key => (key.At, new Vector2(key.To, 0)))]);

    private Clip Add(ClipTrackKind kind, string path, (float At, Vector2 To)[] keys)
    {
        if (keys.Length == 0)
            throw new ArgumentException($"{name}: {kind} of \"{path}\" has no keys.");
        for (int i = 1; i < keys.Length; i++)
            if (keys[i].At < keys[i - 1].At)
                throw new ArgumentException($"{name}: the keys of {kind} of \"{path}\" are out of order.");
        tracks.Add(new(kind, path, keys));
        return this;
    }
}
