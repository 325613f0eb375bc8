using Viruzurive.Player.City;

namespace Viruzurive.Player.Arenas;

public static class ArenaInvitations
{
    /// <returns>How many events have a free entrance or a run that goes on; a bet that can be made counts, too.</returns>
    public static int CountInvitations(this IArenaModeEventsRepository arena, Glances glances) =>
        glances.CountNew(CityBuilderAction.Arena, arena.NotificationRegulators.Count(static sign => sign.IsSwitchedOn));
}
