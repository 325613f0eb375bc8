namespace Viruzurive.Player.Duels.Ranks;

public delegate void NewRankCongratulationFinishedDelegate();

/// <summary>Tells the player that he has risen to a better rank.</summary>
public interface INewPvpRankCongratulation
{
    /// <param name="grantedCallback">
    /// Called in the frame in which the player gets the reward: what is noted there lies in the same save.
    /// </param>
    void ShowWithReward(
        string rankLocalizationNameId,
        string rewardConfig,
        Action grantedCallback,
        NewRankCongratulationFinishedDelegate finishedCallback
    );
    void Show(string rankLocalizationNameId, NewRankCongratulationFinishedDelegate finishedCallback);
}

/// <summary>Changes the player's rank. A rank that he reaches for the first time in a season is saved together with its reward.</summary>
public sealed class PvpRank(IPvpRanksConfig ranksConfig, IPvpRankStorage rankStorage, INewPvpRankCongratulation newRankCongratulation)
    : ObjectUnderProfiler,
        IPvpRank
{
    private readonly PvpRankInfo rankInfo = new(rankStorage, ranksConfig);

    public event Action<int>? OnSeasonBestAchieved;

    public void Decrease(int currentGloryPointsAmount)
    {
        int rank = rankInfo.rankNo;
        while (ranksConfig.IsBelow(rank, currentGloryPointsAmount))
            rank++;
        if (rank != rankStorage.currentRank)
            rankStorage.currentRank = rank;
    }

    public void Increase(int currentGloryPointsAmount, RankIncreasedDelegate? increasedCallback)
    {
        int rank = rankInfo.rankNo;
        while (ranksConfig.IsAbove(rank, currentGloryPointsAmount))
        {
            rank--;
            if (rank >= rankStorage.maxSeasonAchievedRank)
                continue;
            newRankCongratulation.ShowWithReward(
                ranksConfig.GetRankNameLocalizationId(rank),
                ranksConfig.GetRewardForRank(rank),
                () => KeepSeasonBest(rank),
                () => Increase(currentGloryPointsAmount, increasedCallback)
            );
            return;
        }
        if (rank == rankStorage.currentRank)
        {
            increasedCallback?.Invoke();
            return;
        }
        rankStorage.currentRank = rank;
        newRankCongratulation.Show(ranksConfig.GetRankNameLocalizationId(rank), () => increasedCallback?.Invoke());
    }

    private void KeepSeasonBest(int rank)
    {
        rankStorage.currentRank = rank;
        rankStorage.maxSeasonAchievedRank = rank;
        OnSeasonBestAchieved?.Invoke(rank);
    }
}
