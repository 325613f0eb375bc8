using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>The store's notice under the title of windows with prices in real money, if the store has one.</summary>
public sealed class StoreNotice : ComponentUnderProfiler
{
    private string noticeId = "";

    public required LocalizedText text { get; init; }

    /// <summary>Fills the notice. Call this where the window's view is loaded.</summary>
    public void Connect(IGameServicesProvider services)
    {
        noticeId = services.Get<IMarketPriceProvider>()?.noticeId ?? "";
        text.key = noticeId;
        Show(true);
    }

    /// <param name="hasPrices">Whether the window shows prices in real money at the moment. Some windows only do so now and then.</param>
    public void Show(bool hasPrices) => sceneObject.active = hasPrices && noticeId.Length > 0;
}
