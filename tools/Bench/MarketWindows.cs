using System.Diagnostics;
using Viruzurive.Core.Dialogs;
using Viruzurive.Core.Services;
using Viruzurive.Core.Windows;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.Bench;

/// <summary>From the click until the player sees what is for sale, the first time that he comes there.</summary>
internal sealed class MarketWindows : IMeasurement
{
    private static readonly (string Name, Action<IGameServicesProvider> Open)[] windows =
    [
        ("market_parcels_ms", static services => services.Require<IPacksShopController>().Activate([])),
        ("market_stall_ms", static services => services.Require<IOffersShopController>().Activate()),
        ("market_coins_ms", static services => services.Require<ICoinsController>().Activate("res2")),
        ("market_scales_ms", static services => services.Require<IResourcesShopController>().Activate()),
        ("market_album_ms", static services => services.Require<IVipShopController>().Activate()),
    ];

    public IReadOnlyList<string> names { get; } = [.. windows.Select(static window => window.Name)];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("town-18")!.Build(stage);
        stage.Run(1);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        IWidgetsStatusProvider widgets = services.Require<IWidgetsStatusProvider>();
        foreach (string pack in (string[])["STARTER", "SPRING", "SUMMER"]) services.Require<IShopStorage>().SetPackUnlocked($"ID_{pack}_PACK");
        foreach ((string name, Action<IGameServicesProvider> open) in windows)
        {
            long start = Stopwatch.GetTimestamp();
            open(services);
            do stage.Step();
            while (widgets.topWidget is CityBuilderView or WaitDialog);
            stage.Step();
            yield return new(name, Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");
            stage.Run(1);
            widgets.topWidget!.Close();
            stage.Run(1);
        }
    }
}
