/*
 * Opens the shop's windows for packs and for timed offers in a town of level 60. Prepare writes
 * the player's saved data before the game runs, and Play opens the window once the town is ready.
 * ParcelsPage marks a list of packs, while StallPage turns a slot number into a starting date in
 * the past. The last two pages go on from the open stall, to the map or through a purchase.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Campaign;
using Viruzurive.Game.Platform;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;

namespace Viruzurive.Gallery.Pages.City;

/// <summary>The window of the packs, in a town that has a market.</summary>
public abstract class ParcelsPage(string pageName, params string[] packs) : TownPage(60)
{
    public override string name => pageName;

    protected override void Prepare(GamePlatform platform)
    {
        // Stores the town's buildings, without which there would be no market.
        base.Prepare(platform);
        // Each pack becomes a key of its own, such as PPU_ID_STARTER_PACK with the value 1.
        foreach (string pack in packs)
            platform.preferences.SetInMap("collection_shop", $"PPU_{pack}", "1");
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        services.Require<IPacksShopController>().Activate([]);
        stage.Run(1.5f);
    }
}

public sealed class FirstParcelPage() : ParcelsPage("parcel", "ID_STARTER_PACK");

public sealed class EarlyParcelsPage() : ParcelsPage("parcels", "ID_STARTER_PACK", "ID_SPRING_PACK", "ID_SUMMER_PACK");

public sealed class LaterParcelsPage() : ParcelsPage("parcels-2", "ID_WATER_PACK", "ID_WINTER_PACK", "ID_EARTH_PACK");

public sealed class LastParcelsPage() : ParcelsPage("parcels-3", "ID_AIR_PACK", "ID_FALL_PACK", "ID_FIRE_PACK");

/// <summary>The window of the special offer, in a town that has a market.</summary>
/// <param name="slot">The number of the current offer, counted from 1.</param>
public abstract class StallPage(string pageName, int slot, float share = .2f) : TownPage(60)
{
    public override string name => pageName;

    protected override void Prepare(GamePlatform platform)
    {
        base.Prepare(platform);
        // Goes back one day, then two days for each earlier slot, then the share of the current
        // slot that has passed. Slot 1 with .2 lies 86,400 + 34,560 = 120,960 seconds back, and
        // slot 4 lies 639,360 back.
        long began = clock.GetUtcNow().ToUnixTimeSeconds() - 86_400 - (long)((slot - 1 + share) * 172_800);
        // Saved in milliseconds, hence the factor.
        platform.preferences.SetInMap("collection_user_info", "GST", $"{began * 1000}");
        platform.preferences.SetInMap("collection_shop", "MV", "1");
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(1.2f);
        services.Require<IOffersShopController>().Activate();
        stage.Run(1.5f);
    }
}

public sealed class PlanksPage() : StallPage("stall", 1);

public sealed class SqueakyChestsPage() : StallPage("stall-chests", 2);

public sealed class WardrobePage() : StallPage("stall-wardrobe", 4);

/// <summary>The stall's remaining time, as shown on the map.</summary>
public sealed class StallFromMapPage() : StallPage("stall-map", 1)
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Press(Key.Escape);
        stage.Run(.5f);
        // Set before the map opens, or the introduction of a first visit would play over it.
        services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        WarmodePage.Enter(stage, GameRegime.Warmode);
        stage.Run(4);
    }
}

/// <summary>The empty stall after a purchase, until the next offer comes.</summary>
public sealed class EmptyStallPage() : StallPage("stall-empty", 1)
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        // The money is added before the purchase that spends it.
        services.Require<ICurrencyRepository>().AddIncome(UniversalIncome.Of(CurrencyIds.Silver, 1000), notify: true, playSound: false);
        services.Require<IOffersProvider>().BuyOffer(0);
        stage.Run(1);
        // Closes the window that follows the purchase, so that the empty stall can be seen.
        stage.Click("ui/ID_OK");
        stage.Run(1);
    }
}
