using Viruzurive.BattleScene;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Skirmish;
using Viruzurive.PlayerView.Profile.Settings;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Skirmish;

public sealed class MenuWindowsTests
{
    [Fact]
    public void Settings_open_over_the_menu_and_the_back_key_leads_back()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Click("ui/main_menu_settings");
        game.RunUntil(() => Top() is SettingsView { state: State.Opened });
        game.Stage.Press(Key.Escape);
        game.RunUntil(() => Top() is UiMainMenu);
    }

    /// <summary>The menu can be clicked before everything has been loaded, since the loading screen goes earlier.</summary>
    [Theory]
    [InlineData("ui/main_menu_settings")]
    [InlineData("ui/main_menu_scenario")]
    public void Whoever_clicks_before_all_is_loaded_breaks_nothing(string key)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() =>
        {
            if (game.Stage.FindButtons(key).FirstOrDefault() is { } button)
                game.Stage.Click(button.rectangle.worldMiddle);
            return Top() is SettingsView || SceneManager.Context?.activeUnit is not null;
        });
    }

    [Fact]
    public void What_happened_to_the_progress_is_told_over_the_menu()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true, before: preferences =>
            preferences.SetText("collection_purse", """{"res2":"5""")
        );
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.RunUntil(() => Top() is MessageDialog { state: State.Opened });
        Assert.Single(LoggedErrors.Take());
        game.Click("ui/ID_OK");
        game.RunUntil(() => Top() is UiMainMenu);
    }

    private static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;
}
