namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Collects the key frames of one piece of a clip, so that an animation can be written in order.</summary>
internal sealed class Motion(Vector2 start)
{
    private const int Steps = 8;

    private readonly List<(float At, Vector2 To)> keys = [(0, start)];

    public (float, Vector2)[] Keys => [.. keys];
    public (float, float)[] Numbers => [.. keys.Select(key => (key.At, key.To.X))];

    private Vector2 last => keys[^1].To;

    /// <summary>Stays in place until <c>from</c>, then moves, and arrives at <c>till</c>.</summary>
    public Motion To(float from, float till, float x, float y = 0)
    {
        Rest(from);
        keys.Add((till, new(x, y)));
        return this;
    }

    public Motion Cut(float at, float x, float y = 0)
    {
        Rest(at);
        keys.Add((at, new(x, y)));
        return this;
    }

    /// <summary>Moves up and down again, like a thrown thing.</summary>
    public Motion Hop(float from, float till, float height, float x = 0, float y = 0)
    {
        Rest(from);
        Vector2 start = last,
            end = new(x, y);
        for (int i = 1; i <= Steps; i++)
        {
            float share = i / (float)Steps;
            keys.Add((from + (till - from) * share, Vector2.Lerp(start, end, share) + new Vector2(0, 4 * height * share * (1 - share))));
        }
        return this;
    }

    /// <summary>Shakes to both sides, less and less.</summary>
    public Motion Shake(float from, float till, float amount, int times)
    {
        Rest(from);
        Vector2 middle = last;
        for (int i = 1; i < times; i++)
            keys.Add((from + (till - from) * i / times, middle + new Vector2(amount * (i % 2 == 0 ? -1 : 1) * (1 - i / (float)times), 0)));
        keys.Add((till, middle));
        return this;
    }

    // A new movement may cut the one before it short.
    private void Rest(float until)
    {
        while (keys.Count > 1 && keys[^1].At > until)
            keys.RemoveAt(keys.Count - 1);
        if (keys[^1].At < until)
            keys.Add((until, last));
    }
}
