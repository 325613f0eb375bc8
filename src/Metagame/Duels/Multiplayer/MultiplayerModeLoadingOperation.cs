/*
 * Builds the objects of the online battle mode by hand and connects them to the town's screen.
 * Perform asks for a game server first; with one it creates the mode, registers it and lets the
 * screen's event activate it. CreateMode joins two chains that share one injection and one
 * repository of battle heroes: the search for an opponent, and the exchange of commands during the
 * battle.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Duels.Loading;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.Duels.Multiplayer;

/// <summary>
/// Loads the battle between two players who are online at the same time. It serves one battle: the town is loaded anew after each. Without
/// a game server there is nobody to meet.
/// </summary>
public sealed class MultiplayerModeLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // Get may give null, and then the mode is neither made nor registered. The other services
        // are fetched with Require, as the mode can't do without them.
        if (servicesProvider.Get<IGameServerRequest>() is { } request)
        {
            MultiplayerMode mode = CreateMode(request);
            servicesProvider.Register(mode, GameData.CityBuilder);
            servicesProvider.Require<ICityBuilderView>().OnStartMultiplayerBattle += mode.Activate;
        }
        // Progress is added with or without a server, so the loading bar still gets this step's
        // share.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    private MultiplayerMode CreateMode(IGameServerRequest request)
    {
        // The injection and the configuration's builder get the same repository, so the enemies
        // whom the builder adds are those the injection works with.
        PvpBattleHeroesRepository heroes = servicesProvider.CreateBattleHeroes("MULT");

        RemoteUserCommandsProcessor processor = new();
        processor.AddCommandHandler(new MoveRemoteUserUnitCommandHandler(servicesProvider.Require<ICoroutineStarter>()));
        LocalUserCommandsSender sender = new(new SendCommandRequest(request));
        // Activate starts the handlers that are in the list by then, so both are added before the
        // sender is handed on.
        sender.AddCommandHandler(new EndTurnCommandHandler());
        sender.AddCommandHandler(new MoveUnitCommandHandler());
        MultiplayerBattleInjection injection = new(
            heroes,
            sender,
            new(new RemoteUserCommandsReader(request, new RemoteUserCommandsResponseParser()), processor)
        );
        // The exit is set here, before the starter can use the injection for a battle.
        injection.SetBattleExit(servicesProvider.Require<IBattleRegimeExit>());

        MultiplayerBattleConfigParser configParser = new(new PvpOpponentHeroDataParser(new PvpOpponentHeroInventoriesDataParser()));
        MultiplayerOpponentSearchRequest search = new(
            request,
            new MultiplayerOpponentsSearchResponseParser(configParser),
            servicesProvider.Require<IClock>(),
            servicesProvider.Require<IWaitDialog>()
        );
        MultiplayerOpponentFinder finder = new(
            new MultiplayerBattleHeroSelector(servicesProvider.Require<IHeroesRepository>()),
            search,
            servicesProvider.Require<IMessageDialog>()
        );
        MultiplayerBattleStarter starter = new(
            new MultiplayerBattleConfigBuilder(injection, heroes),
            servicesProvider.Require<IBattleRegimeStarter>()
        );
        return new(finder, starter);
    }
}
