using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.Arenas;

/// <summary>Reminds the player in town that a run in the arena goes on, or that an entrance is free.</summary>
public sealed class ArenaErrand : TownErrand
{
    private readonly IArenaModeEventsRepository arena;

    public ArenaErrand(IArenaModeEventsRepository arena)
    {
        this.arena = arena;
        foreach (IArenaModeNotificationRegulator sign in arena.NotificationRegulators)
            Listen(() => sign.OnNotificationStatusUpdated += TellChange, () => sign.OnNotificationStatusUpdated -= TellChange);
    }

    public override int amount => arena.CountInvitations();
}
