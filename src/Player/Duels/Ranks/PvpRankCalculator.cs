using Viruzurive.Player.Money;

namespace Viruzurive.Player.Duels.Ranks;

public delegate void RankRecalculatedDelegate();

/// <summary>Glory points, which lie in the player's purse, and the rank that follows them.</summary>
public interface IPvpRankCalculator
{
    /// <summary>Changes the rank first. The points are added once the player has seen the ranks that he has gained.</summary>
    void AddGloryPoints(int gloryPoint, RankRecalculatedDelegate? recalculatedCallback);
    int gloryPointsTotal { get; }
}

public sealed class PvpRankCalculator(IPvpRank rank, ICurrencyRepository currencyRepository) : ObjectUnderProfiler, IPvpRankCalculator
{
    public int gloryPointsTotal => currencyRepository.GetCurrencyAmount(CurrencyIds.Glory);

    public void AddGloryPoints(int gloryPoint, RankRecalculatedDelegate? recalculatedCallback)
    {
        if (gloryPoint >= 0)
        {
            rank.Increase(gloryPointsTotal + gloryPoint, () => AddToPurse(gloryPoint, recalculatedCallback));
            return;
        }
        int left = Math.Max(0, gloryPointsTotal + gloryPoint);
        rank.Decrease(left);
        AddToPurse(left - gloryPointsTotal, recalculatedCallback);
    }

    private void AddToPurse(int gloryPoint, RankRecalculatedDelegate? recalculatedCallback)
    {
        currencyRepository.AddIncome(UniversalIncome.Of(CurrencyIds.Glory, gloryPoint), notify: true, playSound: false);
        recalculatedCallback?.Invoke();
    }
}
