using Viruzurive.Player.Duels.Ranks;

namespace Viruzurive.Player.Duels.Seasons;

public delegate void NewSeasonCongratulationShownDelegate();

public delegate void NewSeasonCongratulationFinishedDelegate();

public interface IPvpSeasonStarter
{
    int gloryPointsAmountAtSeasonStart { get; }

    /// <summary>Whether the congratulation has to be shown again, because the game was closed before the player had his reward.</summary>
    bool isCongratulationDue { get; }

    /// <param name="currentSeason">
    /// Whether this is the current season. Only that one gives a reward; the seasons that the player has missed don't.
    /// </param>
    /// <param name="bestRewardedRank">
    /// The best rank for which the player was already rewarded in this season, because a wrong clock had shown it before; the largest
    /// number for none.
    /// </param>
    void StartSeason(int seasonNo, bool currentSeason, int bestRewardedRank);
    void Congratulate(int seasonNo, SeasonSwitchedDelegate congratulatedCallback);
}

/// <summary>Something else that has to be done when a new season begins.</summary>
public interface INewPvpSeasonPreparationAction
{
    void Perform();
}

public interface INewPvpSeasonStartCongratulation
{
    event NewSeasonCongratulationShownDelegate OnShown;

    void ShowFor(int seasonNo, NewSeasonCongratulationFinishedDelegate finishedCallback);
}

public sealed class PvpSeasonStarter(
    INewPvpSeasonRankInitializer rankInitializer,
    INewPvpSeasonStartCongratulation congratulation,
    INewPvpSeasonPreparationAction preparationAction,
    IPvpSeasonStartRewardProvider startReward
) : ObjectUnderProfiler, IPvpSeasonStarter
{
    public int gloryPointsAmountAtSeasonStart => rankInitializer.gloryPointsAmountAtSeasonStart;
    public bool isCongratulationDue => startReward.isOwed;

    public void StartSeason(int seasonNo, bool currentSeason, int bestRewardedRank)
    {
        rankInitializer.InitializeNewSeasonRank();
        preparationAction.Perform();
        if (currentSeason)
            startReward.Owe(bestRewardedRank);
    }

    public void Congratulate(int seasonNo, SeasonSwitchedDelegate congratulatedCallback) =>
        congratulation.ShowFor(seasonNo, () => congratulatedCallback());
}

public interface INewPvpSeasonRankInitializer
{
    void InitializeNewSeasonRank();
    int gloryPointsAmountAtSeasonStart { get; }
}

/// <summary>Takes glory points from the player when a season begins: the better his rank, the more.</summary>
public sealed class NewPvpSeasonRankInitializer(IPvpRanksConfig ranksConfig, IPvpRankCalculator rankCalculator, IPvpRankInfo rankInfo)
    : ObjectUnderProfiler,
        INewPvpSeasonRankInitializer
{
    private int decrease => ranksConfig.GetRankSeasonDecreasePoints(rankInfo.rankNo);

    public int gloryPointsAmountAtSeasonStart => Math.Max(0, rankCalculator.gloryPointsTotal - decrease);

    public void InitializeNewSeasonRank()
    {
        if (decrease > 0)
            rankCalculator.AddGloryPoints(-decrease, null);
    }
}

public sealed class NewPvpSeasonPreparationCompositeAction : ObjectUnderProfiler, INewPvpSeasonPreparationAction
{
    private readonly List<INewPvpSeasonPreparationAction> actions = [];

    public void Add(INewPvpSeasonPreparationAction action) => actions.Add(action);

    public void Perform()
    {
        foreach (INewPvpSeasonPreparationAction action in actions)
            action.Perform();
    }
}

/// <summary>The rewards of all ranks above the player lie ready again. Whoever has no rank yet has all of them before him.</summary>
public sealed class ResetMaxAchievedRankPvpSeasonPreparationAction(IPvpRankStorage storage)
    : ObjectUnderProfiler,
        INewPvpSeasonPreparationAction
{
    public void Perform() => storage.maxSeasonAchievedRank = storage.currentRank >= 1 ? storage.currentRank : int.MaxValue;
}
