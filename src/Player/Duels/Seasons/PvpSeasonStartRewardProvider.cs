using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Duels.Seasons;

/// <summary>The player has it coming until he gets it, also after a restart.</summary>
public interface IPvpSeasonStartRewardProvider
{
    bool isOwed { get; }
    void Owe();

    /// <returns>None for the lowest rank.</returns>
    IReward? GetReward();

    /// <summary>In the frame in which the player gets it.</summary>
    void Settle();
}

public interface IPvpSeasonStartRewardStorage
{
    /// <summary>The rank in which the player has begun a season whose reward he hasn't had yet, otherwise 0.</summary>
    int seasonStartRewardRank { get; set; }
}

/// <summary>All that lies below the rank in which the player begins a season, and this rank's own reward: he needn't earn it again.</summary>
public sealed class PvpSeasonStartRewardProvider(IRewardBuilder rewardBuilder, IPvpRanksConfig config, IPvpRankInfo rankInfo, IPvpSeasonStartRewardStorage storage)
    : ObjectUnderProfiler, IPvpSeasonStartRewardProvider
{
    public bool isOwed => storage.seasonStartRewardRank > 0;

    public void Owe() => storage.seasonStartRewardRank = rankInfo.rankNo < config.minRank ? rankInfo.rankNo : 0;
    public void Settle() => storage.seasonStartRewardRank = 0;

    public IReward? GetReward()
    {
        if (!isOwed) return null;
        UniversalIncome income = new();
        LootboxPresent lootboxes = new();
        for (int rank = config.minRank - 1; rank >= storage.seasonStartRewardRank; rank--)
        {
            IReward reward = rewardBuilder.BuildFrom([config.GetRewardForRank(rank)]);
            foreach (string currency in reward.income?.currenciesMix ?? [])
                income.AddCurrency(currency, income.GetCurrencyAmount(currency) + reward.income!.GetCurrencyAmount(currency));
            for (int i = 0; i < reward.lootboxes?.lootboxesTotal; i++) lootboxes.AddLootbox(reward.lootboxes.GetLootboxAt(i));
        }
        return rewardBuilder.BuildFrom(income.currenciesMix.Any() ? income : null, lootboxes.lootboxesTotal > 0 ? lootboxes : null, null, null, null);
    }
}
