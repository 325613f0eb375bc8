using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.City;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Premium;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A window of the market, in a town that has one.</summary>
public abstract class MarketPage(string pageName) : PursePage(pageName)
{
    protected sealed override void Play(Stage stage)
    {
        services.Require<ICityBuildingsStateStorage>().SetGradeFor("Market", 1);
        Visit(stage);
    }

    protected abstract void Visit(Stage stage);
}

public sealed class CoinsPage() : MarketPage("market-coins")
{
    protected override void Visit(Stage stage)
    {
        services.Require<ICoinsController>().Activate(CurrencyIds.Gold);
        stage.Run(1);
    }
}

/// <summary>The window that sells gold, while purchases bring twice as much. This lasts for a day after some purchases.</summary>
public sealed class DoubledCoinsPage() : MarketPage("market-doubled")
{
    protected override void Visit(Stage stage)
    {
        IShopStorage shop = services.Require<IShopStorage>();
        (shop.activeCoinsPacksDiscount, shop.coinsPacksDiscountStartTime) = ("DOUBLE_GOLD", services.Require<IClock>().gameTime);
        services.Require<ICoinsController>().Activate(CurrencyIds.Gold);
        stage.Run(1);
    }
}

public sealed class ExchangePage() : MarketPage("market-scales")
{
    protected override void Visit(Stage stage)
    {
        services.Require<IWarmodeStorage>().currentChapter = 1;
        UniversalIncome income = new();
        foreach (
            (string currency, int amount) in ((string, int)[])
                [("silver", 3420), ("wood", 211), ("ore", 64), ("sulfur", 12), ("orichalcum", 3)]
        )
            income.AddCurrency(currency, amount);
        services.Require<ICurrencyRepository>().AddIncome(income, notify: true, playSound: false);
        services.Require<IResourcesShopController>().Activate();
        stage.Run(.6f);
        stage.world.scenes.Find<Slider>()!.value = 60;
        stage.Run(1);
    }
}

public sealed class AlbumPage() : MarketPage("market-album")
{
    protected override void Visit(Stage stage)
    {
        IShopStorage shop = services.Require<IShopStorage>();
        (shop.vipShopUnlocked, shop.vipPointsTotal, shop.maxUsedVipSection) = (true, 131, 0);
        services.Require<IVipShopController>().Activate();
        stage.Run(1);
    }
}

/// <summary>What a player reads who is short of gold.</summary>
public sealed class LackPage() : MarketPage("market-lack")
{
    protected override void Visit(Stage stage)
    {
        services.Require<IChestsShopController>().Activate();
        stage.Run(1);
        ICurrencyRepository purse = services.Require<ICurrencyRepository>();
        purse.PayBill(UniversalBill.Of("gold", purse.GetCurrencyAmount(CurrencyIds.Gold)));
        services.Require<ChestsShopModel>().OpenChest("IRON_CHEST");
        stage.Run(1);
    }
}

/// <summary>The gold, after a click on the soup pot.</summary>
public abstract class ClickedGoldPage(string pageName) : MarketPage(pageName)
{
    protected override void Visit(Stage stage)
    {
        services.Require<ICoinsController>().Activate(CurrencyIds.Gold);
        stage.Run(.6f);
        stage.Click(stage.world.scenes.FindObject("GOLD_POT")!.FindAll<Button>().Single().rectangle.worldMiddle);
        stage.Run(.6f);
    }
}

/// <summary>The question before a present is taken.</summary>
public sealed class PresentPage() : ClickedGoldPage("market-present");

/// <summary>The gold while the store is closed after a present. One heap is on sale.</summary>
public sealed class TomorrowPage() : ClickedGoldPage("market-tomorrow")
{
    protected override void Visit(Stage stage)
    {
        services.Require<ICoinsController>().AddSale("GOLD_SOCK", 1, services.Require<IClock>().gameTime + 100_000);
        base.Visit(stage);
        stage.Click("ui/ID_YES");
        stage.Run(2);
        stage.Click("ui/ID_OK");
        stage.Run(2.5f);
    }
}

/// <summary>The test store, in which developers buy: one pack of gold is on its way.</summary>
public sealed class TestStorePage() : ClickedGoldPage("market-test-store")
{
    protected override bool isDevelopment => true;
}

public sealed class PremiumPage() : MarketPage("market-premium")
{
    protected override void Visit(Stage stage)
    {
        services.Require<IShopStorage>().subscriptionTrialPeriodAvailable = true;
        stage.world.routines.Start(null, new PremiumSubscriptionViewLoadingOperation(services, 0).Perform());
        services.Require<IPremiumSubscriptionController>().Activate();
        stage.Run(1);
    }
}

/// <summary>The town with the marks of a sale: the market and the purse show that gold and packs cost less for a while.</summary>
public sealed class SalesPage() : TownPage(95)
{
    public override string name => "market-sales";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        foreach (SaleProductType type in (SaleProductType[])[SaleProductType.Coins, SaleProductType.Packs])
            services.Require<ISalesLabelsRepository>().ShowSalesLabelsFor(type);
        services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Shop, "Market");
        stage.Run(1);
    }
}
