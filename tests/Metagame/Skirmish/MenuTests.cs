using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Skirmish;
using Viruzurive.Metagame.Skirmish.Simulation;
using Viruzurive.Player.City;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Skirmish;

public sealed class MenuTests
{
    /// <summary>
    /// Pictures of the screen's size that the renderer keeps from its first battle on. All other textures go with their battle.
    /// </summary>
    private const int KeptScreens = 2;

    /// <summary>
    /// The number of textures for the heroes' portraits, small and large, and their spells. The first battle draws them, and the heroes
    /// keep them for the whole run.
    /// </summary>
    private const int HeroesSheets = 3;

    /// <summary>From the menu into a battle, out of it, and into the next one. Simulations take the same way.</summary>
    [Fact]
    public void Battles_lead_back_to_the_menu()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Stage.Run(.1f);
        int texturesAtMenu = game.Stage.machine.batch.textures.count;
        foreach (
            string[] way in (string[][])
                [
                    ["ui/main_menu_skirmish", "ui/level_start"],
                    ["ui/main_menu_scenario"],
                    ["ui/main_menu_skirmish", "ui/level_start"],
                ]
        )
        {
            foreach (string key in way)
                game.Click(key);
            // If a fighter wants to talk first, the test waits until he has finished.
            game.RunUntil(() => SceneManager.Context?.control is ControlPlayer or ControlAi, mostSeconds: 60);
            Assert.Null(((IWidgetsStatusProvider)UIManager.main).topWidget);
            // Nobody has learned anything from a spell book here.
            Assert.False(BattleInjection.current!.ServicesProvider!.Require<IBattleSpellBook>().IsAvailableInBattle());

            game.Stage.Run(3, framesPerSecond: 10);
            SceneManager.Context!.winner = SceneManager.Match!.team1;
            SceneManager.UiGameHud!.TurnEndInstant();
            // The player taps the banner away, then the result.
            game.RunUntil(() =>
            {
                if (SceneManager.Get is not null)
                    game.Stage.Click(new(640, 360));
                return SceneManager.Get is null;
            });
            Assert.Null(BattleInjection.current);
            game.Stage.Run(5, framesPerSecond: 30); // what nobody sees any more leaves by then
            Assert.Equal(("metagame", "town"), (game.Sound.music.currentPlaylist, game.Sound.surroundings.place));
            Assert.NotNull(game.Stage.world.scenes.FindWithTag(Camera.MainTag)); // or town and map would stay black
            Assert.InRange(game.Stage.machine.batch.textures.count, 0, texturesAtMenu + KeptScreens + HeroesSheets);
        }
        game.Click("ui/main_menu_skirmish");
        game.RunUntil(() => game.Stage.world.scenes.Find<UiLevelConfig>() is not null);
        game.Stage.world.scenes.Find<UiLevelConfig>()!._simulateCount.text = "3";
        game.Click("ui/level_simulate");
        game.RunUntil(
            () => game.Stage.world.scenes.Find<UiSimulatorView>()?.LogText.text.Contains("team1_win", StringComparison.Ordinal) == true,
            mostSeconds: 100_000
        );
        game.Click("ui/level_back");
        game.Click("ui/main_menu_skirmish");
        game.RunUntil(() => game.Stage.world.scenes.Find<UiLevelConfig>() is not null && !GameFlow.Instance!.isLoading);
        game.Stage.Press(Key.Escape);
        game.Click("ui/main_menu_scenario");
    }

    [Fact]
    public void The_menu_leads_to_the_simulator_and_to_the_town()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Click("ui/main_menu_simulator");
        game.Click("ui/level_back");
        game.Click("ui/main_menu_city");
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        Assert.Null(game.Stage.world.scenes.Find<UiMainMenu>());
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        game.Runner.StartCityBuilderRegime();
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
    }

    [Fact]
    public void A_broken_map_leads_back_to_the_menu_with_a_word()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        LevelConfig before = UiLevelConfig.setUp;
        UiLevelConfig.setUp = before with { levelName = "nowhere" };
        game.Click("ui/main_menu_skirmish");
        game.Click("ui/level_start");
        game.RunUntil(() => SceneManager.Get is null);
        Assert.Contains("unable to load map [Configs/Maps/nowhere", Assert.Single(LoggedErrors.Take()), StringComparison.Ordinal);
        game.Click("ui/ID_OK");

        UiLevelConfig.setUp = before;
        game.Click("ui/main_menu_skirmish");
        game.Click("ui/level_start");
        // The set-up window covers the field until the battle is complete.
        game.RunUntil(() => game.Stage.world.scenes.Find<UiLevelConfig>() is null);
        Assert.NotNull(SceneManager.Context?.activeUnit);
        game.RunUntil(() => SceneManager.Context?.control is not null);
    }

    [Fact]
    public void A_fighter_says_who_he_is_before_he_is_chosen()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        LevelConfig before = UiLevelConfig.setUp;
        game.Click("ui/main_menu_skirmish");
        game.RunUntil(() => game.Stage.world.scenes.Find<UiLevelConfig>() is not null && !GameFlow.Instance!.isLoading);
        UiLevelConfig screen = game.Stage.world.scenes.Find<UiLevelConfig>()!;
        Vector2 wren = WindowStage.Middle(screen.unitRoot.sceneObject.FindAll<HeroCard>().First().button);

        game.Stage.machine.input.Post(InputRecord.Move(wren));
        game.Stage.Run(1);
        Assert.Contains("90/90", TooltipWidget.current!.tooltip.text, StringComparison.Ordinal);
        game.Stage.Click(wren);
        game.Stage.Run(.2f);
        Assert.Equal("WREN", UiLevelConfig.setUp.player[0]);
        Assert.False(screen.nobody.active);

        screen._filterText.changed!(screen._filterText.text = "pirate_1");
        IEnumerable<HeroCard> found = screen.unitRoot.sceneObject.FindAll<HeroCard>().Where(static card => card.sceneObject.active);
        Assert.True(found.Count() > 1); // the more experienced ones too
        screen.OnTemplateUnitClick("WREN_ON_LEAVE");
        screen.OnStart();
        game.RunUntil(() => SceneManager.Context?.control is not null, mostSeconds: 60);
        UiLevelConfig.setUp = before;
    }
}
