using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>Tells a long calculation when to pause, so that the frame can go on.</summary>
public sealed class BrakeCounter(int brakeCounter) : ObjectUnderProfiler
{
    private readonly int _brakeCounterMax = brakeCounter;
    private int _brakeCounter;

    public void Reset() => _brakeCounter = _brakeCounterMax;

    /// <summary>Whether to pause now. It is asked after each step.</summary>
    public bool Brake()
    {
        if (_brakeCounter-- >= 0)
            return false;
        Reset();
        return true;
    }
}
