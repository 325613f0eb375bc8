/*
 * Checks that the shop windows for offers and parcels open by themselves when something new is
 * there, and don't do so again. Both tests enter the city several times through the shared Arrive
 * helper, which starts a game on the same folder and returns the names of the windows that came
 * up. What one visit leaves in the folder decides what the next one shows, so the order of the
 * calls matters.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class NewGoodsTests
{
    [Fact]
    public void A_new_offer_shows_itself_once()
    {
        using FreshFolder folder = new();
        DateTimeOffset today = MovedTime.today;
        Assert.DoesNotContain(nameof(OffersShopView), Arrive());
        // The four visits share this later moment, so only what the folder remembers can keep the
        // window from opening four times.
        today = today.AddHours(26);
        string[] seen = [.. Enumerable.Range(0, 4).SelectMany(_ => Arrive())];
        Assert.Single(seen, nameof(OffersShopView));

        string[] Arrive() =>
            NewGoodsTests.Arrive(folder, today, static preferences => preferences.SetInMap("collection_shop", "PPW_ID_STARTER_PACK", "1"));
    }

    [Fact]
    public void A_new_parcel_shows_itself_on_the_day_on_which_it_can_be_taken()
    {
        using FreshFolder folder = new();
        // Whole days since the Unix epoch, plus one, so the parcel isn't due yet on the first
        // visit.
        int tomorrow = (int)(MovedTime.today.ToUnixTimeSeconds() / 86400) + 1;
        Assert.DoesNotContain(nameof(PacksShopView), Arrive(firstOpenDay: tomorrow));
        Assert.Contains(nameof(PacksShopView), Arrive(firstOpenDay: 0));
        Assert.DoesNotContain(nameof(PacksShopView), Arrive(firstOpenDay: 0));

        string[] Arrive(int firstOpenDay) =>
            NewGoodsTests.Arrive(folder, MovedTime.today, preferences => preferences.SetInt("PRESENTS_FROM_DAY", firstOpenDay));
    }

    private static string[] Arrive(FreshFolder folder, DateTimeOffset today, Action<IPreferences> prepare)
    {
        using GameStage game = new(folder.path, toCity: true, clock: new MovedTime(today), before: preferences =>
        {
            TutorialStorage.LearnAll(preferences);
            preferences.SetInMap("collection_buildings", "Market_GL", "1");
            prepare(preferences);
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        // Only the word before the first space is kept, to compare with a view's type name.
        string[] windows = [.. game.Arrive().Select(static window => window.Split(' ')[0])];
        game.Run(.1f);
        return windows;
    }
}
