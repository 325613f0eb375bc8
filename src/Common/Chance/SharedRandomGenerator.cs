namespace Viruzurive.Common.Chance;

/// <summary>For whoever has no generator of its own, on any thread: looks and sounds, never the rules of a battle.</summary>
public sealed class SharedRandomGenerator : RandomGenerator
{
    private static SharedRandomGenerator? instance;

    private readonly Lock lockObject = new();

    public static SharedRandomGenerator self => instance ??= new();

    public override int Get(int min, int max)
    {
        lock (lockObject)
            return base.Get(min, max);
    }

    public override float Get(float min, float max)
    {
        lock (lockObject)
            return base.Get(min, max);
    }
}
