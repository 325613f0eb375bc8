/*
 * Creates the errands of the town and registers them as services, from which WarmodeStarter later
 * gathers them with GetAll for the marker on the map. All the work is done in one go before the
 * single yield, so the errands are complete when the caller gets control back.
 */
using Viruzurive.Metagame.Arenas;
using Viruzurive.Metagame.City.Build;
using Viruzurive.Metagame.City.HeroHouses;
using Viruzurive.Metagame.City.Market;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Quests;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Game.Start;

/// <summary>
/// Registers what may wait for the player in his town, a line for each kind. The map's way back to the town counts all of them.
/// </summary>
public sealed class TownErrandsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // Fetched once because the building, quest and obelisk errands share it.
        ICityBuildingStructure houses = Get<ICityBuildingStructure>();
        // The quests errand gets one manager for each kind in QuestsLoadingOperation.Kinds, so
        // those managers must already be registered under their kinds.
        TownErrand[] errands =
        [
            new BuildErrand(houses, Get<ICityLevelProvider>()),
            new HeroesErrand(
                Get<IHeroesRepository>(),
                Get<IInventoryRepository>(),
                Get<IHeroInventoryAttachingHandler>(),
                Get<IHeroInfoDisplay>()
            ),
            new QuestsErrand(houses, [.. QuestsLoadingOperation.Kinds.Select(kind => servicesProvider.Require<IQuestsManager>(kind))]),
            new MarketErrand(servicesProvider),
            new ObeliskErrand(houses, Get<IObeliskModel>()),
            new TowerErrand(Get<ITowerStorage>(), Get<ITowerFreeEntrance>()),
            new ArenaErrand(Get<IArenaModeEventsRepository>()),
            new GameEventsErrand(Get<IGameEventsNotificationMarker>(), Get<IGameEventsModeUnlockCondition>()),
        ];
        // Registered under GameData.Metagame, whereas the counter that reads them belongs to
        // GameData.Warmode.
        foreach (TownErrand errand in errands)
            servicesProvider.Register(errand, GameData.Metagame);
        // Added in one piece, after the last errand is registered.
        Get<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();
}
