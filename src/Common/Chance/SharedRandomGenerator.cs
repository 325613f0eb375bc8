namespace Viruzurive.Common.Chance;

/// <summary>The generator for code without one of its own, on any thread: for looks and sounds, never for the rules of a battle.</summary>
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
