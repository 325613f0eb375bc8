namespace Viruzurive.Core.Device;

/// <summary>A random generator for looks and sounds. Battles have their own.</summary>
public interface IRandom<T>
    where T : struct
{
    T Range(T min, T max);
}

public static class WeightedChance
{
    /// <summary>Draws one of the things: the more it weighs, the likelier. The weights needn't add up to anything.</summary>
    /// <returns>None when nothing weighs anything.</returns>
    public static T? Draw<T>(this IRandom<int> random, IReadOnlyCollection<T> things, Func<T, int> weight)
    {
        int drawn = random.Range(0, things.Sum(weight));
        return things.FirstOrDefault(thing => (drawn -= weight(thing)) < 0);
    }
}
