/*
 * Runs a whole game against a local server, spoils one server call at a time and checks that the
 * player can still leave the lobby and open it again. For each fault the test swaps in a faulty
 * call, starts the duel mode, tries to reach the history and goes back to the main view. Then it
 * puts the working call back and waits for the lobby to open. The local functions share the one
 * running game and judge it by its top widget.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Duels.History;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.Server;
using Viruzurive.Server.Towns;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Player.Duels;

namespace Viruzurive.Tests.Metagame.Duels;

/// <summary>
/// Whatever the server does while somebody opens the lobby or looks at past duels, he gets back to a screen that takes his clicks, and a
/// second try works.
/// </summary>
public sealed class LobbyFaultsTests
{
    /// <summary>
    /// Must exceed the time that the game itself waits for a silent server, or GoBack would give up
    /// before the wait box does.
    /// </summary>
    private const float LongerThanAnyWait = 100;

    [Theory]
    [InlineData("pvp_async_battle_exists")]
    [InlineData("pvp_async_finish_interrupted_battles")]
    [InlineData("pvp_async_get_earliest_battle_result")]
    [InlineData("pvp_async_get_history")]
    public void A_second_try_works(string call)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: static preferences =>
        {
            foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN", "ZAFIRA"])
                preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
            TutorialStorage.LearnAll(preferences);
            preferences.SetInMap("collection_shop", "PPW_ID_STARTER_PACK", "1");
            preferences.SetInt("__RSRLAL_", 1000);
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        LocalGameServer server = game.Services.Require<LocalGameServer>();
        // Taken before the first fault is added, so that the working call can be put back after
        // each one.
        ServerCall sound = server.Find(call);
        new WorldMemory(game.Services.Require<IPvpWorldStorage>()).RememberAttack(
            new(town: 3, strength: 12, bonus: 2, place: 20, isWon: true, points: 30, time: 1_767_290_400)
        );
        // Clears whatever the start has put over the city, so that the first fault begins from the
        // main view.
        GoBack();
        foreach (string fault in (string[])["refuses", "<html>", "null", """{"attacks":"[{}]","defends":7,"exists":"no"}""", "silent"])
        {
            server.Add(new FaultyCall(call, fault));
            game.Services.Require<IPvpMode>().Activate();
            game.Run(1);
            // With some faults the lobby doesn't come up, and then there is no history button to
            // click.
            if (Top() is PvpModeLobbyView)
                game.Click("pvp/ID_LOBBY_HISTORY");
            game.Run(1);
            GoBack();
            server.Add(new FaultyCall(call, sound));
            OpenLobby();
            GoBack();
        }
        ReadHistory();
        // The server isn't asked again, even after another attack.
        server.Add(new FaultyCall("pvp_async_get_history", "refuses"));
        // Raised by hand to stand for a new attack. The call refuses by now, so the history can
        // only open from what the reading before has left in the game.
        game.Services.Require<IUnwatchedPvpBattlesStorage>().unwatchedBattlesTotal++;
        ReadHistory();

        void OpenLobby()
        {
            game.Services.Require<IPvpMode>().Activate();
            game.RunUntil(() => Top() is PvpModeLobbyView { state: State.Opened });
        }

        void ReadHistory()
        {
            OpenLobby();
            game.Click("pvp/ID_LOBBY_HISTORY");
            game.RunUntil(() => Top() is PvpHistoryView { state: State.Opened });
            GoBack();
        }

        // The condition does the work: each look presses one key and returns false, so that the
        // next look judges the result. With a message over the lobby that is Enter, then Escape,
        // then true in the city. A wait box gets no key, as it has to go by itself, and a main
        // view counts only once input is no longer blocked.
        void GoBack() =>
            game.RunUntil(
                () =>
                {
                    if (Top() is IMetagameView)
                        return !game.Services.Require<IInputStatusProvider>().inputBlocked;
                    if (Top() is Widget { state: State.Opened } and not WaitDialog)
                        game.Stage.Press(Top() is MessageDialog ? Key.Enter : Key.Escape);
                    return false;
                },
                LongerThanAnyWait
            );

        IWidget? Top() => ((IWidgetsStatusProvider)game.Services.Require<UIManager>()).topWidget;
    }
}
