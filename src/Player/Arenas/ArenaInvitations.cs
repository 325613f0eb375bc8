using Viruzurive.Player.City;

namespace Viruzurive.Player.Arenas;

public static class ArenaInvitations
{
    /// <returns>
    /// 1 while the arena has a free entrance or a run that goes on, which the player hasn't seen yet: however many there are, they wait
    /// behind one door.
    /// </returns>
    public static int CountInvitations(this IArenaModeEventsRepository arena, Glances glances) =>
        Math.Min(1, glances.CountNew(CityBuilderAction.Arena, arena.NotificationRegulators.Count(static sign => sign.IsSwitchedOn)));
}
