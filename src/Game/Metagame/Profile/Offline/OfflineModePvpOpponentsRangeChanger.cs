/*
 * Ignores conditions for changing the range of opponents: they are neither stored nor checked.
 */
using Viruzurive.Game.Metagame.Pvp;

namespace Viruzurive.Game.Metagame.Profile.Offline;

public sealed class OfflineModePvpOpponentsRangeChanger : ObjectUnderProfiler, IPvpOpponentsRangeChanger
{
    public void AddChangeCondition(IPvpOpponentsRangeChangeCondition condition)
    {
    }
}
