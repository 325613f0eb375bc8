namespace Viruzurive.Engine.Pictures;

/// <summary>
/// All pictures of the world in the order in which they are drawn. Units change theirs as they walk, so a small change costs little.
/// </summary>
public sealed class RenderList
{
    private readonly List<Renderer> list = new(256);
    private int sequence;
    private bool unsorted;
    private bool gaps;

    public SortingLayers layers { get; } = new();

    /// <summary>Grows when a standing picture comes, goes or changes.</summary>
    internal int StandingVersion { get; private set; }

    internal void Add(Renderer renderer)
    {
        renderer.Sequence = sequence++;
        if (!renderer.Listed)
            list.Add(renderer);
        renderer.Listed = true;
        MarkUnsorted(renderer);
    }

    internal void Remove(Renderer renderer)
    {
        gaps = true;
        if (renderer.stands)
            MarkStandingChanged();
    }

    internal void MarkUnsorted(Renderer renderer)
    {
        unsorted = true;
        if (renderer.stands)
            MarkStandingChanged();
    }

    internal void MarkStandingChanged() => StandingVersion++;

    internal ReadOnlySpan<Renderer> Sorted()
    {
        if (gaps)
        {
            gaps = false;
            list.RemoveAll(static renderer => !(renderer.Listed = !renderer.isDestroyed && renderer.isActive));
        }
        if (unsorted)
        {
            unsorted = false;
            Sort();
        }
        return System.Runtime.InteropServices.CollectionsMarshal.AsSpan(list);
    }

    // From one frame to the next nearly all pictures keep their places.
    private void Sort()
    {
        Span<Renderer> span = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(list);
        int moves = 0;
        for (int i = 1; i < span.Length; i++)
        {
            Renderer moved = span[i];
            int to = i;
            for (; to > 0 && Compare(span[to - 1], moved) > 0; to--)
                span[to] = span[to - 1];
            span[to] = moved;
            if ((moves += i - to) <= span.Length * 8)
                continue;
            span.Sort(static (a, b) => Compare(a, b));
            return;
        }
    }

    internal static int Compare(Renderer a, Renderer b)
    {
        int order = a.LayerIndex.CompareTo(b.LayerIndex);
        if (order == 0)
            order = a.sortingOrder.CompareTo(b.sortingOrder);
        return order != 0 ? order : a.Sequence.CompareTo(b.Sequence);
    }
}
