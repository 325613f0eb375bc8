/*
 * Shows nothing: the call returns at once.
 */
using Viruzurive.Player.Duels;

namespace Viruzurive.PlayerView.Profile.Offline;

public sealed class OfflineModePvpRankDisplay : ObjectUnderProfiler, IPvpRanksDisplay
{
    public void Show() { }
}
