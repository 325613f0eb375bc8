using Viruzurive.Core.Pictures;
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

public interface IDailyBonusesRepository : IReleasable
{
    IDailyBonus GetDayInfo(int index);
    void ApplyBonus(
        int dayIndex,
        IApplyRewardEffectParametersProvider? effectsProvider,
        Action<bool>? appliedCallback,
        Action<bool>? endVisualizingCallback
    );
}

/// <param name="create">Makes the gift of the day with this index.</param>
public sealed class DailyBonusesRepository(ISpritesSheet dailyBonusIcons, int totalDays, Func<int, IDailyBonus> create)
    : ObjectUnderProfiler,
        IDailyBonusesRepository
{
    private IDailyBonus[] bonuses = [.. Enumerable.Range(0, totalDays).Select(create)];

    public IDailyBonus GetDayInfo(int index) => bonuses[index];

    public void ApplyBonus(
        int dayIndex,
        IApplyRewardEffectParametersProvider? effectsProvider,
        Action<bool>? appliedCallback,
        Action<bool>? endVisualizingCallback
    ) =>
        bonuses[dayIndex]
            .reward.Apply(
                effectsProvider,
                ignoreLimits: false,
                applied =>
                {
                    // A reward is empty once it is granted, so it is made anew for the next time this day comes.
                    bonuses[dayIndex] = create(dayIndex);
                    appliedCallback?.Invoke(applied);
                },
                endVisualizingCallback
            );

    public void Release()
    {
        dailyBonusIcons.Release();
        bonuses = [];
    }
}
