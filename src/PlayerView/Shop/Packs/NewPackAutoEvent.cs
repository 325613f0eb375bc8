using Viruzurive.Core.Device;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>
/// Shows each pack that is new to the player in a window of its own, one after the other. It then counts as seen, so that no pack is shown
/// twice. While the store is closed, new packs wait for a day on which the player can take one.
/// </summary>
public sealed class NewPackAutoEvent(IGameServicesProvider services) : MetagameAutoEvent(services.Require<IWidgetsStatusProvider>())
{
    private readonly IPacksProvider packsProvider = services.Require<IPacksProvider>();
    private readonly IPacksShopController shopController = services.Require<IPacksShopController>();
    private readonly IMarketPriceProvider store = services.Require<IMarketPriceProvider>();
    private readonly ICoroutineStarter routines = services.Require<ICoroutineStarter>();
    private readonly Queue<string> newPacks = [];

    public static void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) =>
        runner.AddAutoEvent(new NewPackAutoEvent(services));

    protected override void RunEvent()
    {
        foreach (IPack pack in packsProvider.newPacks)
            newPacks.Enqueue(pack.id);
        Listen(() => shopController.OnDeactivated += WindowClosed, () => shopController.OnDeactivated -= WindowClosed);
        ShowNext();
    }

    protected override void ReleaseEvent() => newPacks.Clear();

    private void WindowClosed() => routines.StartCoroutine(ShowNextOnMainScreen(), null);

    /// <summary>What a purchase still has to tell comes before the next pack.</summary>
    private IEnumerator ShowNextOnMainScreen()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => quietMoment.isNow);
        ShowNext();
    }

    private void ShowNext()
    {
        while (store.secondsToWait == 0 && newPacks.TryDequeue(out string? next))
        {
            // It may have gone while another was shown.
            if (!shopController.IsPackAvailable(next))
                continue;
            shopController.Activate([next]);
            return;
        }
        OnEventShown();
    }
}
