using Viruzurive.Gallery.Pages.Lessons;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.BattleScene.Controls;
using Viruzurive.Game.Metagame.Tutorial;

namespace Viruzurive.Tests.Game.Start;

public sealed class FirstBattleTests
{
    [Fact]
    public void Who_does_what_the_lessons_ask_for_reaches_their_end_and_plays_on_alone()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, before: preferences =>
        {
            preferences.SetInt("GLANG_SELECTED", 1);
            preferences.SetText("LGSSID", "00-00");
        });
        game.SkipLogos();
        LessonPupil pupil = new(game.Stage) { secondsToRead = .2f };
        game.RunUntil(() => game.Services.Get<ITutorial>()?.scenariosIds.Any() == true);
        game.RunUntil(() => !game.Services.Require<ITutorial>().scenariosIds.Any(), mostSeconds: 120);
        pupil.mostActs = 0;
        game.RunUntil(() => SceneManager.Running.context is { activeUnit: { } unit, control: not null } && unit.team == SceneManager.Running.match.team1);
        game.Run(2);
        Assert.IsType<ControlPlayer>(SceneManager.Running.context.control);
    }
}
