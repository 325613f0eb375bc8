/*
 * Builds the history of duels and the request that feeds it, and registers both for the metagame.
 * The request and the builder go into a PvpHistoryModel, which PvpHistory joins with a view
 * loader, a display of heroes and the message dialog. CreateBattleHeroes, an extension below,
 * gives the builder a repository that can hold heroes of both sides.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Duels.History;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.History;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Metagame.Duels.Loading;

/// <summary>Loads the history of duels. It needs the lobby's loader, which knows the towns' names.</summary>
public sealed class PvpHistoryLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        IMessageDialog messageDialog = servicesProvider.Require<IMessageDialog>();
        PvpHistoryRequest request = new(
            servicesProvider.Require<IGameServerRequest>(),
            new PvpHistoryResponseParser(
                new PvpOpponentHeroDataParser(new PvpOpponentHeroInventoriesDataParser()),
                new PvpOpponentDefendersBonusParser()
            ),
            servicesProvider.Require<IWaitDialog>()
        );
        // IPvpOpponentNameBuilder is registered in PvpModeLoader.CreateLobby, so this line fixes
        // the order of the two loaders.
        PvpHistoryProviderBuilder builder = new(
            servicesProvider.CreateBattleHeroes(),
            servicesProvider.Require<IDefendersBonusInfoRepository>(),
            new PvpHistoryDateStringFactory(servicesProvider.Require<IClock>(), servicesProvider.Require<IInterpreter>()),
            servicesProvider.Require<IPvpOpponentNameBuilder>()
        );
        // Health comes from the provider of maximum health here, while the lobby's cards take it
        // from the provider of the duels' mode.
        UnlockedPvpHeroesInfoDisplay heroes = new(
            servicesProvider.Require<IHeroInfoDisplay>(),
            servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.MAX_HEALTH_PROVIDER)
        );
        // One request object is registered, used by the model and attached to the skin controller
        // below. Separate objects would leave the controller attached to a request that the
        // history doesn't use.
        servicesProvider.Register(request, GameData.Metagame);
        servicesProvider.Register(
            new PvpHistory(
                new PvpHistoryModel(request, builder),
                new(new PvpModeComponentsLocator().historyViewPrefabLocation, servicesProvider, GameData.Metagame),
                heroes,
                messageDialog
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IHeroSkinController>().Attach(request);
        resultCallback?.Invoke(true);
    }
}

/// <summary>
/// Each call to CreateBattleHeroes makes a new repository and registers nothing, so callers who
/// must see the same opponent's heroes have to share the result. The suffix is passed on for the
/// ids of enemy heroes, and a caller can replace the default "PVP".
/// </summary>
internal static class BattleHeroesLoading
{
    /// <summary>Creates a repository with the player's heroes, and with room for those of an opponent.</summary>
    public static PvpBattleHeroesRepository CreateBattleHeroes(this IGameServicesProvider services, string enemyHeroIdSuffix = "PVP") =>
        new(
            services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
            new PvpOpponentHeroesFactory(
                services.Require<IHeroCommandsRepository>(),
                services.Require<IConfigsRepository>().GetConfig<IHeroLevelsConfig>("")!,
                new PvpHeroInventoriesContainerFactory(services.Require<IInventoriesContainer>())
            ),
            enemyHeroIdSuffix
        );
}
