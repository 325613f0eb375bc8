using Viruzurive.Core.Lessons;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>What every window with prices in money says under its title, where the store wants it said.</summary>
public sealed class StoreNotice : ComponentUnderProfiler
{
    public required LocalizedText text { get; init; }

    /// <summary>Belongs into the loader of the window's view. With the first such window somebody explains it once.</summary>
    public void Connect(Widget window, IGameServicesProvider services)
    {
        string noticeId = services.Get<IMarketPriceProvider>()?.noticeId ?? "";
        sceneObject.active = noticeId.Length > 0;
        text.key = noticeId;
        if (noticeId.Length > 0) window.OnFullyOpened += _ => services.Get<FirstTimes>()?.Tell("test store");
    }
}
