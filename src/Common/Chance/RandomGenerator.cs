using Viruzurive.Common.Lifetime;

namespace Viruzurive.Common.Chance;

/// <summary>The random source of one battle. The same seed gives the same battle.</summary>
public class RandomGenerator : ObjectUnderProfiler
{
    private SeededNumbers numbers;

    public RandomGenerator()
    {
        numbers = new(customSeed ?? seeds());
    }

    public RandomGenerator(int seed)
    {
        numbers = new(seed);
    }

    /// <summary>Seeds every generator that is made from now on; null takes the time again.</summary>
    public static int? customSeed { get; set; }

    /// <summary>Asked for each generator that is made without a seed: the time, unless all that happens has to be repeatable.</summary>
    public static Func<int> seeds { private get; set; } = static () => unchecked((int)TimeProvider.System.GetLocalNow().Ticks);

    /// <summary>The position in the random sequence. A replay and a resumed battle set it before each choice.</summary>
    public RandomState State
    {
        get => numbers.Save();
        set => numbers = new(value);
    }

    /// <summary>The upper bound is excluded.</summary>
    public virtual int Get(int min, int max)
    {
        long range = (long)max - min;
        if (range <= int.MaxValue)
            return min + (int)(numbers.NextShare() * range);
        return (int)((long)(numbers.NextWideShare() * range) + min);
    }

    public virtual float Get(float min, float max) => (max - min) * (float)numbers.NextShare() + min;
}
