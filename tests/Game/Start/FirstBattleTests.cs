using Viruzurive.Core.Windows;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Lessons;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.BattleScene.Controls;
using Viruzurive.Game.Metagame.Messages.Comics;
using Viruzurive.Game.Metagame.Tutorial;

namespace Viruzurive.Tests.Game.Start;

public sealed class FirstBattleTests
{
    private readonly Random random = new(5);

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void Who_does_what_the_lessons_ask_for_reaches_their_end_and_plays_on_alone(int width, int height)
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        game.Stage.Resize(width, height);
        LessonPupil pupil = new(game.Stage) { secondsToRead = .2f };
        game.RunUntil(() => !game.Services.Require<ITutorial>().scenariosIds.Contains("FIRST_BATTLE"), mostSeconds: 120);
        pupil.mostActs = 0;
        game.RunUntil(() => SceneManager.Running.context is { activeUnit: { } unit, control: not null } && unit.team == SceneManager.Running.match.team1);
        game.Run(2);
        Assert.IsType<ControlPlayer>(SceneManager.Running.context.control);
    }

    [Fact]
    public void Who_loses_it_hears_the_story_all_the_same_and_need_not_repeat_it()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        SceneManager.Context!.winner = SceneManager.Match!.team2;
        SceneManager.UiGameHud!.TurnEndInstant();
        game.RunUntil(() =>
        {
            if (SceneManager.Get is not null) game.Stage.Click(new(640, 360));
            return game.Stage.world.scenes.Find<ComicsView>() is { state: State.Opened };
        });
        Assert.Equal(1, game.Preferences.GetInt("TUTCOMP_CONFIRM"));
    }

    /// <summary>./test -explicit only -method "*wild_clicks*"</summary>
    [Fact(Explicit = true)]
    public void Ten_thousand_wild_clicks_leave_a_battle_that_can_be_finished()
    {
        int clicks = 0;
        while (clicks < 10_000)
        {
            using FreshFolder folder = new();
            using GameStage game = Begin(folder.path);
            int most = clicks + random.Next(50, 1500);
            while (clicks < most && game.Runner is { currentRegime: GameRegime.Battle, isLoading: false })
            {
                ClickWildly(game);
                clicks++;
            }
            game.Run(1);
            if (game.Stage.FindButtons("ui/ID_NO").Any()) game.Click("ui/ID_NO");
            _ = new LessonPupil(game.Stage) { secondsToRead = .2f };
            game.RunUntil(() => game.Runner.currentRegime != GameRegime.Battle || game.Services.Get<ITutorial>()?.scenariosIds.Contains("FIRST_BATTLE") != true, mostSeconds: 200);
        }
    }

    private void ClickWildly(GameStage game)
    {
        Button[] buttons = [.. game.Stage.world.scenes.FindAll<Button>().Where(button => !CanvasGroup.Hides(button.transform))];
        Vector2 size = game.Stage.world.view.size, at = size * new Vector2(random.NextSingle(), random.NextSingle());
        // Whoever says yes to the question whether he wants to skip it has chosen his end.
        if (game.Stage.FindButtons("ui/ID_NO").FirstOrDefault() is { } no) at = no.rectangle.worldMiddle;
        else if (buttons.Length > 0 && random.Next(3) == 0) at = buttons[random.Next(buttons.Length)].rectangle.worldMiddle;
        int pointer = random.Next(8) == 0 ? Pointer.Right : Pointer.Left;
        game.Stage.machine.input.Post(InputRecord.Move(at));
        game.Stage.machine.input.Post(InputRecord.Press(at, pointer));
        if (random.Next(4) == 0) game.Run(random.NextSingle());
        if (random.Next(3) == 0) game.Stage.machine.input.Post(InputRecord.Move(at += size * .2f * new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f)));
        game.Stage.machine.input.Post(InputRecord.Release(at, pointer));
        game.Run(random.NextSingle() * .15f);
    }

    private static GameStage Begin(string folder)
    {
        GameStage game = new(folder, before: preferences =>
        {
            preferences.SetInt("GLANG_SELECTED", 1);
            preferences.SetText("LGSSID", "00-00");
        });
        game.SkipLogos();
        game.RunUntil(() => game.Services.Get<ITutorial>()?.scenariosIds.Any() == true && !game.Runner.isLoading);
        return game;
    }
}
