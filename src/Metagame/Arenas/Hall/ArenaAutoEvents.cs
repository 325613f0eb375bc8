using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Arenas.Hall;

/// <summary>Leads the player back to a bet that isn't settled yet: its fight is decided, and he is told how it ended.</summary>
public sealed class GladiatorRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => controller.ReturnToGladiatorMode(OnEventShown);
}

/// <summary>Gives the player the prizes for all runs that are over.</summary>
public sealed class ArenaModesRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => controller.TryEndArenaMode(OnEventShown);
}

/// <summary>Leads the player from a wave that he has won back to the arena, where the next one waits.</summary>
public sealed class ReturnToArenaAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArenaController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => controller.ReturnToCityBuilder(OnEventShown);
}

/// <summary>Tells the player that a bet is free.</summary>
public sealed class GladiatorFreeBetNotificationAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IGladiatorFreeBetNotification notification
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => notification.Activate(OnEventShown);
}
