using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Stages;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;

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
        services.Require<ICoinsController>().Activate("res2");
        stage.Run(1);
    }
}

/// <summary>One pack is on its way; for today there is no more.</summary>
public sealed class CoinsOnTheirWayPage() : MarketPage("market-coins-bought")
{
    protected override void Visit(Stage stage)
    {
        services.Require<ICoinsController>().Activate("res2");
        stage.Run(.6f);
        stage.Click(stage.world.scenes.FindObject("GOLD_PURSE")!.FindAll<Button>().Single().rectangle.worldMiddle);
        stage.Run(.2f);
    }
}
