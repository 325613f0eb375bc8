/*
 * Presses two keys in a game that has come to the town, once as a developer and once as a player,
 * and compares the purse and the waiting chests.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Money;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.Tools;

public sealed class PurseCheatsTests
{
    /// <summary>
    /// The player's row is the untouched start, 200 silver and no chests, so the keys add 2500 and
    /// 6.
    /// </summary>
    [Theory]
    [InlineData(true, 2700, 6)]
    [InlineData(false, 200, 0)]
    public void Developers_alone_get_rich_by_keys(bool isDevelopment, int silver, int chests)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true, isDevelopment: isDevelopment);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(1);
        game.Stage.Press((Key)'m');
        game.Stage.Press((Key)'b');
        Assert.Equal(silver, game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1"));
        Assert.Equal(chests, game.Services.Require<ILootboxesRepository>().pendingLootboxesTotal);
    }
}
