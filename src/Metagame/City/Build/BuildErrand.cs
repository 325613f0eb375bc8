using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Build;

/// <summary>Reminds the player of the houses that can grow. Whether he can pay for them doesn't matter here.</summary>
public sealed class BuildErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;

    public BuildErrand(ICityBuildingStructure houses, ICityLevelProvider cityLevel)
    {
        this.houses = houses;
        Listen(() => houses.OnBuildingUpgradeStarted += HouseChanged, () => houses.OnBuildingUpgradeStarted -= HouseChanged);
        Listen(() => houses.OnBuildingUpgradeFinished += HouseChanged, () => houses.OnBuildingUpgradeFinished -= HouseChanged);
        Listen(() => cityLevel.OnCityLevelChanged += LevelChanged, () => cityLevel.OnCityLevelChanged -= LevelChanged);
    }

    public override int amount => houses.availableUpgradesTotal;

    private void HouseChanged(ICityBuilding house) => TellChange();

    private void LevelChanged(int cityLevel) => TellChange();
}
