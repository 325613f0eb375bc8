/*
 * Starts the game as a player would and follows it through the logos and the first choices to the
 * city. Time passes only when a test runs the stage, so the moments at which logos end can be
 * checked.
 */
using Viruzurive.Game.Core.Loading;
using Viruzurive.Game.Core.Regimes;
using Viruzurive.Game.Core.Screens;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Core.Start;
using Viruzurive.Game.Core.Time;
using Viruzurive.Game.Core.Windows;
using Viruzurive.Game.Core.Windows.Touch;

namespace Viruzurive.Tests.Game.Core.Start;

public sealed class GameStartTests
{
    [Fact]
    public void The_logos_follow_each_other_and_a_tap_takes_the_player_past_them()
    {
        using FreshFolder folder = new();
        // The first game is closed before the second one starts in the same folder.
        using (GameStage game = new(folder.path))
        {
            Splash splash = game.Stage.world.scenes.Find<Splash>()!;
            List<(double, string)> seen = [];
            splash.OnCompleted += _ => seen.Add((Math.Round(game.Stage.world.time.now), splash.spriteRenderer.sprite!.name));
            game.Stage.Run(2.2f);
            // Within 2.2 seconds just the first logo has ended, at about second 2.
            Assert.Equal([(2, "game")], seen);
        }
        using GameStage again = new(folder.path);
        bool isPast = false;
        again.Stage.world.scenes.Find<Splash>()!.OnCompleted += _ => isPast = true;
        // Only .3 seconds pass in all, far less than the logo's 2, so the tap must be what ends
        // it.
        again.Stage.Run(.2f);
        again.Stage.Click(new(5, 5));
        again.Stage.Run(.1f);
        Assert.True(isPast);
    }

    [Fact]
    public void A_new_player_chooses_a_language_and_a_new_game_and_arrives()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path);
        // The order is that of the screens: language, its confirmation, then the choice of a new
        // game. Each click needs the screen that the one before has opened.
        game.SkipLogos();
        game.Click("settings/ID_ru_NAME");
        game.Click("ui/ID_OK");
        game.Click("remote_saves/ID_CONTINUE_NEW");
        // The regime alone is not enough, as loading may still be going on; the checks below need
        // the finished city.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });

        Assert.Equal("ru", game.Services.Require<Viruzurive.Common.Texts.ITextTable>().language);
        Assert.IsAssignableFrom<IMetagameView>(game.Services.Require<IWidgetsStatusProvider>().topWidget);
        Assert.False(game.Services.Require<IProgressView>().isShown);
        Assert.Null(game.Stage.world.scenes.Find<Splash>());
        Assert.NotNull(game.Services.Get<ITasksScheduler>());
        Assert.NotNull(TooltipWidget.current);   // without it nothing that is held explains itself
    }
}
