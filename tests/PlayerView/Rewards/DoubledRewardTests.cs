/*
 * Runs DoubleRewardsModel on a windowless game's own services, with only the advertisements
 * replaced by Newsreel. The model gets a reward of wood, shows the film if there is one, and hands
 * the resulting reward to the callback, where its amount is noted. The same model is asked twice,
 * because the first doubling must not use up the second.
 */
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Tests.PlayerView.Rewards;

public sealed class DoubledRewardTests
{
    /// <summary>From the first day on, and as often as there is something to see, but never more than the store holds.</summary>
    [Theory]
    [InlineData(true, 40, true, 80)]
    [InlineData(true, 40, false, 40)]
    [InlineData(true, 5000, true, 5000)]
    [InlineData(false, 40, true, 40)]
    public void Whoever_watches_to_the_end_gets_twice_as_much_if_there_is_room(bool isOn, int wood, bool toTheEnd, int expected)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        DoubleRewardsModel model = new(
            new Newsreel(isOn, toTheEnd),
            game.Get<IRewardInfoBuilder>(),
            game.dialogs,
            game.dialogs,
            game.Get<IInterpreter>(),
            game.Get<IResourcesCollector>(),
            game.Get<IAudioPlayer>()
        );
        List<int> got = [];
        for (int i = 0; i < 2; i++)
            model.DoubleRewards(game.Get<IRewardBuilder>().BuildFrom([$"{{'currency':{{'wood':{wood}}}}}"]), Placement.None, reward =>
                got.Add(reward.income!.GetCurrencyAmount(CurrencyIds.Wood))
            );
        // 40 wood become 80 after a whole film and stay 40 after a broken one or without
        // advertisements; 5000 stay 5000 for want of room.
        Assert.Equal([expected, expected], got);
    }

    private sealed record Newsreel(bool rewardsAdsAvailable, bool isWatched) : IAdsController
    {
        public bool IsRewardAdLoaded(Placement placement) => true;

        /// <summary>
        /// Answers before it returns, so the test has no frames to run.
        /// </summary>
        public void ShowRewardedAd(Placement placement, Action<bool>? finishedCallback) => finishedCallback?.Invoke(isWatched);
    }
}
