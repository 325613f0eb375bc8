/*
 * Turns events of the shop, the city, the defence bonuses and the duels into skin events for the
 * model, and passes the model's task changes on to its own listeners. Each Attach takes up one
 * source and lets go of it when that source raises OnReleased. What the player did before is
 * caught up separately: by tests in the constructor, by one in the Attach for buildings, and by
 * the duel history. The history can be asked for only while both a request and a duel mode are
 * attached.
 */
using Viruzurive.BattleScene.Skins;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.History;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;

namespace Viruzurive.PlayerView.Equipment.Skins;

/// <summary>Passes the game's events on to the tasks by which heroes earn their skins.</summary>
public interface IHeroSkinController : IHeroSkinEventHandler
{
    event Action<IHeroSkinTask>? OnTaskChanged;

    /// <summary>Requests the history of the player's defences before he fights others, so that those count first.</summary>
    void PvpHistoryOnHistoryRequest(Action completedCallback);

    /// <summary>Starts listening to a source of events. The subscription ends by itself when the source is released.</summary>
    void Attach(IDefendersBonusLevelProvider defendersBonusLevelProvider);
    void Attach(IPacksProvider packsProvider);
    void Attach(ICityBuilderBuildingsHandler buildingsHandler, ICityBuildingStructure buildingStructure);
    void Attach(IPvpHistoryRequest request);
    void Attach(IPvpModeModel model);
}

public sealed class HeroSkinController : ListeningObject, IHeroSkinController
{
    private readonly IHeroSkinModel model;
    private IPvpModeModel? pvpModeModel;
    private IPvpHistoryRequest? pvpHistoryRequest;
    /// <summary>
    /// Set by the first history that arrives and not reset, so the same defences aren't counted
    /// again by this controller.
    /// </summary>
    private bool historyResponseProcessed;

    public HeroSkinController(IHeroSkinModel model, IGameServicesProvider servicesProvider)
    {
        this.model = model;
        Listen(() => model.OnTaskChanged += TaskChanged, () => model.OnTaskChanged -= TaskChanged);
        // These catch up on server rewards, tower floors and packs from before this object
        // existed. Buildings wait for their Attach, as the test needs the building structure.
        model.ServerUnlockTest();
        model.TowerUnlockTest(servicesProvider);
        model.BuyShopPackTest(servicesProvider);
    }

    public event Action<IHeroSkinTask>? OnTaskChanged;

    public void OnEvent(IHeroSkinEvent happened) => model.OnEvent(happened);

    /// <summary>
    /// The callback is called at once when there is nothing to ask for, and otherwise after the
    /// response, even an empty one, so the caller can go on in either case.
    /// </summary>
    public void PvpHistoryOnHistoryRequest(Action completedCallback)
    {
        // The mode is kept in a local variable, because the field may have become null by the time
        // the response comes.
        if (historyResponseProcessed || pvpHistoryRequest is null || pvpModeModel is not { } mode)
        {
            completedCallback();
            return;
        }
        pvpHistoryRequest.Perform(
            (_, response) =>
            {
                // Without a response the flag stays unset, and the next call asks again.
                if (response is not null)
                {
                    historyResponseProcessed = true;
                    // The defenders are read and copied now, when the response is here, not when
                    // it was asked for.
                    OnEvent(new WinPvpDefenceEvent([.. mode.selectedDefenseHeroes], response.defends));
                }
                completedCallback();
            }
        );
    }

    public void Attach(IDefendersBonusLevelProvider defendersBonusLevelProvider)
    {
        defendersBonusLevelProvider.OnLevelChanged += BonusLevelChanged;
        defendersBonusLevelProvider.OnReleased += LetGo;

        // Takes off both handlers, itself included, so the source no longer holds on to this
        // controller.
        void LetGo(IDefendersBonusLevelProvider released)
        {
            released.OnLevelChanged -= BonusLevelChanged;
            released.OnReleased -= LetGo;
        }
    }

    public void Attach(IPacksProvider packsProvider)
    {
        packsProvider.OnPackApplied += PackApplied;
        packsProvider.OnReleased += LetGo;

        void LetGo(IPacksProvider released)
        {
            released.OnPackApplied -= PackApplied;
            released.OnReleased -= LetGo;
        }
    }

    public void Attach(ICityBuilderBuildingsHandler buildingsHandler, ICityBuildingStructure buildingStructure)
    {
        buildingsHandler.OnBuildingConstructed += BuildingConstructed;
        buildingsHandler.OnReleased += LetGo;
        // Comes after the subscription and covers the buildings that already stand, for which no
        // event will come.
        model.BuildingBuiltTest(buildingStructure);

        void LetGo(ICityBuilderBuildingsHandler released)
        {
            released.OnBuildingConstructed -= BuildingConstructed;
            released.OnReleased -= LetGo;
        }
    }

    /// <summary>
    /// Only the latest request is kept.
    /// </summary>
    public void Attach(IPvpHistoryRequest request)
    {
        pvpHistoryRequest = request;
        request.OnReleased += LetGo;

        void LetGo(IPvpHistoryRequest released)
        {
            released.OnReleased -= LetGo;
            // If a second request was attached after this one, the release of the first must not
            // clear the second.
            if (pvpHistoryRequest == released)
                pvpHistoryRequest = null;
        }
    }

    /// <summary>
    /// Inside this method the parameter hides the field of the same name, so model means the duel
    /// mode here. As with the request, the latest one replaces the one before.
    /// </summary>
    public void Attach(IPvpModeModel model)
    {
        pvpModeModel = model;
        model.OnReleased += LetGo;

        void LetGo(IPvpModeModel released)
        {
            released.OnReleased -= LetGo;
            if (pvpModeModel == released)
                pvpModeModel = null;
        }
    }

    private void TaskChanged(IHeroSkinTask task) => OnTaskChanged?.Invoke(task);

    private void PackApplied(string packId, bool locked) => OnEvent(new BuyShopPackEvent(packId));

    private void BuildingConstructed(string buildingId) => OnEvent(new BuildBuildingEvent(buildingId));

    /// <summary>
    /// Only the step from 0 to 1 counts as an unlock. A rise from 1 to 2, or from 0 straight to 3,
    /// gives a single upgrade event, and an equal or lower level gives none.
    /// </summary>
    private void BonusLevelChanged(string bonusId, int previous, int current)
    {
        if (previous == 0 && current == 1)
            OnEvent(new UnlockDefenceBuffEvent());
        else if (previous < current)
            OnEvent(new UpgradeDefenceBuffEvent());
    }
}
