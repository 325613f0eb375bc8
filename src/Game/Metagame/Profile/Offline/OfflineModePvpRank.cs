/*
 * Keeps no rank offline, so glory points change nothing.
 */
using Viruzurive.Game.Metagame.Pvp;

namespace Viruzurive.Game.Metagame.Profile.Offline;

public sealed class OfflineModePvpRank : ObjectUnderProfiler, IPvpRank
{
    public void Decrease(int currentGloryPointsAmount)
    {
    }

    /// <summary>
    /// The callback still runs, within the call, so that a caller waiting for it can go on.
    /// </summary>
    public void Increase(int currentGloryPointsAmount, RankIncreasedDelegate? increasedCallback) => increasedCallback?.Invoke();
}
