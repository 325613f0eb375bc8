using Viruzurive.Core.Lessons;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>What every window with prices in money says under its title, where the store wants it said.</summary>
public sealed class StoreNotice : ComponentUnderProfiler
{
    private string noticeId = "";

    public required LocalizedText text { get; init; }

    /// <summary>Belongs into the loader of the window's view. With the first such window somebody explains it once.</summary>
    public void Connect(Widget window, IGameServicesProvider services)
    {
        noticeId = services.Get<IMarketPriceProvider>()?.noticeId ?? "";
        text.key = noticeId;
        Show(true);
        window.OnFullyOpened += _ =>
        {
            if (sceneObject.active)
                services.Get<FirstTimes>()?.Tell("test store");
        };
    }

    /// <param name="hasPrices">For windows that don't always sell something for money.</param>
    public void Show(bool hasPrices) => sceneObject.active = hasPrices && noticeId.Length > 0;
}
