/*
 * Stores the season number that seasonInfo gives at the moment of the call as the last active one.
 */
namespace Viruzurive.Player.Duels.Seasons;

public interface IPvpSeasonActivityRecorder
{
    void AddAttackActivity();
}

public sealed class PvpSeasonActivityRecorder(IPvpSeasonInfo seasonInfo, IPvpActivityStorage storage)
    : ObjectUnderProfiler,
        IPvpSeasonActivityRecorder
{
    public void AddAttackActivity() => storage.SetLastActiveSeasonNo(seasonInfo.seasonNo);
}
