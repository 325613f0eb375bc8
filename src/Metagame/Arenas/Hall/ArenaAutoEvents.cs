using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Arenas.Hall;

/// <summary>The player has watched gladiators, or left them to it: he hears who won.</summary>
public sealed class GladiatorRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent() => controller.ReturnToGladiatorMode(OnEventShown);
}

/// <summary>Runs have ended: the player gets what he has won.</summary>
public sealed class ArenaModesRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent() => controller.TryEndArenaMode(OnEventShown);
}

/// <summary>A wave was won: the next one waits.</summary>
public sealed class ReturnToArenaAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent() => controller.ReturnToCityBuilder(OnEventShown);
}
