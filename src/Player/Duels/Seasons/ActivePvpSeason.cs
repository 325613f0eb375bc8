namespace Viruzurive.Player.Duels.Seasons;

public delegate void SeasonSwitchedDelegate();

public interface IActivePvpSeason
{
    int seasonNo { get; }
    int nextSeasonGloryPointsStartAmount { get; }
    void SwitchTo(int destinationSeasonNo, SeasonSwitchedDelegate switchedCallback);

    /// <summary>Goes back with the date: no season begins, and what later ones have taken is the player's again.</summary>
    void ResetTo(int realSeasonNo);
}

/// <summary>
/// The season that the player is in. All seasons that he has missed begin within one frame, and so in one save: whoever ends the game while
/// he is being congratulated isn't moved down again, and is still given what the last of them brought.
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
