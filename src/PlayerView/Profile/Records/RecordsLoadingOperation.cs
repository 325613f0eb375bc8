/*
 * Builds the records feature while the game loads, and registers its parts for the city builder.
 * The table ids, the tower's first and then those of the arena events, become a dictionary from
 * which the window's model picks a list. The window and the handler of arena changes are made
 * before the marker's state provider, because its constructor subscribes to both.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Records;

public sealed class RecordsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        ITowerStorage towerStorage = servicesProvider.Require<ITowerStorage>();
        INetModeEntitiesFactory factory = servicesProvider.Require<INetModeEntitiesFactory>();
        IRecordsRequestsSender sender = factory.CreateRecordsRequestsSender(servicesProvider);

        Dictionary<string, IRegimeTopPlayersList> lists = [];
        // Assigning by index lets a repeated id replace the earlier list, where Add would throw.
        foreach (string table in ArenaEvents().Prepend(RecordsTables.Tower))
            lists[table] = new RegimeTopPlayersList(table, sender);
        TopPlayersList topPlayersList = new(
            new TopPlayersListModel(lists),
            new TopPlayersListViewLoader(new RecordsComponentsLocator().viewLocation, servicesProvider),
            servicesProvider.Require<IMessageDialog>()
        );
        servicesProvider.Register(topPlayersList, GameData.CityBuilder);

        ArenaRegimesRecordsChangesHandler arenaChanges = new([
            .. RecordsTables.ArenaModes.Select(mode => servicesProvider.Require<IArenaModeStorage>(mode)),
        ]);
        servicesProvider.Register(arenaChanges, GameData.CityBuilder);
        servicesProvider.Register(
            new RecordsMarkerStateProvider(topPlayersList, towerStorage, arenaChanges, servicesProvider.Require<IPreferences>()),
            GameData.CityBuilder
        );
        servicesProvider.Register(factory.CreateUserRecordsReporter(servicesProvider), GameData.CityBuilder);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    /// <summary>
    /// Yields the event ids mode by mode, reading each mode's config only when the loop in Perform
    /// gets to it.
    /// </summary>
    private IEnumerable<string> ArenaEvents()
    {
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        foreach (string mode in RecordsTables.ArenaModes)
        {
            IArenaModeConfig? config = configs.GetConfig<IArenaModeConfig>(mode);
            // A missing config makes the comparison with null false, so that mode yields nothing;
            // with totalEvents of 3, the indexes are 0, 1 and 2.
            for (int i = 0; i < config?.totalEvents; i++)
                yield return config.GetEventConfigAt(i).id;
        }
    }
}
