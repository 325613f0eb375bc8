/*
 * Assembles the duels' lobby, battle and entrance and joins them in a registered PvpMode. The team
 * healer comes first, because the lobby's analytics and the battle must use the same one.
 * CreateLobby then registers the health info, the teams, the name builder and the model on its way
 * to the lobby. Roster and Health fetch the heroes and their health by identity, so the parts
 * built here work from the same sources.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Duels.Analytics;
using Viruzurive.Metagame.Duels.Battles;
using Viruzurive.Metagame.Duels.Health;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Health;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Duels.Teams;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Equipment.Skins.Window;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Metagame.Duels.Loading;

/// <summary>
/// Loads the lobby and all that leads from it into a battle. It needs the championship, the gates' bonuses, and the week's rule.
/// </summary>
public sealed class PvpModeLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    /// <summary>
    /// The smallest team of defenders, passed to the size restriction in CreateDefendersTeam.
    /// </summary>
    private const int FewestDefenders = 1;

    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        PvpTeamHealer teamHealer = new(
            Roster(servicesProvider),
            Health(servicesProvider),
            servicesProvider.Require<IDamagedHeroesHealer>(SubsystemIdentity.WARMODE_TEAM_HEALER),
            servicesProvider.Require<IAudioPlayer>()
        );
        PvpModeLobby lobby = CreateLobby(teamHealer, servicesProvider);
        // The lobby is created before the battle, so what CreateLobby registers can already be
        // found in the provider that is passed here.
        PvpBattle battle = PvpBattleAssembly.CreateBattle(teamHealer, servicesProvider);
        // The constructor of PvpMode subscribes the battle to the lobby's OnEnterBattle. Without
        // this object the lobby would open no battle, although both exist.
        servicesProvider.Register(new PvpMode(CreateEntrance(servicesProvider), lobby, battle), GameData.Metagame);
        resultCallback?.Invoke(true);
    }

    private static IHeroesRepository Roster(IGameServicesProvider services) =>
        services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);

    /// <summary>
    /// This is the provider that PvpModeCommonEntitiesLoader registers, not the war mode's provider
    /// that it wraps.
    /// </summary>
    private static IHeroesHealthProvider Health(IGameServicesProvider services) =>
        services.Require<IHeroesHealthProvider>(SubsystemIdentity.PVP_MODE_HEALTH_PROVIDER);

    private static PvpModeLobby CreateLobby(PvpTeamHealer teamHealer, IGameServicesProvider services)
    {
        IHeroesRepository roster = Roster(services);
        IHeroSkinViewController skinWindow = services.Require<IHeroSkinViewController>();
        PvpHeroesHealthInfoProvider healthInfo = new(Health(services));
        services.Register(healthInfo, GameData.Metagame);
        // The attack team's health restriction and the analytics event below share this healer, so
        // the event observes the same object that heals heroes for the team.
        PvpHeroHealer heroHealer = new(Health(services), services.Require<IInGamePaymentTransaction>(), services.Require<IAudioPlayer>());

        PvpModeTeams teams = new(
            new PvpHeroesRepository(roster, healthInfo),
            CreateAttackTeam(heroHealer, services),
            CreateDefendersTeam(services)
        );
        services.Register(teams, GameData.Metagame);
        // Nothing in this method uses the name builder. It is registered for others, such as
        // PvpHistoryLoader.
        services.Register(
            new PvpOpponentNameBuilder(services.Require<IInterpreter>(), services.Require<IUserInfoStorage>()),
            GameData.Metagame
        );
        PvpModeModel model = new(teams, services.Require<IWeeklyModifier>(), services.Require<IPvpChampionshipProgressInfo>());
        services.Register(model, GameData.Metagame);
        // The skin controller receives the model here and the history's request in
        // PvpHistoryLoader. The entrance later calls the same controller before it lets the player
        // in.
        services.Require<IHeroSkinController>().Attach(model);

        // A hero who is unlocked gets the short card with his health in the duels, and a locked
        // one gets the skin window. That same window is tracked for analytics below.
        PvpHeroesSkinSetsInfoDisplay heroesInfo = new(
            skinWindow,
            new UnlockedPvpHeroesInfoDisplay(services.Require<IHeroInfoDisplay>(), Health(services))
        );
        PvpModeLobby lobby = new(
            model,
            new PvpModeLobbyViewLoader(services),
            services.Require<IHeroSkinModel>(),
            roster,
            heroesInfo,
            services.Require<IHeroesUnlocker>(),
            services.Require<IActivePvpSeasonStorage>()
        );
        // The lobby is registered by itself as well as inside PvpMode, so other code can reach its
        // Refresh and its events.
        services.Register(lobby, GameData.Metagame);
        services.Track(new HeroSkinUnlockedAnalyticsEvent(skinWindow));
        services.Track(new HealHeroBeforeBattleAnalyticsEvent(heroHealer, teamHealer));
        return lobby;
    }

    private static PvpModeHeroesTeamParticipants CreateAttackTeam(PvpHeroHealer heroHealer, IGameServicesProvider services) =>
        new(
            new PvpAttackTeamParticipantsStorage(Roster(services), services.Require<IPvpModeStorage>()),
            new PvpModeHeroesAttackTeamHealthRestriction(Roster(services), Health(services), heroHealer)
        );

    /// <summary>
    /// Two restrictions are combined for the defenders: one takes the provider of possible
    /// defenders, which comes from the server's reply, and the other the smallest team size. New
    /// rules for defenders belong in this composite.
    /// </summary>
    private static PvpModeHeroesTeamParticipants CreateDefendersTeam(IGameServicesProvider services)
    {
        IMessageDialog messageDialog = services.Require<IMessageDialog>();
        PvpDefendTeamParticipantsStorage storage = new(Roster(services), services.Require<IPvpModeStorage>());
        PvpModeHeroesTeamCompositeRestriction restriction = new();
        restriction.AddRestriction(
            new PvpModeDefendersTeamParticipantsRestriction(services.Require<IPvpModePossibleDefendersProvider>(), messageDialog)
        );
        // The restriction gets the very storage that the team uses. With a storage of its own it
        // would judge a different object from the one that the team changes.
        restriction.AddRestriction(new PvpModeHeroesDefendersTeamMinSizeRestriction(FewestDefenders, storage, messageDialog));
        return new(storage, restriction);
    }

    private static PvpModeEntrance CreateEntrance(IGameServicesProvider services)
    {
        IMessageDialog messageDialog = services.Require<IMessageDialog>();
        // The required city level is the same configured value that WarmodePvpEntitiesLoader gives
        // to the button on the map. If it were 5, the button would be hidden at level 4 and shown
        // at 5, so a change of source here must be made there too.
        PvpModeCompositionUnlockCondition condition = new([
            new AchievedLevelPvpModeUnlockCondition(
                services.Require<IConfigsRepository>().GetConfig<IPvpModeGeneralConfig>("")!.pvpModeUnlockCityLevel,
                services.Require<ICityLevelProvider>(),
                messageDialog,
                services.Require<IInterpreter>().Translate("pvp/ID_ACHIEVE_CITY_LEVEL_FIRST")
            ),
            new NotAttackedPvpModeUnlockCondition(services.Require<IGameServerRequest>(), messageDialog, services.Require<IWaitDialog>()),
        ]);
        // PvpModeEntrance uses these in turn: it verifies the condition, syncs the championship's
        // results, then calls the skin controller, and only after that reports that the player has
        // entered.
        return new(condition, services.Require<IPvpChampionship>(), services.Require<IHeroSkinController>());
    }
}
