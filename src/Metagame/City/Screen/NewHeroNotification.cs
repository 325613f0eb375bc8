using Viruzurive.Player.City;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.City.Screen;

public interface INewHeroNotification
{
    /// <summary>Starts telling of new heroes. Called when the city is in front; the activator can open the heroes' window.</summary>
    void Activate(ICityBuilderActionActivator activator);
    void Deactivate();
}

/// <summary>
/// Tells that a house has brought a new hero, as soon as the player is in the city, and then leads into that house. Whoever moves in while
/// another is still to be told of isn't announced: the heroes' button counts him.
/// </summary>
public sealed class NewHeroNotification : ListeningObject, INewHeroNotification
{
    /// <summary>The seconds before the message, so that the player sees the house first.</summary>
    private const int MESSAGE_APPEARANCE_DELAY = 1;

    private readonly IMessageDialog messageDialog;
    private readonly IClock clock;
    private readonly NewsQueue news;
    private ICityBuilderActionActivator? actionActivator;
    private string? lastUpgradedHeroBuilding;
    private string? untoldBuilding; // its message has been asked for, but not yet read
    private int? delayStartTime;

    public NewHeroNotification(ICityBuildingStructure buildingStructure, IMessageDialog messageDialog, IClock clock, NewsQueue news)
    {
        (this.messageDialog, this.clock, this.news) = (messageDialog, clock, news);
        Listen(
            () => buildingStructure.OnBuildingUpgradeFinished += Remember,
            () => buildingStructure.OnBuildingUpgradeFinished -= Remember
        );
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    public void Activate(ICityBuilderActionActivator activator)
    {
        actionActivator = activator;
        news.Add(Tell);
    }

    public void Deactivate() => (actionActivator, delayStartTime) = (null, null);

    private void Remember(ICityBuilding building)
    {
        if (lastUpgradedHeroBuilding is not null || building.action != CityBuilderAction.Heroes)
            return;
        lastUpgradedHeroBuilding = building.name;
        if (actionActivator is not null)
            delayStartTime = clock.gameTime;
    }

    private void GameTimeChanged(int newTime)
    {
        if (delayStartTime is not { } start || newTime - start < MESSAGE_APPEARANCE_DELAY)
            return;
        delayStartTime = null;
        news.Add(Tell);
    }

    private void Tell(Action read)
    {
        if (untoldBuilding is null)
            (untoldBuilding, lastUpgradedHeroBuilding) = (lastUpgradedHeroBuilding, null);
        if (untoldBuilding is not { } house || actionActivator is not { } activator)
        {
            read();
            return;
        }
        messageDialog.ShowMessageId("default/ID_NEW_HERO_UNLOCKED", () =>
        {
            untoldBuilding = null;
            read();
            activator.ActivateAction(CityBuilderAction.Heroes, house);
        });
    }
}
