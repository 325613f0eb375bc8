using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>What was bought with money is saved elsewhere at once.</summary>
public sealed class AfterRealPurchaseRemoteSavesFlush : ListeningObject
{
    private readonly IRemoteSavesFlushActivator flushActivator;

    public AfterRealPurchaseRemoteSavesFlush(IRemoteSavesFlushActivator flushActivator, ISeller seller)
    {
        this.flushActivator = flushActivator;
        Listen(() => seller.OnProductBought += Flush, () => seller.OnProductBought -= Flush);
    }

    private void Flush(int productIndex) => flushActivator.ForceRemoteSavesFlush();
}
