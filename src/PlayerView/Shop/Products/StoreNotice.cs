using Viruzurive.Core.Lessons;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>What every window with prices in money says under its title, where the store wants it said.</summary>
public sealed class StoreNotice : ComponentUnderProfiler
{
    private string noticeId = "";
    private bool isNeeded = true;

    public required LocalizedText text { get; init; }

    /// <summary>Off while nothing in the window costs money.</summary>
    public void Show(bool isNeeded)
    {
        this.isNeeded = isNeeded;
        sceneObject.active = isNeeded && noticeId.Length > 0;
    }

    /// <summary>Belongs into the loader of the window's view. With the first such window somebody explains it once.</summary>
    public void Connect(Widget window, IGameServicesProvider services)
    {
        noticeId = services.Get<IMarketPriceProvider>()?.noticeId ?? "";
        Show(isNeeded);
        text.key = noticeId;
        window.OnFullyOpened += _ =>
        {
            if (sceneObject.active) services.Get<FirstTimes>()?.Tell("test store");
        };
    }
}
