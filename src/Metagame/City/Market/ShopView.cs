/*
 * Shows the market's window and its stalls, without deciding anything itself. FillWith spreads one
 * snapshot of the shop over the stalls, each of which switches its own badge, present board and
 * shutter. In the other direction a click calls one of the Open methods, which raises the event of
 * the same name for whoever is connected.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Metagame.City.Market;

public interface IShopView
{
    event Action OnOpenChests;
    event Action OnOpenInventories;
    event Action OnOpenPremium;
    event Action OnOpenVIP;
    event Action OnOpenSpecialOffers;
    event Action OnOpenCoinsPacks;
    event Action OnOpenProductsPacks;
    event Action OnOpenResourcesPacks;

    void Open();
    void CloseInstantly();
    void OpenInstantly();
    void FillWith(IShopInfo info);
}

/// <summary>The window of the market: eight stalls in a row.</summary>
public sealed class ShopView : Widget, IShopView
{
    public event Action? OnOpenChests;
    public event Action? OnOpenInventories;
    public event Action? OnOpenPremium;
    public event Action? OnOpenVIP;
    public event Action? OnOpenSpecialOffers;
    public event Action? OnOpenCoinsPacks;
    public event Action? OnOpenProductsPacks;
    public event Action? OnOpenResourcesPacks;

    public required ShopStall inventoriesMarker { get; init; }
    public required ShopStall chestsMarker { get; init; }
    public required ShopStall offersMarker { get; init; }
    public required ShopStall packsMarker { get; init; }
    public required ShopStall coinsMarker { get; init; }
    public required ShopStall vipShopMarker { get; init; }
    public required ShopStall resourcesShopMarker { get; init; }
    public required CustomScrollRect scrollRect { get; init; }

    /// <summary>The title and the closing button. They are hidden while a stall's window shows its own.</summary>
    public required SceneObject header { get; init; }

    /// <summary>
    /// Each opening starts at the first stall, wherever the player had scrolled to. The strip is
    /// moved before the window shows, so that the jump isn't seen.
    /// </summary>
    public override void Open()
    {
        scrollRect.horizontalNormalizedPosition = 0;
        base.Open();
    }

    /// <summary>
    /// Sets both the shown and the hidden state of each mark, so it can be called again at any
    /// time, also while the window is open. The two watched flags are turned round here: not
    /// watched means new.
    /// </summary>
    public void FillWith(IShopInfo info)
    {
        inventoriesMarker.ShowNew(info.inventoriesEventsTotal > 0, info.inventoriesEventsTotal.ToString(CultureInfo.InvariantCulture));
        chestsMarker.ShowWaiting(info.chestsEventsTotal);
        offersMarker.ShowNew(info.hasUnwatchedOffers);
        packsMarker.ShowNew(info.hasUnwatchedPacks);
        vipShopMarker.ShowNew(!info.vipShopWatched);
        resourcesShopMarker.ShowNew(!info.resourcesShopWatched);
        packsMarker.ShowPresent(info.packsHavePresent);
        offersMarker.ShowPresent(info.offerHasPresent);
        coinsMarker.ShowPresent(info.coinsHavePresent);
        resourcesShopMarker.Shut(info.resourcesShopShut);
    }

    /// <summary>
    /// These methods are what the stalls' buttons call. Without a listener a click does nothing.
    /// </summary>
    public void OpenChests() => OnOpenChests?.Invoke();

    public void OpenInventories() => OnOpenInventories?.Invoke();

    public void OpenPremium() => OnOpenPremium?.Invoke();

    public void OpenVIP() => OnOpenVIP?.Invoke();

    public void OpenSpecialOffers() => OnOpenSpecialOffers?.Invoke();

    public void OpenCoinsPacks() => OnOpenCoinsPacks?.Invoke();

    public void OpenProductsPacks() => OnOpenProductsPacks?.Invoke();

    public void OpenResourcesPacks() => OnOpenResourcesPacks?.Invoke();

    /// <summary>
    /// The row of stalls stays; only the title and closing button give way, and they come back once
    /// the window is uncovered.
    /// </summary>
    protected override void ShowCovered(bool isCovered) => header.active = !isCovered;
}

/// <summary>One stall. While it isn't open yet, its shutter hangs half down.</summary>
public sealed class ShopStall : ComponentUnderProfiler
{
    /// <summary>
    /// Lies inside markerPlace, so hiding the place hides the text too.
    /// </summary>
    public required Label marker { get; init; }
    public required SceneObject markerPlace { get; init; }
    public required SceneObject shutter { get; init; }

    /// <summary>The board that says that a present can be taken here.</summary>
    public required SceneObject present { get; init; }

    /// <summary>
    /// For amounts that can be taken: 3 shows the badge with "3", 0 hides it. The badge keeps the
    /// picture it already has, while ShowNew gives it the quiet one.
    /// </summary>
    public void ShowWaiting(int amount)
    {
        markerPlace.active = amount > 0;
        marker.text = amount.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Marks a stall at which something has come since the player was last here.</summary>
    /// <param name="text">How much has come, or only that something has.</param>
    public void ShowNew(bool isNew, string text = "!")
    {
        markerPlace.active = isNew;
        // The place must carry an Image of its own, as its picture is changed here.
        markerPlace.Get<Image>().sprite = world.Picture(KitMarks.BadgePicture(quiet: true));
        marker.text = text;
    }

    public void ShowPresent(bool canBeTaken) => present.active = canBeTaken;

    /// <summary>
    /// Only the shutter's picture is switched. The stall's button isn't touched here.
    /// </summary>
    public void Shut(bool isShut) => shutter.active = isShut;
}
