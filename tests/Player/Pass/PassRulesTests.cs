/*
 * Checks two rules of the pass without starting a whole game: which reward table a season gets,
 * and how long the guild's daily chest stays shut. Each case writes into the
 * BattlePassRemoteStorage of a newly loaded profile, hands it to the class under test and reads
 * the answer back.
 */
using Viruzurive.Player.Pass;
using Viruzurive.Tests.Metagame;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Player.Pass;

public sealed class PassRulesTests : IDisposable
{
    private const int Day = 86_400,
        Today = 20_000 * Day;

    private readonly FreshFolder folder = new();
    private readonly LoadedProfile profile;

    public PassRulesTests() => profile = new(folder.path);

    public void Dispose()
    {
        profile.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// A table's id is the season that brings it in; a season without its own goes round those
    /// known so far. With 1, 2 and 5, seasons 3 and 4 repeat 1 and 2, season 5 brings 5, and season
    /// 6 starts again at 1.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 2, 3 }, new[] { 1, 2, 3, 1, 2, 3, 1 })]
    [InlineData(new[] { 1, 2, 5 }, new[] { 1, 2, 1, 2, 5, 1, 2, 5 })]
    [InlineData(new[] { 3, 4 }, new[] { 3, 3, 3, 4, 3 })]
    [InlineData(new int[0], new[] { 7 })] // whatever it was stays
    public void Tables_take_turns_after_the_last_one(int[] tables, int[] seasons)
    {
        BattlePassRemoteStorage storage = profile.Get<BattlePassRemoteStorage>();
        storage.currentBattlePassId = 7;
        BattlePassConfigLoader.BattlePassConfig config = new(
            new([.. tables.Select(static id => new BattlePassSeasonParametersConfig(id, [], []))])
        );
        BattlePassIdProvider chooser = new(config, storage);
        Assert.Equal(
            seasons,
            seasons.Select(
                (_, index) =>
                {
                    chooser.ChooseFor(index + 1);
                    return chooser.currentBattlePassId;
                }
            )
        );
    }

    /// <summary>
    /// The clock stands at noon. A chest opened at midnight sharp counts as today's and leaves
    /// 43,200 seconds; one opened a second earlier can be opened again.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(Today + Day / 2, Day / 2)]
    [InlineData(Today, Day / 2)]
    [InlineData(Today - 1, 0)]
    public void The_guilds_chest_is_filled_at_midnight(int opened, int secondsLeft)
    {
        BattlePassRemoteStorage storage = profile.Get<BattlePassRemoteStorage>();
        storage.guildPassDailyChestLastOpenedTime = opened;
        Assert.Equal(secondsLeft, new GuildPassDailyChestOpenTime(storage, new SetClock(Today + Day / 2)).secondsTillNextOpen);
    }
}
