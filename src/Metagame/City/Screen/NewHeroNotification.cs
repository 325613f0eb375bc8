using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Screen;

public interface INewHeroNotification
{
    /// <summary>The city is in front, and whoever leads it can show the heroes.</summary>
    void Activate(ICityBuilderActionActivator activator);
    void Deactivate();
}

/// <summary>Tells that a house for heroes has brought somebody, as soon as the player is in the city to hear it.</summary>
public sealed class NewHeroNotification : ListeningObject, INewHeroNotification
{
    /// <summary>Seconds: first one sees the house.</summary>
    private const int MESSAGE_APPEARANCE_DELAY = 1;

    private readonly IMessageDialog messageDialog;
    private readonly IClock clock;
    private ICityBuilderActionActivator? actionActivator;
    private string? lastUpgradedHeroBuilding;
    private int? delayStartTime;

    public NewHeroNotification(ICityBuildingStructure buildingStructure, IMessageDialog messageDialog, IClock clock)
    {
        (this.messageDialog, this.clock) = (messageDialog, clock);
        Listen(() => buildingStructure.OnBuildingUpgradeFinished += Remember, () => buildingStructure.OnBuildingUpgradeFinished -= Remember);
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    public void Activate(ICityBuilderActionActivator activator)
    {
        actionActivator = activator;
        Show();
    }

    public void Deactivate() => actionActivator = null;

    private void Remember(ICityBuilding building)
    {
        if (lastUpgradedHeroBuilding is not null || building.action != CityBuilderAction.Heroes) return;
        lastUpgradedHeroBuilding = building.name;
        if (actionActivator is not null) delayStartTime = clock.gameTime;
    }

    private void GameTimeChanged(int newTime)
    {
        if (delayStartTime is not { } start || newTime - start < MESSAGE_APPEARANCE_DELAY) return;
        delayStartTime = null;
        Show();
    }

    private void Show()
    {
        if (lastUpgradedHeroBuilding is not { } building || actionActivator is not { } activator) return;
        (lastUpgradedHeroBuilding, delayStartTime) = (null, null);
        messageDialog.ShowMessageId("default/ID_NEW_HERO_UNLOCKED", () => activator.ActivateAction(CityBuilderAction.Heroes, building));
    }
}
