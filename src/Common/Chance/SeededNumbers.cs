namespace Viruzurive.Common.Chance;

/// <summary>
/// Knuth's subtractive generator. The runtime's own seeded source gives the same numbers, but its state can't be read or set,
/// and a battle must go on from where it was saved.
/// </summary>
internal sealed class SeededNumbers
{
    private const int Big = int.MaxValue;
    private const int Seed = 161803398;
    private const int Length = 56; // element 0 stays unused

    private readonly int[] elements = new int[Length];
    private int next;
    private int lag = 21;

    public SeededNumbers(int seed)
    {
        int mj = Seed - (seed == int.MinValue ? int.MaxValue : Math.Abs(seed));
        elements[55] = mj;
        int mk = 1;
        for (int i = 1; i < 55; i++)
        {
            int ii = 21 * i % 55;
            elements[ii] = mk;
            mk = mj - mk;
            if (mk < 0)
                mk += Big;
            mj = elements[ii];
        }
        for (int round = 0; round < 4; round++)
        for (int i = 1; i < Length; i++)
        {
            elements[i] -= elements[1 + (i + 30) % 55];
            if (elements[i] < 0)
                elements[i] += Big;
        }
    }

    public SeededNumbers(RandomState state)
    {
        if (state.Elements.Count != Length)
            throw new ArgumentException($"A random state has {Length} elements, not {state.Elements.Count}.");
        for (int i = 0; i < Length; i++)
            elements[i] = state.Elements[i];
        (next, lag) = (state.Next, state.Lag);
    }

    public RandomState Save() => new(next, lag, (int[])elements.Clone());

    /// <summary>Draws a number in [0, 1).</summary>
    public double NextShare() => Draw() * (1.0 / Big);

    /// <summary>Draws a number in [0, 1) with twice as many steps, for ranges wider than one draw.</summary>
    public double NextWideShare()
    {
        int draw = Draw();
        if (Draw() % 2 == 0)
            draw = -draw;
        return (draw + (Big - 1.0)) / (2.0 * Big - 1);
    }

    private int Draw()
    {
        if (++next >= Length)
            next = 1;
        if (++lag >= Length)
            lag = 1;
        int result = elements[next] - elements[lag];
        if (result == Big)
            result--;
        if (result < 0)
            result += Big;
        return elements[next] = result;
    }
}
