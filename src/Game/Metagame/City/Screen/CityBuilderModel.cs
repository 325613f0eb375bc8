/*
 * Stands between the city's screen and its buildings: it answers questions about them, prices the
 * speeding up of a construction and passes on the structure's events with time and price added.
 * Builder fills the model from the services, and Initialize then subscribes to the structure, so
 * no event gets through before that. TellStart and TellTime both get their price through PriceOf,
 * which uses the same calculation that callers reach by GetBuildingUpgradeSpeedUpPrice.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Metagame.City.Buildings;
using Viruzurive.Game.Metagame.City.Houses;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.General;
using Viruzurive.Game.Metagame.MainScreen;

namespace Viruzurive.Game.Metagame.City.Screen;

/// <param name="constructionTime">Seconds that are left.</param>
public delegate void BuildingUpgradeStartedDelegate(ICityBuilding building, int constructionTime, int speedUpPrice);

/// <param name="progress">Runs from 1 to 0.</param>
public delegate void BuildingConstructionTimeElapsedDelegate(string buildingName, float secondLeftToEnd, float progress, int speedUpPrice);

public interface ICityBuilderModel : IMetagameModel
{
    event BuildingUpgradeStartedDelegate OnBuildingUpgradeStarted;
    event Action<ICityBuilding> OnBuildingUpgradeFinished;
    event BuildingConstructionTimeElapsedDelegate OnBuildingConstructionTimeElapsed;

    ICityBuilding? GetBuildingBy(string buildingName);

    /// <summary>Something is seen of it.</summary>
    bool IsCityBuildingAvailable(string buildingName);
    void InterruptBuildingConstruction(string buildingName);
    void Exit();

    /// <returns>Empty when there is nothing to speed up.</returns>
    IBill GetBuildingUpgradeSpeedUpPrice(string buildingName);
    Sprite? GetBuildingUpgradeSpeedUpCurrencyIcon();
    IEnumerable<ICityBuilding> FindBuildingsForAction(CityBuilderAction action);
    ICityBuildingResource GetBuildingRenderResource(string buildingName, int grade);
}

public sealed class CityBuilderModel : MetagameModel, ICityBuilderModel
{
    /// <summary>
    /// Builder sets these four as it creates the model. The null! only quiets the compiler: a model
    /// made without them fails at its first use of one.
    /// </summary>
    private ICityBuildingStructure buildingStructure = null!;
    private ICityBuildingsRenderResourcesProvider buildingsResourceProvider = null!;
    private IClock gameClock = null!;
    private IBuildingsUpgradeSpeedUpConfig upgradeSpeedUpConfig = null!;

    public event BuildingUpgradeStartedDelegate? OnBuildingUpgradeStarted;
    public event Action<ICityBuilding>? OnBuildingUpgradeFinished;
    public event BuildingConstructionTimeElapsedDelegate? OnBuildingConstructionTimeElapsed;

    /// <summary>
    /// Only the first currency of the configured price counts, and any others are ignored. The
    /// price must name at least one, or First throws.
    /// </summary>
    private string SpeedUpCurrency => upgradeSpeedUpConfig.buildingUpgradeSpeedUpPrice.currenciesNames.First();

    public ICityBuilding? GetBuildingBy(string buildingName) => buildingStructure.GetBuildingBy(buildingName);
    /// <summary>
    /// A building counts when it is built, lies in ruins or is under construction. An unknown name
    /// gives false.
    /// </summary>
    public bool IsCityBuildingAvailable(string buildingName) => GetBuildingBy(buildingName) is { } building && (building.currentGradeLevel > 0 || building.hasRuins || building.inConstruction);
    public void InterruptBuildingConstruction(string buildingName) => buildingStructure.InterruptBuildingUpgrade(buildingName);
    /// <summary>
    /// Quits the running world, not just the city's screen.
    /// </summary>
    public void Exit() => World.current.Quit();

    public IBill GetBuildingUpgradeSpeedUpPrice(string buildingName)
    {
        UniversalBill bill = new();
        // An unknown building and a construction whose end has passed both leave the bill empty.
        // Exactly 0 seconds left still goes on to the price.
        if (GetBuildingBy(buildingName) is not { } building || building.lastConstructionEnd - gameClock.gameTime is not (>= 0 and int left)) return bill;
        int step = upgradeSpeedUpConfig.buildingUpgradeSpeedUpPrice.GetCurrencyAmount(SpeedUpCurrency), interval = upgradeSpeedUpConfig.buildingUpgradeSpeedUpInterval;
        // One step is charged at once and one more for each full interval that is left. With a
        // step of 5 and an interval of 60, 150 seconds cost 5 + 5 * 2 = 15, as the division drops
        // the remainder. An interval of 0 would divide by zero, so it costs a single step.
        int price = step + step * (interval == 0 ? 0 : left / interval);
        // Only a price below 2 becomes 0, so this takes effect with a step of 1: at an interval of
        // 60, 59 seconds come to 1 and are free, while 60 seconds cost 2. With a step of 5 the
        // last interval still costs 5.
        bill.AddCurrency(SpeedUpCurrency, price >= 2 ? price : 0);   // the last step is free
        return bill;
    }

    /// <summary>
    /// Sprites are found by the currency's id, so the name from the config is turned into one
    /// first.
    /// </summary>
    public Sprite? GetBuildingUpgradeSpeedUpCurrencyIcon() => currencyRepository.GetCurrencySprite(currencyRepository.GetCurrencyId(SpeedUpCurrency), IconPurpose.SpeedUpIcon);
    public IEnumerable<ICityBuilding> FindBuildingsForAction(CityBuilderAction action) => buildingStructure.FindBuildingsForAction(action);
    public ICityBuildingResource GetBuildingRenderResource(string buildingName, int grade) => buildingsResourceProvider.GetResourceBy(buildingName, grade);

    public override void Initialize()
    {
        base.Initialize();
        // Each Listen takes a subscription and the action that undoes it. Both must name the same
        // event and handler, or the model would stay subscribed.
        Listen(() => buildingStructure.OnBuildingUpgradeStarted += TellStart, () => buildingStructure.OnBuildingUpgradeStarted -= TellStart);
        Listen(() => buildingStructure.OnBuildingUpgradeFinished += TellEnd, () => buildingStructure.OnBuildingUpgradeFinished -= TellEnd);
        Listen(() => buildingStructure.OnBuildingConstructionTimeChanged += TellTime, () => buildingStructure.OnBuildingConstructionTimeChanged -= TellTime);
    }

    /// <summary>
    /// The time is counted from now to the end, not taken from the full duration, so it is also
    /// right for a construction that has been running for a while.
    /// </summary>
    private void TellStart(ICityBuilding building) => OnBuildingUpgradeStarted?.Invoke(building, building.lastConstructionEnd - gameClock.gameTime, PriceOf(building));
    private void TellEnd(ICityBuilding building) => OnBuildingUpgradeFinished?.Invoke(building);

    private void TellTime(ICityBuilding building)
    {
        // Without a listener neither time nor price is worked out.
        if (OnBuildingConstructionTimeElapsed is not { } told) return;
        float left = building.lastConstructionEnd - gameClock.gameTime;
        // left is a float, so this isn't a whole division: 30 seconds left of 120 give .25.
        told(building.name, left, left / building.constructionDuration, PriceOf(building));
    }

    /// <summary>
    /// Looks the building up again by its name, so it gets a price only if the structure knows it
    /// by that name.
    /// </summary>
    private int PriceOf(ICityBuilding building) => GetBuildingUpgradeSpeedUpPrice(building.name).GetCurrencyAmount(SpeedUpCurrency);

    public sealed class Builder(IGameServicesProvider services) : Builder<CityBuilderModel>
    {
        /// <summary>
        /// The game's config serves as the speed-up config here, so IGameConfig has to include that
        /// interface. The services asked for must be registered before a model is built.
        /// </summary>
        protected override CityBuilderModel InstantiateModel() => new()
        {
            buildingStructure = services.Require<ICityBuildingStructure>(), buildingsResourceProvider = services.Require<ICityBuildingsRenderResourcesProvider>(),
            gameClock = services.Require<IClock>(), upgradeSpeedUpConfig = services.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!,
        };
    }
}
