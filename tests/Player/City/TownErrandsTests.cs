/*
 * Checks the number of things that wait for the player in the town. The first test plays a real
 * game stage, goes from the town to the map, and reads the number on the map's marker after each
 * new errand. The second uses Soup, an errand that depends only on the clock, to check when a
 * change is told.
 */
using System.Globalization;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.Player.City;

public sealed class TownErrandsTests
{
    [Fact]
    public void The_maps_way_back_counts_all_that_waits_in_the_town()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: TutorialStorage.LearnAll);
        // The town must have finished loading before the map is started, and the map before its
        // marker can be read.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        ILootboxesRepository chests = game.Services.Require<ILootboxesRepository>();
        // Something may wait in the town already, so only the growth is compared.
        int before = Count();
        chests.AddPendingLootbox("WOOD_CHEST");
        Assert.Equal(before + 1, Count());
        chests.AddPendingLootbox("WOOD_CHEST");
        game.Services.Require<ITowerStorage>().isTowerStarted = true;
        chests.AddPendingLootbox("IRON_CHEST");
        // Every chest counts by itself, also two of the same kind: three chests and the tower make
        // 4.
        Assert.Equal(before + 4, Count());
        // A hero counts until the player has read about him, and once however much there is to do for him.
        game.Services.Require<IHeroesUnlocker>().Unlock("VELL", 1);
        Assert.Equal(before + 5, Count());
        // A parcel has a button of its own in the town, which needs no market.
        game.Services.Require<IShopStorage>().SetPackUnlocked("ID_SPRING_PACK");
        game.Services.Require<IPacksProvider>().SetPackInfoWatched("ID_STARTER_PACK");
        // The two calls on packs add one together.
        Assert.Equal(before + 6, Count());

        int Count() => int.Parse(game.Services.Require<WarmodeView>().cityMarker.eventsAmount.text, CultureInfo.InvariantCulture);
    }

    [Fact]
    public void What_comes_and_goes_with_time_is_told_once_each()
    {
        SetClock clock = new();
        Soup soup = new(clock);
        List<int> told = [];
        soup.OnChanged += () => told.Add(clock.gameTime);
        // Each second is set three times, from 1000 to 1009. The soup comes at 1004 and goes at
        // 1007, and the repeated ticks in between must tell nothing.
        for (int frame = 0; frame < 30; frame++)
            clock.Set(1000 + frame / 3);
        Assert.Equal([1004, 1007], told);
    }

    /// <summary>A sample errand: soup that stands on the table for three seconds.</summary>
    private sealed class Soup : TownErrand
    {
        private readonly IClock clock;

        public Soup(IClock clock)
        {
            // The clock is kept before listening begins, because amount reads it.
            this.clock = clock;
            ListenTo(clock);
        }

        public override int amount => clock.gameTime is >= 1004 and < 1007 ? 1 : 0;
    }
}
