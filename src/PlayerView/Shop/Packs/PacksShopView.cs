/*
 * Shows a row of pack panels and reports clicks and closing to its owner through events. FillWith
 * builds the row, and the later calls find a panel by the pack's id and change just that one. The
 * view decides nothing about sales or purchases: Buy only passes on the id that the panel's button
 * gives it.
 */
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Packs;

public interface IPacksShopView
{
    event Action<string> OnBuyPack;
    event Action OnViewClosed;

    void Open();
    void Close();
    void FillWith(IReadOnlyList<IPackInfo> packs);

    /// <summary>Shows the pack's new state. This method and those below do nothing for a pack that isn't shown.</summary>
    void Update(IPackInfo pack);
    void SetSaleEndTime(string packId, int timeTillSaleEnd);
    void RemovePack(string packId);
}

public sealed class PacksShopView : Widget, IPacksShopView
{
    public event Action<string>? OnBuyPack;
    public event Action? OnViewClosed;

    public required ProductRow<PackPanel> packs { get; init; }
    public required StoreNotice storeNotice { get; init; }

    /// <summary>Says what the seals mean.</summary>
    public required SceneObject sealsNote { get; init; }

    public void FillWith(IReadOnlyList<IPackInfo> shown)
    {
        packs.Fill(shown, static (panel, pack) => panel.FillWith(pack));
        // The note explains the seals, and a panel hides its seal when there is an old price. So
        // the note is needed only if some pack lacks one.
        sealsNote.active = shown.Any(static pack => pack.oldPrice is null);
    }

    public void Update(IPackInfo pack)
    {
        if (packs.Find(pack.packId) is not { } panel)
            return;
        panel.FillWith(pack);
        // This can only switch the note on: one panel can't tell whether others still show a seal.
        sealsNote.active |= pack.oldPrice is null;
    }

    public void SetSaleEndTime(string packId, int timeTillSaleEnd) => packs.Find(packId)?.reduced.SetTime(timeTillSaleEnd);

    public void RemovePack(string packId)
    {
        // The panel is hidden, not taken out of the row.
        if (packs.Find(packId) is { } panel)
            panel.sceneObject.active = false;
    }

    public void Buy(string packId) => OnBuyPack?.Invoke(packId);

    protected override void OnBecameInactive()
    {
        // Raised after the base has finished, so listeners hear of it once the widget's own
        // handling is done.
        base.OnBecameInactive();
        OnViewClosed?.Invoke();
    }
}
