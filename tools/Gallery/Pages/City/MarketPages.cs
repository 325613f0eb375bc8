/*
 * Shows the shop in three states. MarketPage walks through the town and activates the building's
 * action, while the other two write the wanted state into the storages and open the chests' window
 * through its controller. That state has to be stored before Activate, so that the window opens
 * with it.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Windows;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Chests;

namespace Viruzurive.Gallery.Pages.City;

/// <summary>The market as a new player finds it.</summary>
public sealed class MarketPage() : TownPage(18)
{
    public override string name => "market";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage
            .world.scenes.Find<GameRunner>()!
            .servicesProvider.Require<ICityBuilderActionActivator>()
            .ActivateAction(CityBuilderAction.Shop, "Market");
        stage.Run(1);
    }
}

/// <summary>The chests' window with all kinds of chests. The free chest has just been taken.</summary>
public sealed class WholeMarketPage() : PursePage("market-whole")
{
    protected override void Play(Stage stage)
    {
        Give(0, 200, "IRON_CHEST", "WOOD_CHEST");
        services.Require<IHeroesStorage>().SetHeroLevel("WREN", 200);
        // Dated a little before the present game time, so the free chest counts as taken already.
        services.Require<IShopStorage>().freeChestTakenTime = services.Require<IClock>().gameTime - 1000;
        services.Require<IChestsShopController>().Activate();
        stage.Run(1);
    }
}

/// <summary>The market while a chest that was just bought costs less.</summary>
public sealed class ReducedMarketPage() : PursePage("market-reduced")
{
    protected override void Play(Stage stage)
    {
        services.Require<IHeroesStorage>().SetHeroLevel("WREN", 200);
        // The storage gets the moment when the discount began, 7000 before now, and the model gets
        // the reduced price. Both calls must name the same chest.
        services.Require<IChestsDiscountStorage>().SetActiveChestsDiscount("GOLD_CHEST", services.Require<IClock>().gameTime - 7000);
        services.Require<ChestsShopModel>().ActivateDiscount("GOLD_CHEST", UniversalBill.Parse("gold:68", "It"));
        services.Require<IChestsShopController>().Activate();
        stage.Run(1.5f);
    }
}
