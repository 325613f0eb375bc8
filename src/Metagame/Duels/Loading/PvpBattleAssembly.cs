using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Duels.Battles;
using Viruzurive.Metagame.Duels.Health;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Battles;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Health;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Online;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Duels.Loading;

/// <summary>Puts together the services of a duel. They serve one battle: the metagame is loaded anew after each.</summary>
public static class PvpBattleAssembly
{
    public static PvpBattle CreateBattle(PvpTeamHealer teamHealer, IGameServicesProvider services)
    {
        IPvpModeGeneralConfig config = services.Require<IConfigsRepository>().GetConfig<IPvpModeGeneralConfig>("")!;
        IMessageDialog messageDialog = services.Require<IMessageDialog>();
        IWaitDialog waitDialog = services.Require<IWaitDialog>();
        IGameServerRequest request = services.Require<IGameServerRequest>();
        IPvpBattleLocalStorage localStorage = services.Require<IPvpBattleLocalStorage>();
        IBattleRegimeStarter regimeStarter = services.Require<IBattleRegimeStarter>();

        PvpOpponentsSearchResponseParser responseParser = new(
            new PvpOpponentHeroDataParser(new PvpOpponentHeroInventoriesDataParser()),
            new PvpOpponentDefendersBonusParser(),
            services.Require<IPvpOpponentNameBuilder>()
        );
        PvpOpponentFinder finder = new(
            new PvpOpponentsSearchRequest(request, responseParser, waitDialog),
            new PvpOpponentSearchConditions(config, services.Require<IPvpModeStorage>()),
            messageDialog
        );
        PvpDefendersRpgModsProvider gifts = new(
            services.Require<IDefendersBonusLevelProvider>(),
            services.Require<IDefendersBonusesRepository>(),
            services.Require<IDefendersBonusInfoRepository>(),
            services.Require<IInterpreter>(),
            services.Require<IInterpreter>().Translate("pvp/ID_DEFENDERS_BUFF_HEADER_PREFIX")
        );

        PvpBattleHeroesRepository heroes = services.CreateBattleHeroes();
        PvpBattleLifeCycle lifeCycle = new(
            new PvpBattleAliveKeeper(request, services.Require<IClock>()),
            new PvpBattleFinalizer(request, waitDialog),
            services.Require<IGameStarter>()
        );
        PvpBattleInjection injection = new(
            heroes,
            new PvpHeroesHealthStorage(services.Require<IClock>(), heroes, services.Require<IWarmodeStorage>()),
            lifeCycle,
            config.maxBattleRoundsToWin
        );
        injection.SetBattleExit(services.Require<IBattleRegimeExit>());
        PvpBattleStartRecorder startRecorder = new(services.Require<IPvpSeasonActivityRecorder>());
        foreach (object entity in (object[])[startRecorder, responseParser, gifts, heroes, injection])
            services.Register(entity, GameData.Metagame);

        InterruptedPvpBattleWeeklyModifier rule = new(localStorage, services.Require<IModifiersRepository>());
        services.Register(
            new PvpBattleRecover(
                localStorage,
                new PvpBattleCheckFinishedRequest(request, waitDialog),
                new InterruptedPvpBattleStarter(
                    new ContinuePvpBattleRequest(request, responseParser, waitDialog),
                    Runner(rule, new InterruptedPvpBattleMapSelector(localStorage)),
                    messageDialog
                )
            ),
            GameData.Metagame
        );
        return new(
            Runner(services.Require<IWeeklyModifier>(), new PvpMapSelector(services.Require<IRandom<int>>(), config)),
            new PvpTeamValidator(messageDialog, teamHealer),
            services.CreateSelector(finder)
        );

        PvpBattleRunner Runner(IWeeklyModifier weeklyModifier, IPvpMapSelector map) =>
            new(
                new PvpBattleConfigBuilder(
                    new PvpBattleInjectionBuilder(injection, gifts, weeklyModifier, services.Require<IX2ExpAnnouncementTimeProvider>()),
                    heroes,
                    map,
                    localStorage
                ),
                regimeStarter,
                startRecorder
            );
    }
}
