/*
 * Answers the map screen's questions about provinces and carries out what the player does there. A
 * touch enters through HandleProvinceTouch, which opens the info of an own province, reports an
 * unreachable one, or raises an attack. Attacks leave as events, while incomes go through the
 * resources collector. Two changes of owner take two steps: SetProvinceUnderAttack comes before
 * OccupyUserProvince, and freshConquest is read before RevealConquest. Builder fills the private
 * fields, so an instance made without it is not usable.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Warmode.Armies;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Metagame.Warmode.ProvinceData;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Storehouse;

namespace Viruzurive.Metagame.Warmode.Screen;

public interface IWarmodeModel : IConquestMapModel
{
    /// <summary>
    /// Raised when OccupyUserProvince succeeds and by RevealConquest. An attacked VictimProvince
    /// also receives the handlers and can call them itself.
    /// </summary>
    event Action<int> OnProvinceOwnerChanged;

    bool HasProvinceEnemyArmy(int provinceId);

    /// <returns>The army that stands in the province; empty where there is none.</returns>
    string GetProvinceArmy(int provinceId);
    void CollectResource(int provinceId, string currencyId);
    void CollectAllResource();

    /// <summary>How many incomes are ready to be collected. Each currency of each province counts separately.</summary>
    int GetTotalReadyIncomes();
    void SetProvinceUnderAttack(int provinceId);

    /// <summary>Whether an army is taking the province from the player: it is lost, but he hasn't seen that yet.</summary>
    bool IsProvinceUnderAttack(int provinceId);

    /// <summary>Gives the province to the army that has taken it from the player.</summary>
    void OccupyUserProvince(int provinceId);
    void ActivateResourcesInfo();
    bool CanAttackProvince(int provinceId);
    void AttackEnemyArmy();
    string GetProvinceName(int provinceId);
    void ActivatePvPMode();
    bool currentChapterCompleted { get; }

    /// <summary>The province whose new flag the player hasn't seen yet; -1 for none.</summary>
    int freshConquest { get; }

    /// <summary>The province changes hands before the player's eyes.</summary>
    void RevealConquest();
    void ExitChapter();
}

/// <summary>What the player may do on the campaign's map. It keeps nothing: provinces and profile know everything.</summary>
public sealed class WarmodeModel : ConquestMapModel, IWarmodeModel
{
    private IProvinceRelations provinceRelations = null!;
    private IWarmodeStorage warmodeStorage = null!;
    private ArmyRaid raid = null!;
    private ProvincesHarvest harvest = null!;
    private IProvinceDataModel provinceDataModel = null!;
    private IProvinceInfoBuilder provinceInfoBuilder = null!;
    private IResourcesCollector resourcesCollector = null!;
    private IResourcesCollectionEffectParametersProvider resourcesCollectionEffectParameters = null!;
    private IResourcesController resourcesController = null!;
    private IChapterCompletedCondition chapterCompletedCondition = null!;
    private IChapterSwitcher chapterSwitcher = null!;
    /// <summary>
    /// The one optional service: Builder asks for it with Get instead of Require, and without it
    /// ActivatePvPMode does nothing.
    /// </summary>
    private IPvpMode? pvpMode;

    public override event Action<IVictimProvince>? OnProvinceAttacked;
    public override event Action<IProvince>? OnUnreachableProvinceAttacked;
    public event Action<int>? OnProvinceOwnerChanged;

    public bool currentChapterCompleted => chapterCompletedCondition.Satisfied();

    /// <summary>
    /// The order of the tests matters: ownership comes first, so an own province opens its info
    /// wherever it lies, and only a foreign one is tested for touching the player's border. An
    /// unknown id does nothing.
    /// </summary>
    public override void HandleProvinceTouch(int provinceId)
    {
        if (provincesProvider.GetProvinceBy(provinceId) is not { } province)
            return;
        if (province.belongToUser)
            provinceDataModel.ActivateFor(provinceInfoBuilder.BuildFor(province));
        else if (!provinceRelations.IsAtUserBorder(provincesProvider, provinceId))
            OnUnreachableProvinceAttacked?.Invoke(province);
        else
            Attack(province);
    }

    public override bool IsProvinceBelongToUser(int provinceId) => provincesProvider.GetProvinceBy(provinceId) is { belongToUser: true };

    public bool HasProvinceEnemyArmy(int provinceId) => provincesProvider.GetProvinceBy(provinceId) is { hasEnemyArmy: true };

    /// <summary>
    /// Goes by the destination of the active army. If that is province 7, then 7 gives the army's
    /// id and 8 gives an empty string, as does any province while no army is active.
    /// </summary>
    public string GetProvinceArmy(int provinceId) =>
        warmodeStorage.GetActiveArmy() is { } army && army.destinationProvinceId == provinceId ? army.armyId : "";

    public string GetProvinceName(int provinceId) =>
        provincesProvider.GetProvinceBy(provinceId) is { } province ? gameInterpreter.Translate(province.name) : "";

    /// <summary>
    /// Holds the same two conditions that lead HandleProvinceTouch to Attack, so keep both in step.
    /// An unknown id gives false.
    /// </summary>
    public bool CanAttackProvince(int provinceId) =>
        provincesProvider.GetProvinceBy(provinceId) is { belongToUser: false }
        && provinceRelations.IsAtUserBorder(provincesProvider, provinceId);

    /// <summary>
    /// Attacks the province that the active army is bound for, without the ownership and border
    /// tests of HandleProvinceTouch. Without an army, or with an unknown destination, nothing
    /// happens.
    /// </summary>
    public void AttackEnemyArmy()
    {
        if (warmodeStorage.GetActiveArmy() is { } army && provincesProvider.GetProvinceBy(army.destinationProvinceId) is { } province)
            Attack(province);
    }

    /// <summary>
    /// Does nothing for an unknown or foreign province, or where the currency has no income there.
    /// </summary>
    public void CollectResource(int provinceId, string currencyId)
    {
        if (
            provincesProvider.GetProvinceBy(provinceId) is not { belongToUser: true } province
            || province.GetResourceIncome(currencyId) is not { } income
        )
            return;
        // Limits apply, so the collector may accept less than it was offered. The province
        // therefore loses only the accepted part, and only once the result arrives: of 100 offered
        // and 60 accepted, 60 are removed.
        resourcesCollector.CollectResources(
            income,
            ignoreLimits: false,
            EffectFrom(province, currencyId),
            result => province.RemoveResources(result.acceptedResources),
            endVisualizingCallback: null
        );
    }

    public void CollectAllResource() => harvest.Collect(EffectFrom);

    public int GetTotalReadyIncomes() => harvest.ready.Count();

    public void SetProvinceUnderAttack(int provinceId) => raid.Begin(provinceId);

    /// <summary>
    /// Storage holds a single province under attack, so this is true for one id at a time.
    /// </summary>
    public bool IsProvinceUnderAttack(int provinceId) => warmodeStorage.GetProvinceUnderAttack() == provinceId;

    /// <summary>
    /// Handlers hear of the new owner only if the raid really ends here; when Finish returns false,
    /// nothing is announced.
    /// </summary>
    public void OccupyUserProvince(int provinceId)
    {
        if (raid.Finish(provinceId))
            OnProvinceOwnerChanged?.Invoke(provinceId);
    }

    /// <summary>
    /// Ownership is checked again at each reading. If 5 is stored but province 5 is not the
    /// player's now, the answer is -1, while the storage still keeps 5.
    /// </summary>
    public int freshConquest => IsProvinceBelongToUser(warmodeStorage.freshConquest) ? warmodeStorage.freshConquest : -1;

    /// <summary>
    /// Call this only when freshConquest gives a province, because the stored id is announced
    /// unchecked, even -1. It is cleared before the event, so a handler that reads freshConquest
    /// already gets -1.
    /// </summary>
    public void RevealConquest()
    {
        int province = warmodeStorage.freshConquest;
        warmodeStorage.freshConquest = -1;
        OnProvinceOwnerChanged?.Invoke(province);
    }

    public void ActivateResourcesInfo() => resourcesController.Activate();

    public void ExitChapter() => chapterSwitcher.SwitchChapter(null);

    public void ActivatePvPMode() => pvpMode?.Activate();

    /// <summary>
    /// The victim gets the owner handlers subscribed at this moment; one added later is not called
    /// through it.
    /// </summary>
    private void Attack(IProvince province) =>
        OnProvinceAttacked?.Invoke(new VictimProvince(province, provinceInfoBuilder, OnProvinceOwnerChanged));

    /// <summary>
    /// Where the view has no effect to offer, a config that shows nothing takes its place, so
    /// collecting works without a visible source for the coins.
    /// </summary>
    private IResourceCollectionEffectConfig EffectFrom(IProvince province, string currencyId) =>
        resourcesCollectionEffectParameters.GetResourceCollectionEffectConfig(province.id, currencyId)
        ?? new DoNotShowResourceCollectionEffectConfig();

    /// <param name="view">Tells where the coins start when they fly to the counter.</param>
    public sealed class Builder(IGameServicesProvider services, IResourcesCollectionEffectParametersProvider view) : Builder<WarmodeModel>
    {
        /// <summary>
        /// Services are looked up once, at building. provincesProvider and gameInterpreter come
        /// from the base class and are not set here.
        /// </summary>
        protected override WarmodeModel InstantiateConquestMapModel() =>
            new()
            {
                provinceRelations = services.Require<IProvinceRelations>(),
                warmodeStorage = services.Require<IWarmodeStorage>(),
                raid = new ArmyRaid(services.Require<IWarmodeStorage>(), services.Require<IProvincesProvider>()),
                harvest = new ProvincesHarvest(services.Require<IProvincesProvider>(), services.Require<IResourcesCollector>()),
                provinceDataModel = services.Require<IProvinceDataModel>(),
                provinceInfoBuilder = new ProvinceInfoBuilder(services.Require<ICurrencyRepository>(), services.Require<IInterpreter>()),
                resourcesCollector = services.Require<IResourcesCollector>(),
                resourcesCollectionEffectParameters = view,
                resourcesController = services.Require<IResourcesController>(),
                chapterCompletedCondition = services.Require<IChapterCompletedCondition>(),
                chapterSwitcher = services.Require<IChapterSwitcher>(),
                pvpMode = services.Get<IPvpMode>(),
            };
    }
}
