/*
 * Builds one reward from two JSON texts, applies it, and reads the result in a second game on the
 * same folder, so that what was merely held in memory doesn't count. The test disposes of the
 * first game itself and Dispose does so once more, so a second disposal must do no harm.
 */
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Economy.Lootboxes;
using Viruzurive.Game.Metagame.Economy.Rewards;
using Viruzurive.Game.Metagame.Equipment;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Start.Windowless;

namespace Viruzurive.Tests.Game.Metagame.Economy;

public sealed class RewardTests : IDisposable
{
    private const int Noon = 1_700_000_000;

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public RewardTests()
    {
        game = new(folder.path, Noon);
    }

    private IRewardBuilder builder => game.Get<IRewardBuilder>();
    private ICurrencyRepository wallet => game.Get<ICurrencyRepository>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_granted_reward_is_there_after_a_restart()
    {
        builder.BuildFrom(["""{"currency":{"gold":50},"lootboxes":[{"chests":[{"id":"IRON_CHEST","probability":0},{"id":"GOLD_CHEST","probability":7}]}]}""",
            "{inventories:[{'id':'BEE_VEIL','amount':2}],'heroes':[{'id':'ORLEN','level':3}],'currency':{'res2':5}}"]).Apply(null, ignoreLimits: false, null, null);
        game.EndFrame();
        game.Dispose();
        using WindowlessGame next = new(folder.path, Noon);
        // The 50 gold of the first text and the 5 res2 of the second land in the same currency,
        // which makes the 55 on top of 60.
        Assert.Equal(60 + 55, next.Get<ICurrencyRepository>().GetCurrencyAmount("res2"));
        // The iron chest has probability 0, so the draw can end with the gold one alone.
        Assert.Equal("GOLD_CHEST", next.Get<ILootboxesRepository>().GetPendingLootboxAt(0).id);
        Assert.Equal(2, next.Get<IInventoryRepository>().GetInventory("BEE_VEIL")!.quantity);
        Assert.Equal(3, next.Get<IHeroesRepository>().GetHeroBy("ORLEN")!.currentLevel);
    }
}
