using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>Tells a long piece of work when to let others have their turn.</summary>
public sealed class BrakeCounter(int brakeCounter) : ObjectUnderProfiler
{
    private readonly int _brakeCounterMax = brakeCounter;
    private int _brakeCounter;

    public void Reset() => _brakeCounter = _brakeCounterMax;

    /// <summary>Asked after each step.</summary>
    public bool Brake()
    {
        if (_brakeCounter-- >= 0)
            return false;
        Reset();
        return true;
    }
}
