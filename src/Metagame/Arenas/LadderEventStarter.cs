using Viruzurive.Player.Arenas;

namespace Viruzurive.Metagame.Arenas;

/// <summary>Shows the next wave, and lets the player choose who meets it.</summary>
public interface ILadderController
{
    /// <param name="OnEventLaunched">Called when the player is on his way into battle.</param>
    void Activate(IArenaModeEvent modeEvent, Action? OnEventLaunched);
}

/// <param name="ladder">Finds the one of this visit to the town.</param>
public sealed class LadderEventStarter(IArenaModeStorage storage, IClock clock, Func<ILadderController> ladder) : ArenaModeEventStarter(storage, clock)
{
    protected override void Enter(IArenaModeEvent modeEvent, Action? OnEventLaunched) => ladder().Activate(modeEvent, OnEventLaunched);
}
