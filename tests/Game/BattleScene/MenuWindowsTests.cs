/*
 * Opens windows over the main menu as a player would, by clicks and the back key, and checks which
 * window is on top. Each test waits until the city regime has finished loading, and after each
 * action until the expected window is there, because windows open and close over several frames.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Game.Metagame.Profile.Settings;
using Viruzurive.Game.Metagame.Skirmish;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.BattleScene;

public sealed class MenuWindowsTests
{
    [Fact]
    public void Settings_and_records_open_over_the_menu_and_the_back_key_leads_back()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        // Nobody has climbed the tower yet, and the game says so.
        foreach ((string button, Type window) in ((string, Type)[])[("ui/main_menu_settings", typeof(SettingsView)), ("ui/main_menu_records", typeof(MessageDialog))])
        {
            game.Click(button);
            // Records are read from the disk on another thread, which takes its own time.
            game.RunUntil(() => Top()?.GetType() == window && Top()!.state == State.Opened, mostSeconds: 10_000);
            // Pressed only once the window is fully open; the next button is clicked only when the
            // menu is on top again.
            game.Stage.Press(Key.Escape);
            game.RunUntil(() => Top() is UiMainMenu);
        }
    }

    [Fact]
    public void What_happened_to_the_progress_is_told_over_the_menu()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true, before: preferences => preferences.SetText("collection_purse", """{"res2":"5"""));
        // The purse was stored as JSON that breaks off in the middle, before the game started. The
        // game must still reach the menu, log one error and tell the player.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.RunUntil(() => Top() is MessageDialog { state: State.Opened });
        Assert.Single(LoggedErrors.Take());
        game.Click("ui/ID_OK");
        game.RunUntil(() => Top() is UiMainMenu);
    }

    /// <summary>
    /// Asked anew at each call, so a waiting condition sees the window of the current frame, or
    /// null if there is none.
    /// </summary>
    private static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;
}
