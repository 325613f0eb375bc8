using Viruzurive.Player.City;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.City.Build;

/// <summary>Reminds the player that nothing is being built, though he could pay for a house that he hasn't seen offered yet.</summary>
public sealed class BuildErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;
    private readonly ICurrencyRepository purse;
    private readonly Glances glances;

    public BuildErrand(ICityBuildingStructure houses, ICityLevelProvider cityLevel, ICurrencyRepository purse, Glances glances)
    {
        (this.houses, this.purse, this.glances) = (houses, purse, glances);
        ListenTo(glances);
        Listen(() => houses.OnBuildingUpgradeStarted += HouseChanged, () => houses.OnBuildingUpgradeStarted -= HouseChanged);
        Listen(() => houses.OnBuildingUpgradeFinished += HouseChanged, () => houses.OnBuildingUpgradeFinished -= HouseChanged);
        Listen(() => cityLevel.OnCityLevelChanged += LevelChanged, () => cityLevel.OnCityLevelChanged -= LevelChanged);
        Listen(() => purse.OnCurrencyAmountChanged += MoneyChanged, () => purse.OnCurrencyAmountChanged -= MoneyChanged);
    }

    public override bool waits => glances.CountNew(CityBuilderAction.Build, houses.CountPossible(purse)) > 0;

    private void HouseChanged(ICityBuilding house) => TellChange();

    private void LevelChanged(int cityLevel) => TellChange();

    private void MoneyChanged(string currencyId, int oldAmount, int newAmount, bool playSound) => TellChange();
}
