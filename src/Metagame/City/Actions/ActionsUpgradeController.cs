/*
 * Treats all houses that open one action as a group with one availability, one bill and one
 * upgrade. The houses are looked up in the city's structure at each call, and nothing about them
 * is kept here. UpgradeAction sums the prices, pays, and changes the structure only in the
 * callback of a successful payment.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>Tells whether an action of the city's houses is available yet, and upgrades all houses of that action together.</summary>
public interface IActionsUpgradeController
{
    /// <summary>
    /// Raised after a paid upgrade of the action, and again when the structure reports that a house
    /// of it has finished.
    /// </summary>
    event Action<CityBuilderAction>? OnActionUpgradeStateChanged;

    bool IsUpgradeAvailableFor(CityBuilderAction action);

    /// <param name="upgradeStarted">Called when the upgrade is paid.</param>
    void UpgradeAction(CityBuilderAction action, Action? upgradeStarted);

    /// <summary>Whether at least one house that opens this action has been built.</summary>
    bool IsActionAvailable(CityBuilderAction action);
}

public sealed class ActionsUpgradeController : ListeningObject, IActionsUpgradeController
{
    private readonly ICityBuildingStructure structure;
    private readonly IInGamePaymentTransaction payment;
    private readonly ICityLevelProvider cityLevel;

    public ActionsUpgradeController(ICityBuildingStructure structure, IInGamePaymentTransaction payment, ICityLevelProvider cityLevel)
    {
        (this.structure, this.payment, this.cityLevel) = (structure, payment, cityLevel);
        Listen(() => structure.OnBuildingUpgradeFinished += Tell, () => structure.OnBuildingUpgradeFinished -= Tell);
    }

    public event Action<CityBuilderAction>? OnActionUpgradeStateChanged;

    public bool IsActionAvailable(CityBuilderAction action) =>
        structure.FindBuildingsForAction(action).Any(static house => house.currentGradeLevel > 0);

    /// <summary>
    /// An unknown building gives null, and the comparison with null is false, so it counts as not
    /// built.
    /// </summary>
    public bool IsBuildingBuilt(string buildingName, int gradeLevel) =>
        structure.GetBuildingBy(buildingName)?.currentGradeLevel >= gradeLevel;

    public bool IsUpgradeAvailableFor(CityBuilderAction action)
    {
        ICityBuilding[] houses = [.. structure.FindBuildingsForAction(action)];
        // One ready house is enough, but the blocking buildings of all the houses must stand. With
        // no houses, Any is false and so is the answer.
        return houses.Any(IsReady)
            && houses
                .SelectMany(static house => house.nextGradeLevelBlockingBuildings)
                .All(needed => IsBuildingBuilt(needed.buildingName, needed.lockLevel));
    }

    public void UpgradeAction(CityBuilderAction action, Action? upgradeStarted)
    {
        ICityBuilding[] houses = [.. structure.FindBuildingsForAction(action)];
        UniversalBill price = new();
        // Adds up per currency: two ready houses at 100 and 50 of the same one make a single bill
        // of 150.
        foreach (IBill part in houses.Where(IsReady).Select(static house => house.nextGradeLevelUnlockPrice))
        foreach (string currency in part.currenciesNames)
            price.AddCurrency(currency, price.GetCurrencyAmount(currency) + part.GetCurrencyAmount(currency));
        payment.PerformPayment(new SimpleInGamePayment(price), result =>
        {
            // A failed payment ends here: no house changes, no event is raised and upgradeStarted
            // isn't called.
            if (!result.success)
                return;
            foreach (ICityBuilding house in houses)
                structure.UpgradeBuildingLevel(house.name);
            OnActionUpgradeStateChanged?.Invoke(action);
            upgradeStarted?.Invoke();
        });
    }

    /// <summary>
    /// The required city level itself suffices: a house that asks for 5 is ready at 5, unless it is
    /// under construction.
    /// </summary>
    private bool IsReady(ICityBuilding house) => !house.inConstruction && cityLevel.currentCityLevel >= house.nextGradeLevelUnlockCityLevel;

    private void Tell(ICityBuilding house) => OnActionUpgradeStateChanged?.Invoke(house.action);
}
