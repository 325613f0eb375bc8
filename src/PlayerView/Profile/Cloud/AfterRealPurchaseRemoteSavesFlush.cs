using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>Saves the profile to the player's account right after a purchase with real money.</summary>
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
