namespace Viruzurive.Common.Chance;

public static class RandomExtensions
{
    public static int GetRandomIndex<T>(this IReadOnlyCollection<T> list, RandomGenerator? rg = null) =>
        (rg ?? SharedRandomGenerator.self).Get(0, list.Count);

    public static T GetRandom<T>(this IReadOnlyList<T> list, RandomGenerator? rg = null) => list[list.GetRandomIndex(rg)];

    /// <summary>Shuffles the sequence. The order is drawn when the result is enumerated, anew each time.</summary>
    public static IOrderedEnumerable<T> Shuffle<T>(this IEnumerable<T> sequence, RandomGenerator? rg = null)
    {
        RandomGenerator source = rg ?? SharedRandomGenerator.self;
        return sequence.OrderBy(_ => source.Get(0, 100));
    }
}
