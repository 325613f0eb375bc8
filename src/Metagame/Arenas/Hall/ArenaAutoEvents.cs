using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Arenas.Hall;

/// <summary>Tells the player how the gladiators' fight ended on which he has bet.</summary>
public sealed class GladiatorRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent() => controller.ReturnToGladiatorMode(OnEventShown);
}

/// <summary>Gives the player the prizes for all runs that have ended.</summary>
public sealed class ArenaModesRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent() => controller.TryEndArenaMode(OnEventShown);
}

/// <summary>Leads the player back to the arena after a wave that he has won, where the next one waits.</summary>
public sealed class ReturnToArenaAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent() => controller.ReturnToCityBuilder(OnEventShown);
}
