/*
 * Opens the resources window and refreshes it while it is open. Activate gets the view from the
 * kept window, Show fills and opens it and starts listening to the game clock, and Follow fills it
 * again as time moves on. Closing the view stops the listening. ResourcesViewLoadingOperation
 * builds the model and the controller from the game's services and registers both for the
 * metagame.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Storehouse;

/// <summary>Opens the window with the player's materials.</summary>
public interface IResourcesController
{
    void Activate();
}

public sealed class ResourcesController(IResourcesModel model, IResourcesViewLoader viewLoader, IClock clock)
    : ListeningObject,
        IResourcesController
{
    private readonly KeptView<IResourcesView> window = new(viewLoader.LoadView);
    private SecondHand secondHand;

    /// <summary>
    /// The view is not forgotten when it closes, unlike a window that is made anew; closing just
    /// ends the clock subscription.
    /// </summary>
    public void Activate() => window.Use(Show, loaded => loaded.OnClosed += _ => StopListening());

    private void Show(IResourcesView shown)
    {
        Fill(shown);
        shown.Open();
        // Ends a subscription left from an earlier Activate, so that activating an open window
        // does not make Follow run twice for each change of time.
        StopListening();
        Listen(() => clock.OnGameTimeChanged += Follow, () => clock.OnGameTimeChanged -= Follow);
    }

    /// <summary>What the provinces yield piles up before the player's eyes.</summary>
    private void Follow(int gameTime)
    {
        // The clock may report more often than the display needs, so secondHand decides whether to
        // refill. The view is checked too, as the holder may have none at that moment.
        if (secondHand.MovesTo(gameTime) && window.view is { } shown)
            Fill(shown);
    }

    /// <summary>
    /// Both parts of the model are the same objects each time, but their amounts are read from the
    /// game on access, so filling again is enough to bring the window up to date.
    /// </summary>
    private void Fill(IResourcesView shown)
    {
        shown.FillWith(model.globalStorageState);
        shown.FillWith(model.provincesStorageState);
    }
}

public sealed class EconomicsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator resourcesViewLocation => new("Metagame/UI/Widgets/ResourcesWidget");
}

public sealed class ResourcesViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IResourcesView>(location, servicesProvider, GameData.Metagame),
        IResourcesViewLoader;

public sealed class ResourcesViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly EconomicsComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        // The model gathers the provinces and their currencies while it is constructed, so the
        // provinces provider must already have its provinces when this step runs.
        ResourcesModel model = new(
            servicesProvider.Require<IProvincesProvider>(),
            servicesProvider.Require<ICurrencyRepository>(),
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<IResourcesStorageCapacityProvider>(),
            new RoomAdvice(
                servicesProvider.Get<ICityBuildingStructure>(),
                servicesProvider.Require<ICurrencyRepository>(),
                servicesProvider.Require<IInterpreter>()
            )
        );
        servicesProvider.Register(model, GameData.Metagame);
        servicesProvider.Register(
            new ResourcesController(
                model,
                new ResourcesViewLoader(componentsLocator.resourcesViewLocation, servicesProvider),
                servicesProvider.Require<IClock>()
            ),
            GameData.Metagame
        );
        // Reported after both registrations, so the progress does not run ahead of the work.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
