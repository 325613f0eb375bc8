/*
 * Keeps no rank: a decrease does nothing, and an increase just calls back at once, so that its
 * caller can go on.
 */
using Viruzurive.Player.Duels;

namespace Viruzurive.PlayerView.Profile.Offline;

public sealed class OfflineModePvpRank : ObjectUnderProfiler, IPvpRank
{
    public void Decrease(int currentGloryPointsAmount) { }

    public void Increase(int currentGloryPointsAmount, RankIncreasedDelegate? increasedCallback) => increasedCallback?.Invoke();
}
