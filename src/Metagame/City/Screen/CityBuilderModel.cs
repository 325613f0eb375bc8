/*
 * Gives the city screen its view of the player's buildings: state, pictures, and the time and
 * price left on a construction. It listens to the building structure and passes its events on,
 * enriched with values worked out from the game clock and from the object that prices and pays for
 * haste. Queries go straight to those collaborators, so the model keeps no copy of building state.
 * The builder must supply them before Initialize subscribes.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Numbers;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.City.Screen;

/// <param name="constructionTime">The seconds until the house is finished.</param>
public delegate void BuildingUpgradeStartedDelegate(ICityBuilding building, int constructionTime, int speedUpPrice);

/// <param name="progress">The share of the construction that is left, from 1 to 0.</param>
public delegate void BuildingConstructionTimeElapsedDelegate(string buildingName, float secondLeftToEnd, float progress, int speedUpPrice);

public interface ICityBuilderModel : IMetagameModel
{
    event BuildingUpgradeStartedDelegate OnBuildingUpgradeStarted;
    event Action<ICityBuilding> OnBuildingUpgradeFinished;
    event BuildingConstructionTimeElapsedDelegate OnBuildingConstructionTimeElapsed;

    ICityBuilding? GetBuildingBy(string buildingName);

    /// <summary>Whether anything of the house can be seen.</summary>
    bool IsCityBuildingAvailable(string buildingName);

    /// <param name="finished">Called once the rest of the construction is paid and the house stands.</param>
    void SpeedUpBuildingUpgrade(string buildingName, Action<IPaymentTransactionResult> finished);
    void Exit();

    /// <returns>The price; empty when there is nothing to speed up.</returns>
    IBill GetBuildingUpgradeSpeedUpPrice(string buildingName);
    Sprite? GetBuildingUpgradeSpeedUpCurrencyIcon();
    IEnumerable<ICityBuilding> FindBuildingsForAction(CityBuilderAction action);
    ICityBuildingResource GetBuildingRenderResource(string buildingName, int grade);
}

public sealed class CityBuilderModel : MetagameModel, ICityBuilderModel
{
    /// <summary>
    /// These fields are filled by the builder's object initialiser, not by a constructor; a model
    /// created in another way would hold nulls.
    /// </summary>
    private ICityBuildingStructure buildingStructure = null!;
    private ICityBuildingsRenderResourcesProvider buildingsResourceProvider = null!;
    private IClock gameClock = null!;
    private ConstructionHaste haste = null!;

    public event BuildingUpgradeStartedDelegate? OnBuildingUpgradeStarted;
    public event Action<ICityBuilding>? OnBuildingUpgradeFinished;
    public event BuildingConstructionTimeElapsedDelegate? OnBuildingConstructionTimeElapsed;

    public ICityBuilding? GetBuildingBy(string buildingName) => buildingStructure.GetBuildingBy(buildingName);

    /// <summary>
    /// Any one of three signs is enough. A house at grade 0 with ruins counts, as does one at grade
    /// 0 being built; at grade 0 with neither it doesn't, nor does an unknown name.
    /// </summary>
    public bool IsCityBuildingAvailable(string buildingName) =>
        GetBuildingBy(buildingName) is { } building && (building.currentGradeLevel > 0 || building.hasRuins || building.inConstruction);

    /// <summary>
    /// Payment and completion are left to the haste object; the structure's own event then reaches
    /// the screen through TellEnd.
    /// </summary>
    public void SpeedUpBuildingUpgrade(string buildingName, Action<IPaymentTransactionResult> finished) =>
        haste.Finish(buildingName, finished);

    public void Exit() => World.current.Quit();

    public IBill GetBuildingUpgradeSpeedUpPrice(string buildingName) => haste.GetPrice(buildingName);

    /// <summary>
    /// The icon follows the currency that haste charges, so it matches the price shown beside it.
    /// </summary>
    public Sprite? GetBuildingUpgradeSpeedUpCurrencyIcon() =>
        currencyRepository.GetCurrencySprite(currencyRepository.GetCurrencyId(haste.currency), IconPurpose.SpeedUpIcon);

    public IEnumerable<ICityBuilding> FindBuildingsForAction(CityBuilderAction action) => buildingStructure.FindBuildingsForAction(action);

    public ICityBuildingResource GetBuildingRenderResource(string buildingName, int grade) =>
        buildingsResourceProvider.GetResourceBy(buildingName, grade);

    /// <summary>
    /// Each subscription is paired with its removal, so that Listen can undo it. The handlers are
    /// named methods because a removal needs the same delegate that was added.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        Listen(
            () => buildingStructure.OnBuildingUpgradeStarted += TellStart,
            () => buildingStructure.OnBuildingUpgradeStarted -= TellStart
        );
        Listen(() => buildingStructure.OnBuildingUpgradeFinished += TellEnd, () => buildingStructure.OnBuildingUpgradeFinished -= TellEnd);
        Listen(
            () => buildingStructure.OnBuildingConstructionTimeChanged += TellTime,
            () => buildingStructure.OnBuildingConstructionTimeChanged -= TellTime
        );
    }

    /// <summary>
    /// The time left is the planned end minus the present game time: an end at 1000 with the clock
    /// at 940 gives 60 seconds.
    /// </summary>
    private void TellStart(ICityBuilding building) =>
        OnBuildingUpgradeStarted?.Invoke(building, building.lastConstructionEnd - gameClock.gameTime, PriceOf(building));

    private void TellEnd(ICityBuilding building) => OnBuildingUpgradeFinished?.Invoke(building);

    private void TellTime(ICityBuilding building)
    {
        // Leaves early when nobody listens, which spares working out the price on each time
        // change.
        if (OnBuildingConstructionTimeElapsed is not { } told)
            return;
        // Held as a float so that the division below keeps its fraction: with 30 of 120 seconds
        // left, progress is 0.25. It falls towards 0 as the end nears, so a bar that fills up has
        // to invert it.
        float left = building.lastConstructionEnd - gameClock.gameTime;
        told(building.name, left, left / building.constructionDuration, PriceOf(building));
    }

    /// <summary>
    /// A bill can hold several currencies; the events carry the amount in the one that haste uses,
    /// as a plain number.
    /// </summary>
    private int PriceOf(ICityBuilding building) => haste.GetPrice(building.name).GetCurrencyAmount(haste.currency);

    /// <summary>
    /// Creates the model with its collaborators already in place. A service that is required but
    /// not registered makes the building fail here rather than at the first touch.
    /// </summary>
    public sealed class Builder(IGameServicesProvider services) : Builder<CityBuilderModel>
    {
        protected override CityBuilderModel InstantiateModel() =>
            new()
            {
                buildingStructure = services.Require<ICityBuildingStructure>(),
                buildingsResourceProvider = services.Require<ICityBuildingsRenderResourcesProvider>(),
                gameClock = services.Require<IClock>(),
                haste = new ConstructionHaste(
                    services.Require<ICityBuildingStructure>(),
                    services.Require<IClock>(),
                    services.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!,
                    services.Require<IInGamePaymentTransaction>()
                ),
            };
    }
}
