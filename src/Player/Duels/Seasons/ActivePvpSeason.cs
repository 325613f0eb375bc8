namespace Viruzurive.Player.Duels.Seasons;

public delegate void SeasonSwitchedDelegate();

public interface IActivePvpSeason
{
    int seasonNo { get; }
    int nextSeasonGloryPointsStartAmount { get; }
    void SwitchTo(int destinationSeasonNo, SeasonSwitchedDelegate switchedCallback);

    /// <summary>
    /// Returns to an earlier season when the device's date has gone back. No season begins, and the player gets back what the later seasons
    /// had taken.
    /// </summary>
    void ResetTo(int realSeasonNo);
}

/// <summary>
/// The player's current season. All seasons that he has missed begin together and are saved at once, so closing the game during the
/// congratulation neither lowers his rank twice nor loses his reward.
/// </summary>
public sealed class ActivePvpSeason(
    IActivePvpSeasonStorage seasonStorage,
    IPvpSeasonStarter seasonStarter,
    IPvpModeStorage modeStorage,
    PvpSeasonPages pages
) : ObjectUnderProfiler, IActivePvpSeason
{
    public int seasonNo => seasonStorage.activeSeasonNo;
    public int nextSeasonGloryPointsStartAmount => seasonStarter.gloryPointsAmountAtSeasonStart;

    public void SwitchTo(int destinationSeasonNo, SeasonSwitchedDelegate switchedCallback)
    {
        if (!modeStorage.modeUnlocked)
        {
            seasonStorage.activeSeasonNo = destinationSeasonNo;
            switchedCallback();
            return;
        }
        pages.Open(seasonNo);
        bool isNew = false;
        while (seasonNo < destinationSeasonNo)
        {
            int next = seasonNo + 1;
            bool isCurrent = next == destinationSeasonNo;
            isNew = pages.TurnTo(next, isCurrent, bestRewarded => seasonStarter.StartSeason(next, isCurrent, bestRewarded));
            seasonStorage.activeSeasonNo = next;
        }
        if (isNew || seasonStarter.isCongratulationDue)
            seasonStarter.Congratulate(seasonNo, switchedCallback);
        else
            switchedCallback();
    }

    public void ResetTo(int realSeasonNo)
    {
        if (modeStorage.modeUnlocked)
            pages.TurnBack(seasonNo, realSeasonNo);
        seasonStorage.activeSeasonNo = realSeasonNo;
    }
}
