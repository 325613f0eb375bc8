/*
 * Stands in for the ranks display offline: Show returns without showing anything.
 */
using Viruzurive.Game.Metagame.Pvp;

namespace Viruzurive.Game.Metagame.Profile.Offline;

public sealed class OfflineModePvpRankDisplay : ObjectUnderProfiler, IPvpRanksDisplay
{
    public void Show()
    {
    }
}
