/*
 * Forces a flush of the remote saves whenever the seller reports a bought product. It listens from
 * its construction until Release.
 */
using Viruzurive.Game.Metagame.Store;

namespace Viruzurive.Game.Metagame.Profile.Cloud;

/// <summary>What was bought with money is saved elsewhere at once.</summary>
public sealed class AfterRealPurchaseRemoteSavesFlush : ObjectUnderProfiler, IReleasable
{
    private readonly IRemoteSavesFlushActivator flushActivator;
    private readonly ISeller seller;

    public AfterRealPurchaseRemoteSavesFlush(IRemoteSavesFlushActivator flushActivator, ISeller seller)
    {
        (this.flushActivator, this.seller) = (flushActivator, seller);
        seller.OnProductBought += Flush;
    }

    /// <summary>
    /// Until this is called the seller's event keeps the object referenced, and purchases go on
    /// forcing flushes.
    /// </summary>
    public void Release() => seller.OnProductBought -= Flush;

    /// <summary>
    /// The index is ignored: whichever product was bought, the flush is the same.
    /// </summary>
    private void Flush(int productIndex) => flushActivator.ForceRemoteSavesFlush();
}
