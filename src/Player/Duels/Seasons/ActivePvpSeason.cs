namespace Viruzurive.Player.Duels.Seasons;

public delegate void SeasonSwitchedDelegate();

public interface IActivePvpSeason
{
    int seasonNo { get; }
    int nextSeasonGloryPointsStartAmount { get; }
    void SwitchTo(int destinationSeasonNo, SeasonSwitchedDelegate switchedCallback);

    /// <summary>Sets the season back after the clock was set back: no season begins, and no reward is given.</summary>
    void ResetTo(int realSeasonNo);
}

/// <summary>
/// The season that the player is in. All seasons that he has missed begin within one frame, and so in one save: whoever ends the game while
/// he is being congratulated isn't moved down again, and is still given what the last of them brought.
/// </summary>
public sealed class ActivePvpSeason(IActivePvpSeasonStorage seasonStorage, IPvpSeasonStarter seasonStarter, IPvpModeStorage modeStorage)
    : ObjectUnderProfiler,
        IActivePvpSeason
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
        bool isNew = seasonNo < destinationSeasonNo;
        while (seasonNo < destinationSeasonNo)
        {
            seasonStarter.StartSeason(seasonNo + 1, currentSeason: seasonNo + 1 == destinationSeasonNo);
            seasonStorage.activeSeasonNo = seasonNo + 1;
        }
        if (isNew || seasonStarter.isCongratulationDue)
            seasonStarter.Congratulate(seasonNo, switchedCallback);
        else
            switchedCallback();
    }

    public void ResetTo(int realSeasonNo) => seasonStorage.activeSeasonNo = realSeasonNo;
}
