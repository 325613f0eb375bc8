/*
 * Measures the garbage of single frames in the town and then on the map, while timers run in both.
 * The test first writes a busy state into the storages, then reloads the city, lets it settle and
 * measures; the map follows in the same game. Both numbers are compared at the end, so a failure
 * shows the two together.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.Game.Start;

/// <summary>
/// The player only looks at the town and the map, while an army marches, a house is built, a hero heals and the market fills its chests.
/// The game must leave no garbage then.
/// </summary>
public sealed class QuietFramesTests
{
    /// <summary>
    /// Added to the current game time, so that the army is still on its way when the frames are
    /// measured.
    /// </summary>
    private const int Later = 10_000;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Looking_at_town_and_map_leaves_no_garbage(int chapter)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: preferences =>
        {
            // Written through the before callback, which runs before the host exists, so the
            // lessons are already marked when the game starts.
            foreach (string lesson in (string[])["CITYBUILDER_INTRO_INFO", TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL])
                preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_" + lesson, "1");
        });
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        IWarmodeStorage map = game.Services.Require<IWarmodeStorage>();
        map.currentChapter = chapter;
        map.warmodeWorldWatched = true;
        map.SetPendingSpawnedArmy(2, "LEVY");
        int now = game.Services.Require<IClock>().gameTime;
        map.SetPendingSpawnedArmyTime(now + Later);
        map.SetHeroHealth("WREN", 1);
        IShopStorage market = game.Services.Require<IShopStorage>();
        (market.freeChestTakenTime, market.adsChestTakenTime) = (now, now);
        game.Services.Require<ICityBuildingsStateStorage>().SetGradeFor("Heal", 1);
        game.Runner.ReloadGame(GameRegime.CityBuilder);
        // The town was already active before the reload, so the regime alone wouldn't show that
        // loading has finished.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Arrive();
        game.Services.Require<ICityBuildingStructure>().UpgradeBuildingLevel("Heal");
        game.Run(6);
        long town = Garbage.Of(() => game.Stage.machine.Step(.001f));
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        game.Run(12);
        game.Stage.Move(new(640, 360)); // over some province
        game.Run(1);
        Assert.Equal((0, 0), (town, Garbage.Of(() => game.Stage.machine.Step(.001f))));
    }
}
