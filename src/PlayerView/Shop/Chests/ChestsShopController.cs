/*
 * Connects the shop's chest model with its window and passes the model's event count on to other
 * features. Activate has the window loaded through the view loader; Connect ties clicks to model
 * methods and model events to view updates, while Show fills in the count and opens the window.
 * The controller keeps no chest state itself and takes its numbers from the model.
 */
using Viruzurive.Player.Chests;

namespace Viruzurive.PlayerView.Shop.Chests;

/// <summary>The market's chests, for features that open their window or count the chests that wait in it.</summary>
public interface IChestsShopController
{
    event Action OnEventsAmountChanged;

    int eventsTotal { get; }
    void Activate();
}

public sealed class ChestsShopController : ObjectUnderProfiler, IChestsShopController
{
    private readonly IChestsShopModel model;
    private readonly KeptView<IChestsShopView> window;

    public event Action? OnEventsAmountChanged;

    public ChestsShopController(IChestsShopModel model, IChestsShopViewLoader viewLoader)
    {
        (this.model, window) = (model, new(viewLoader.LoadView));
        model.OnEventsAmountChanged += () =>
        {
            OnEventsAmountChanged?.Invoke();
            // While no view is loaded the count goes nowhere, so Show sets it again before opening
            // the window.
            window.view?.SetUserChestsAmount(model.pendingChestsTotal);
        };
    }

    public int eventsTotal => model.eventsTotal;

    public void Activate() => window.Use(Show, Connect);

    private void Connect(IChestsShopView loaded)
    {
        loaded.OnLootboxesListOpen += model.ShowLootboxesList;
        loaded.OnPremiumChestOpened += model.OpenChest;
        loaded.OnPremiumChestInfoShow += model.ShowChestInfo;
        model.OnChestUnlockTimeChanged += loaded.UpdateChestUnlockTime;
        model.OnChestUnlocked += chestId => loaded.ShowChest(chestId, true);
        model.OnMembersChestGranted += loaded.UpdatePremiumChest;
        model.OnChestDiscountActivated += loaded.UpdatePremiumChest;
        model.OnChestDiscountDeactivated += loaded.UpdatePremiumChest;
        model.OnChestDiscountTimeChanged += loaded.UpdateDiscountTime;
        // The view builds a chest's panel only in UpdatePremiumChest and ignores time or
        // visibility updates for an unknown id, so each chest is sent here at the start, even one
        // still locked.
        for (int i = 0; i < model.premiumChestsTotal; i++)
            loaded.UpdatePremiumChest(model.GetPremiumChestInfo(i));
    }

    private void Show(IChestsShopView shown)
    {
        shown.SetUserChestsAmount(model.pendingChestsTotal);
        shown.Open();
    }
}

public interface IChestsShopViewLoader
{
    void LoadView(Action<IChestsShopView?> loadedCallback);
}

public sealed class ChestsShopViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IChestsShopView>(location, servicesProvider, GameData.CityBuilder),
        IChestsShopViewLoader;
