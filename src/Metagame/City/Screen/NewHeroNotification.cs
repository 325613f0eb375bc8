using Viruzurive.Engine.Frames;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.City.Screen;

public interface INewHeroNotification
{
    /// <summary>Starts showing new heroes. Called when the city is in front; the activator can open the heroes' window.</summary>
    void Activate(ICityBuilderActionActivator activator);
    void Deactivate();
}

/// <summary>
/// Presents a hero whom a house has brought, as soon as the player is in the city to see him. Until then the profile remembers the hero,
/// also when the game is closed. Whoever moves in while another waits for his greeting isn't announced: the heroes' button counts him.
/// </summary>
public sealed class NewHeroNotification : ListeningObject, INewHeroNotification
{
    /// <summary>The seconds before a new hero appears, so that the player sees the house first.</summary>
    private const int MESSAGE_APPEARANCE_DELAY = 1;

    private readonly KeptView<NewHeroView> window;
    private readonly IGameServicesProvider services;
    private readonly ICityBuildingsStateStorage storage;
    private readonly IClock clock;
    private ICityBuilderActionActivator? actionActivator;
    private int? delayStartTime;
    private bool isShown;

    public NewHeroNotification(ICityBuildingStructure buildingStructure, IGameServicesProvider services)
    {
        window = new(new ViewLoader<NewHeroView>(new(NewHeroTemplate.Path), services, GameData.CityBuilder).LoadView);
        (this.services, storage, clock) = (services, services.Require<ICityBuildingsStateStorage>(), services.Require<IClock>());
        Listen(
            () => buildingStructure.OnBuildingUpgradeFinished += Remember,
            () => buildingStructure.OnBuildingUpgradeFinished -= Remember
        );
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    /// <summary>The actions that bring heroes: each names a hero and his house.</summary>
    private IEnumerable<UnlockHeroPostBuildAction> arrivals =>
        services.Require<IPostBuildActionsRepository>().GetActions<UnlockHeroPostBuildAction>();

    private IEnumerable<string> waiting =>
        arrivals.Select(static action => action.unlockHeroId).Where(id => storage.GetHouseOfNewHero(id).Length > 0);

    public void Activate(ICityBuilderActionActivator activator)
    {
        actionActivator = activator;
        if (delayStartTime is null)
            Show();
    }

    public void Deactivate() => actionActivator = null;

    private void Remember(ICityBuilding building)
    {
        string grade = building.GetGradeLocalizationId(building.currentGradeLevel);
        if (arrivals.FirstOrDefault(action => action.unlockBuildingGradeId == grade) is not { } bringing || waiting.Any())
            return;
        storage.SetHouseOfNewHero(bringing.unlockHeroId, building.name);
        if (services.Require<IHeroesRepository>().GetHeroBy(bringing.unlockHeroId) is { } hero)
            NewHeroView.Prepare(World.current.resources, hero);
        if (actionActivator is not null)
            delayStartTime = clock.gameTime;
    }

    private void GameTimeChanged(int newTime)
    {
        if (delayStartTime is not { } start || newTime - start < MESSAGE_APPEARANCE_DELAY)
            return;
        delayStartTime = null;
        Show();
    }

    private void Show()
    {
        if (isShown || actionActivator is not { } activator)
            return;
        IHeroesRepository heroes = services.Require<IHeroesRepository>();
        if (waiting.FirstOrDefault(id => heroes.GetHeroBy(id) is { currentLevel: > 0 }) is not { } id)
            return;
        string house = storage.GetHouseOfNewHero(id);
        isShown = true; // from now on, since the town may ask again while the window is loaded
        window.Use(shown =>
        {
            foreach (string greeted in waiting.ToArray())
                storage.SetHouseOfNewHero(greeted, "");
            UIManager.main.Surprise();
            shown.Present(heroes.GetHeroBy(id)!, () =>
            {
                isShown = false;
                delayStartTime = clock.gameTime; // whoever comes next waits until the house is open, and then until it is closed
                activator.ActivateAction(CityBuilderAction.Heroes, house);
            });
        });
    }
}
