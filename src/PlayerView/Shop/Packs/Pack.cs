/*
 * Holds a pack's settings and products, copied once in the constructor, together with the trigger
 * that may unlock it. When the trigger is raised, the pack lets go of it and then reports itself
 * through OnUnlocked.
 */
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Packs;

public sealed class Pack : ObjectUnderProfiler, IPack
{
    private IPackUnlockTrigger? trigger;

    public event Action<IPack>? OnUnlocked;

    /// <param name="trigger">The trigger that unlocks the pack; none for a pack that is available from the start.</param>
    /// <param name="products">The pack's three products.</param>
    public Pack(IPackSettings settings, IPackUnlockTrigger? trigger, IReadOnlyList<IPackProduct> products)
    {
        id = settings.id;
        type = settings.type;
        nameId = settings.nameId;
        productMarketIndex = settings.storeProductIndex;
        profit = settings.profit;
        purchasingLimit = settings.purchasingLimit;
        (firstProduct, secondProduct, thirdProduct) = (products[0], products[1], products[2]);
        this.trigger = trigger;
        if (trigger is not null)
            trigger.OnRaised += Unlock;
    }

    public string id { get; }
    public PackType type { get; }
    public string nameId { get; }
    public int productMarketIndex { get; }
    public PackProfit profit { get; }
    public IPackProduct firstProduct { get; }
    public IPackProduct secondProduct { get; }
    public IPackProduct thirdProduct { get; }
    public int purchasingLimit { get; }
    /// <summary>
    /// With no trigger the answer is true, which covers both a pack available from the start and
    /// one whose trigger has been released.
    /// </summary>
    public bool triggerEventRaised => trigger?.raised ?? true;

    public void Release()
    {
        trigger?.Release();
        trigger = null;
    }

    private void Unlock()
    {
        // Released before the event, so listeners already find triggerEventRaised true.
        Release();
        OnUnlocked?.Invoke(this);
    }
}
