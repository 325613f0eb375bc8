using Viruzurive.Core.Regimes;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Arenas.Hall;

/// <summary>Tells the player how the gladiators' fight ended that he has just left. Any other waits in the hall.</summary>
public sealed class GladiatorRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller, Journey journey)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent()
    {
        if (journey.from == GameRegime.Battle)
            controller.ReturnToGladiatorMode(OnEventShown);
        else
            OnEventShown();
    }
}

/// <summary>
/// Gives the player the prizes for a run that has ended in the fight from which he comes. Those that ended while he was away wait in the
/// hall.
/// </summary>
public sealed class ArenaModesRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller, Journey journey)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent()
    {
        if (journey.from == GameRegime.Battle)
            controller.ReturnFromRun(OnEventShown);
        else
            OnEventShown();
    }
}

/// <summary>
/// Leads the player from a wave that he has won back to the arena, where the next one waits. Another day he finds his own way there.
/// </summary>
public sealed class ReturnToArenaAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller, Journey journey)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent()
    {
        if (journey.from == GameRegime.Battle)
        {
            controller.ReturnToCityBuilder(OnEventShown);
            return;
        }
        controller.StayInTown();
        OnEventShown();
    }
}
