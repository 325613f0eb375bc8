/*
 * Clicks in the main menu at awkward moments: before loading has ended, during another load, and
 * with a message on top. The tests wait on the runner's regime, GameFlow's loading flag and the
 * topmost widget, because windows open and close over several frames.
 */
using Viruzurive.BattleScene;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Skirmish;
using Viruzurive.Player.City;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Skirmish;

public sealed class MenuWindowsTests
{
    /// <summary>The menu can be clicked before everything has been loaded, since the loading screen goes earlier.</summary>
    [Theory]
    [InlineData("ui/main_menu_city")]
    [InlineData("ui/main_menu_scenario")]
    public void Whoever_clicks_before_all_is_loaded_breaks_nothing(string key)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        // The click is repeated each time the condition is asked, from the first moment the button
        // exists, so it also falls into the time when the rest is still loading.
        game.RunUntil(() =>
        {
            if (game.Stage.FindButtons(key).FirstOrDefault() is { } button)
                game.Stage.Click(button.rectangle.worldMiddle);
            // One ending for each key: the town becomes active, or the scenario has a unit whose
            // turn it is.
            return game.Services.Get<ICityBuilderStatusProvider>() is { activated: true } || SceneManager.Context?.activeUnit is not null;
        });
    }

    /// <summary>The menu stands open while something is loaded, and comes back before the last battle has gone.</summary>
    [Fact]
    public void Whoever_clicks_while_something_is_loaded_gets_what_he_chose_first_and_can_choose_again()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Click("ui/main_menu_skirmish");
        // The second choice comes while the first may still be loading. The set-up window of the
        // skirmish has to appear, so the first one counts.
        game.Stage.Click("ui/main_menu_simulator");
        game.RunUntil(() => game.Stage.world.scenes.Find<UiLevelConfig>() is not null && !GameFlow.Instance!.isLoading);
        Assert.Null(Top());
        game.Run(.5f);
        game.Stage.Press(Key.Escape);
        // Escape must have started the way back already, so that the next click really falls into
        // a load.
        Assert.True(GameFlow.Instance!.isLoading);
        game.Stage.Click("ui/main_menu_skirmish");
        // The click before this one may be lost, but this one has to open the set-up window again.
        game.Click("ui/main_menu_skirmish");
        game.RunUntil(() => game.Stage.world.scenes.Find<UiLevelConfig>() is not null);
    }

    [Fact]
    public void A_message_lies_over_the_menu_and_the_back_key_ends_first_it_and_then_the_game()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        UiMainMenu menu = game.Services.Require<UiMainMenu>();
        Assert.DoesNotContain(true, new[] { menu._fakeInfo.active, menu._fakeCredits.active, menu._faceCity.active });
        menu.UnavalableEventTap();
        game.Click("ui/ID_OK");
        Assert.False(menu._fakeInfo.active);

        game.Services.Require<IMessageDialog>().ShowMessageId("ui/battle_map_broken", closedCallback: null);
        game.RunUntil(() => Top() is MessageDialog { state: State.Opened });
        game.Stage.Press(Key.Escape);
        game.RunUntil(() => Top() is UiMainMenu);
        // The first press may close only the message. The second one meets the bare menu and asks
        // to quit.
        Assert.False(game.Stage.world.isQuitAsked);
        game.Stage.Press(Key.Escape);
        Assert.True(game.Stage.world.isQuitAsked);
    }

    private static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;
}
