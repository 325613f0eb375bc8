/*
 * Opens the windows of the market one after another on a single stage and times them from the call
 * that opens them. Take goes through the table of windows, waits until one lies on top, yields its
 * time and closes it again. When the coins' window comes, Scroll first fills its row with copies
 * of the real packs and then measures the frames while the row moves.
 */
using System.Diagnostics;
using Viruzurive.Core.Dialogs;
using Viruzurive.Core.Services;
using Viruzurive.Core.Windows;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Products;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.Bench;

/// <summary>
/// Measures the time from the click until the player sees what is for sale, on his first visit, and the frames of a long row while it is
/// scrolled.
/// </summary>
internal sealed class MarketWindows : IMeasurement
{
    /// <summary>
    /// The order here is the order of opening. The names of the figures are taken from this table
    /// too, so a new window needs only a new entry.
    /// </summary>
    private static readonly (string Name, Action<IGameServicesProvider> Open)[] windows =
    [
        ("market_row_ms", static services =>
            services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Shop, "Market")
        ),
        ("market_parcels_ms", static services => services.Require<IPacksShopController>().Activate([])),
        ("market_stall_ms", static services => services.Require<IOffersShopController>().Activate()),
        ("market_coins_ms", static services => services.Require<ICoinsController>().Activate(CurrencyIds.Gold)),
        ("market_scales_ms", static services => services.Require<IResourcesShopController>().Activate()),
        ("market_album_ms", static services => services.Require<IVipShopController>().Activate()),
    ];

    private const int Products = 40,
        Frames = 400;

    public IReadOnlyList<string> names { get; } =
    [.. windows.Select(static window => window.Name), "market_scroll_ms_p50", "market_scroll_ms_p99"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("town-18")!.Build(stage);
        stage.Run(1);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        IWidgetsStatusProvider widgets = services.Require<IWidgetsStatusProvider>();
        // The packs are unlocked before a window is opened, under ids such as ID_STARTER_PACK, so
        // that they are there on the first visit.
        foreach (string pack in (string[])["STARTER", "SPRING", "SUMMER"])
            services.Require<IShopStorage>().SetPackUnlocked($"ID_{pack}_PACK");
        foreach ((string name, Action<IGameServicesProvider> open) in windows)
        {
            long start = Stopwatch.GetTimestamp();
            open(services);
            do stage.Step();
            while (widgets.topWidget is CityBuilderView or WaitDialog);
            // The window may have come to the top only during the last step, so one more frame
            // with it there is counted.
            stage.Step();
            yield return new(name, Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");
            stage.Run(1);
            // Only the coins' window has the row that is scrolled. Its opening time is already
            // taken, so the added packs don't count in it.
            if (widgets.topWidget is CoinsView coins)
            {
                FrameMeasurement scrolled = Scroll(stage, services.Require<ICoinsModel>(), coins);
                yield return new("market_scroll_ms_p50", scrolled.Median, "ms");
                yield return new("market_scroll_ms_p99", scrolled.Slow, "ms");
            }
            // The next wait relies on the city being on top again: with this window still there it
            // would end after one step.
            widgets.topWidget!.Close();
            stage.Run(1);
        }
    }

    private static FrameMeasurement Scroll(Stage stage, ICoinsModel model, CoinsView coins)
    {
        // The copies repeat the real packs in turn: with 6 of them, number 6 copies pack 0 and
        // number 39 copies pack 3, which makes 40 in all. At least one real pack is needed, as the
        // remainder can't be taken by zero.
        for (int i = model.packsTotal; i < Products; i++)
            coins.AddPack(new Copy(model.GetPackInfoAt(i % model.packsTotal), i));
        stage.Run(.5f);
        CustomScrollRect strip = coins.sceneObject.FindAll<CustomScrollRect>().Single();
        int frame = 0;
        return FrameMeasurement.Take(stage.machine.screen, Frames, () =>
        {
            // The cosine keeps the position between 0 and 1. It starts near 1, reaches 0 after
            // about 126 frames and is back after about 251, so 400 frames cross the row three
            // times.
            strip.horizontalNormalizedPosition = .5f + .5f * MathF.Cos(++frame / 40f);
            stage.Step();
        });
    }

    /// <summary>A copy of a pack, which makes the row longer.</summary>
    private sealed class Copy(ICoinsPackInfo pack, int number) : ICoinsPackInfo
    {
        /// <summary>
        /// The number keeps the ids of the copies apart, since several are made from the same pack.
        /// </summary>
        public string packId => $"{pack.packId} {number}";
        public string nameId => pack.nameId;
        public string currencyId => pack.currencyId;
        public int coinsAmount => pack.coinsAmount;
        public int additionalCoins => pack.additionalCoins;
        public Sprite? coinsIcon => pack.coinsIcon;
        public Sprite? packIcon => pack.packIcon;
        public ProductLabel label => pack.label;
        public IProductPriceInfo price => pack.price;
        public ICoinsPackSaleInfo? sale => pack.sale;
        public bool isOnItsWay => false;
    }
}
