using Viruzurive.Common.Lifetime;

namespace Viruzurive.Game.Metagame.BattleSetup;

/// <summary>Through this the metagame sets up a battle and learns what comes of it. Each kind of battle has its own.</summary>
public abstract class BattleInjection : ObjectUnderProfiler
{
    public abstract void StartGame();

    /// <summary>The battle has begun.</summary>
    public abstract void Activate();
}
