/*
 * Starts games with differently prepared preferences and checks which regime they end up in.
 * SampleStarters notes the name of each part that is started, so the tests can compare the whole
 * way and not just its end. Arrive waits for a regime to be entered and loaded. The last two tests
 * use the ordinary starters, since they look at the loading screen and at a message over the town.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Tests.Game.Start;

/// <summary>Where the player finds himself after a start.</summary>
public sealed class EntranceTests : IDisposable
{
    private readonly FreshFolder folder = new();
    /// <summary>
    /// xUnit makes a new instance for each test case, so Started begins empty.
    /// </summary>
    private readonly SampleStarters starters = new() { HasTutorial = true };

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)] // once, the older map
    public void A_new_player_fights_the_tutorial_battle(bool overrides, int oldMap)
    {
        using GameStage game = new(folder.path, starters, before: preferences =>
        {
            preferences.SetInt("GLANG_SELECTED", 1);
            preferences.SetText("LGSSID", "00-00");
            preferences.SetInt("OVERRIDE_TUTORIAL", overrides ? 1 : 0);
            preferences.SetInt("OLD_TUTORIAL", 1);
        });
        game.SkipLogos();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Battle, isLoading: false });
        Assert.Equal(["SampleBattle"], starters.Started);
        // Without the override the start sets OLD_TUTORIAL back from 1 to 0. With it the 1 stays
        // and the override itself is used up, so the next start would clear the older map.
        // Entering the battle does not yet confirm the tutorial.
        Assert.Equal(
            (0, oldMap, 0),
            (
                game.Preferences.GetInt("OVERRIDE_TUTORIAL"),
                game.Preferences.GetInt("OLD_TUTORIAL"),
                game.Preferences.GetInt("TUTCOMP_CONFIRM")
            )
        );
    }

    [Theory]
    [InlineData("")]
    [InlineData("[1]")]
    [InlineData("""{"battleRegime":1}""")]
    [InlineData("""{"version":"0.0","battleRegime":1}""")]
    [InlineData("""{"version":"VERSION","battleRegime":"Tower"}""")]
    [InlineData("""{"version":"VERSION","battleRegime":9}""")]
    [InlineData("""{"version":"VERSION","battleRegime":1}""")] // until somebody can set it up
    [InlineData("""{"version":"VERSION","battleRegime":0,"provinceId":77,"map":"meadow_ford","boosters":[]}""")]
    [InlineData("""{"version":"VERSION","battleRegime":0,"provinceId":2,"map":"../../secret","boosters":[]}""")]
    [InlineData("""{"version":"VERSION","battleRegime":0,"provinceId":2""")]
    [InlineData("""{"version":"VERSION","battleRegime":5}""")] // a duel, which the server doesn't know
    public void A_battle_that_cant_go_on_is_forgotten_without_a_word_and_the_city_opens(string save)
    {
        using GameStage game = new(folder.path, starters, toMenu: true, before: preferences =>
        {
            // Saves with the placeholder get the current version, so they pass for saves of this
            // version and have to be turned down for something else.
            BattleInProgress.Write(preferences, save.Replace("VERSION", BattleSave.currentVersion, StringComparison.Ordinal));
            preferences.SetText("INGAME_0", "a match");
        });
        Arrive(game, GameRegime.CityBuilder);
        // The resuming starter does get its turn, and the city follows when it gives up.
        Assert.Equal(["Common", "BattleInProgressStarter", "City+"], starters.Started);
        Assert.Equal((false, false), (BattleInProgress.Exists(game.Preferences), game.Preferences.GetText("INGAME_0").Length > 0));
    }

    [Fact]
    public void A_reload_enters_the_regime_asked_for_and_from_a_battle_the_city()
    {
        using GameStage game = new(folder.path, starters, toMenu: true);
        Arrive(game, GameRegime.CityBuilder);
        // Forgets the first start, so the list below begins with the first reload.
        starters.Started.Clear();
        game.Runner.ReloadGame(GameRegime.Warmode);
        Arrive(game, GameRegime.Warmode);
        game.Runner.StartBattleRegime(null!);
        Arrive(game, GameRegime.Battle);
        // The same request as above, but now made from a battle, where it leads to the city.
        game.Runner.ReloadGame(GameRegime.Warmode);
        Arrive(game, GameRegime.CityBuilder);
        // "Common" comes once for each reload; the battle is entered without loading it again.
        Assert.Equal(["Common", "War+", "SampleBattle", "Common", "City+"], starters.Started);
    }

    [Fact]
    public void Keys_pressed_at_the_loading_screen_open_nothing_behind_it()
    {
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() =>
        {
            // Enter is pressed at each check that finds the loading screen shown, so a press that
            // got through would hit whatever lies behind it.
            if (game.Services.Get<IProgressView>() is { isShown: true })
                game.Stage.Press(Key.Enter);
            return game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false };
        });
        // A regime wrongly asked for by a key would show itself within this half second.
        game.Run(.5f);
        Assert.Equal((GameRegime.CityBuilder, false), (game.Runner.currentRegime, game.Runner.isLoading));
    }

    [Fact]
    public void What_happened_to_the_progress_is_told_over_the_town()
    {
        using GameStage game = new(folder.path, toCity: true, before: static preferences =>
            preferences.SetText("collection_purse", """{"res2":"5""")
        );
        Arrive(game, GameRegime.CityBuilder);
        game.RunUntil(() => Top() is MessageDialog { state: State.Opened });
        Assert.Single(LoggedErrors.Take());
        game.Click("ui/ID_OK");
        // With the message gone the town's view is on top again, so no second message follows.
        game.RunUntil(() => Top() is IMetagameView);

        static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;
    }

    /// <summary>
    /// If the game already stands loaded in this regime, the condition holds from the start and
    /// proves no new arrival.
    /// </summary>
    private static void Arrive(GameStage game, GameRegime regime) =>
        game.RunUntil(() => game.Runner.currentRegime == regime && !game.Runner.isLoading);
}
