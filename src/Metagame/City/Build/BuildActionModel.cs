using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.City.Build;

/// <summary>Knows which houses can be built, their prices, and what stands in the way.</summary>
public interface IBuildActionModel
{
    /// <summary>
    /// The houses that can grow and aren't growing, in the order in which they are offered. It doesn't depend on the purse, so a card
    /// stays where the player has seen it.
    /// </summary>
    IEnumerable<ICityBuilding> GetBuildings();

    /// <summary>The picture of the house's next grade.</summary>
    ICityBuildingPortraitResource GetBuildingResourceFor(ICityBuilding building);

    /// <summary>The name of the house's next grade; the description is that of the next grade, too.</summary>
    string GetLocalizedNameFor(ICityBuilding building);
    string GetBuildingDescriptionFor(ICityBuilding building);

    /// <summary>How long the builders will take, such as "6 h".</summary>
    string GetBuildTime(ICityBuilding building);

    /// <summary>The icons of the price's currencies, in its order.</summary>
    IReadOnlyList<Sprite?> GetCurrencySprites(ICityBuilding building);
    bool HasEnoughResourcesFor(ICityBuilding building);
    bool HasEnoughCityLevelFor(ICityBuilding building);
    bool IsBuildingBlocked(ICityBuilding building);

    /// <summary>Says in a few words what has to come before the house.</summary>
    /// <returns>None for what can be built.</returns>
    string? GetObstacle(ICityBuilding building);

    /// <summary>Says what the city's level is and what raises it; none while no house waits for a higher one.</summary>
    string? GetLevelNote();

    /// <returns>None when it can be built. Whether the player can pay is another question.</returns>
    string? GetRefusal(ICityBuilding building);

    /// <param name="started">Called once the house is paid.</param>
    void Build(ICityBuilding building, Action? started);
    void ReleaseBuildingPortraits();
}

public sealed class BuildActionModel(
    ICityBuildingStructure structure,
    ICityPortraitsResourcesRepository portraits,
    ICityBuildingOrder order,
    IInterpreter interpreter,
    ICurrencyRepository currencyRepository,
    IInGamePaymentTransaction paymentTransaction,
    IPostBuildActionsRepository builds,
    ICityLevelProvider cityLevel
) : ObjectUnderProfiler, IBuildActionModel
{
    public IEnumerable<ICityBuilding> GetBuildings()
    {
        order.UpgradeOrder();
        return Enumerable
            .Range(0, order.buildingsTotal)
            .Select(order.GetBuildingNameWith)
            .Where(structure.CanUpgradeBuilding)
            .Select(name => structure.GetBuildingBy(name)!);
    }

    public ICityBuildingPortraitResource GetBuildingResourceFor(ICityBuilding building) =>
        portraits.GetPortraitFor(building.avatarResourceName, Math.Min(building.maximumGradeLevel, building.currentGradeLevel + 1));

    public string GetLocalizedNameFor(ICityBuilding building) => NameOf(building, building.currentGradeLevel + 1);

    public string GetBuildingDescriptionFor(ICityBuilding building)
    {
        int grade = building.currentGradeLevel + 1;
        return string.Format(
            CultureInfo.InvariantCulture,
            interpreter.Translate("city/" + building.GetGradeDescriptionLocalizationId(grade)),
            HealingOf(building, grade),
            HealingOf(building, grade - 1)
        );
    }

    public string GetBuildTime(ICityBuilding building) => TimerTexts.Write(building.constructionDuration, TextTimerView.Format.Chars);

    public IReadOnlyList<Sprite?> GetCurrencySprites(ICityBuilding building) =>
        [
            .. building.nextGradeLevelUnlockPrice.currenciesNames.Select(currency =>
                currencyRepository.GetCurrencySprite(currency, IconPurpose.BuildingPrice)
            ),
        ];

    public bool HasEnoughResourcesFor(ICityBuilding building) => currencyRepository.CanPayBill(building.nextGradeLevelUnlockPrice);

    public bool HasEnoughCityLevelFor(ICityBuilding building) => structure.HasEnoughCityLevelFor(building.name);

    public bool IsBuildingBlocked(ICityBuilding building) => structure.IsBuildingBlocked(building.name);

    public string? GetObstacle(ICityBuilding building)
    {
        if (!HasEnoughCityLevelFor(building))
            return string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("city/ID_CITY_LEVEL_REQUIRED"),
                building.nextGradeLevelUnlockCityLevel
            );
        return IsBuildingBlocked(building)
            ? string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("city/ID_BUILD_BEFORE"),
                GetBlockingBuildingsListFor(building)
            )
            : null;
    }

    public string? GetLevelNote() =>
        GetBuildings().All(HasEnoughCityLevelFor)
            ? null
            : string.Format(CultureInfo.InvariantCulture, interpreter.Translate("city/ID_CITY_LEVEL_NOTE"), cityLevel.currentCityLevel);

    public string? GetRefusal(ICityBuilding building)
    {
        if (IsBuildingBlocked(building))
            return string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("city/ID_BUILDING_BLOCKED"),
                GetBlockingBuildingsListFor(building)
            );
        if (!HasEnoughCityLevelFor(building))
            return interpreter.Translate("city/ID_CITY_LEVEL_TOO_LOW");
        return structure.hasActiveUpgradeProcess ? interpreter.Translate("city/ID_FINISH_ACTIVE_BUILD_PROCESS") : null;
    }

    public void Build(ICityBuilding building, Action? started) =>
        paymentTransaction.PerformPayment(new SimpleInGamePayment(building.nextGradeLevelUnlockPrice), result =>
        {
            if (!result.success)
                return;
            structure.UpgradeBuildingLevel(building.name);
            started?.Invoke();
        });

    public void ReleaseBuildingPortraits() => portraits.ReleasePortraits();

    private int? HealingOf(ICityBuilding building, int grade) =>
        (builds.GetActionFor(building.name, grade) as IncreaseHealAmountPostBuildAction)?.restoreAmount;

    private string GetBlockingBuildingsListFor(ICityBuilding building) =>
        string.Join(
            ", ",
            from blocking in building.nextGradeLevelBlockingBuildings
            where !structure.IsBuildingBuilt(blocking.buildingName, blocking.lockLevel)
            select NameOf(structure.GetBuildingBy(blocking.buildingName)!, blocking.lockLevel)
        );

    private string NameOf(ICityBuilding building, int grade) => interpreter.Translate("city/" + building.GetGradeLocalizationId(grade));
}
