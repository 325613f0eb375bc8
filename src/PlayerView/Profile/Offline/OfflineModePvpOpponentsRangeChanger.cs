/*
 * Accepts a condition for changing the opponents' range and does nothing with it.
 */
using Viruzurive.Player.Duels;

namespace Viruzurive.PlayerView.Profile.Offline;

public sealed class OfflineModePvpOpponentsRangeChanger : ObjectUnderProfiler, IPvpOpponentsRangeChanger
{
    public void AddChangeCondition(IPvpOpponentsRangeChangeCondition condition) { }
}
