/*
 * Lets a LessonPupil follow the first battle's lesson at a quick pace, and has team1 strike the
 * last blow once the player has ordinary control.
 */
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>How a new player's first battle is won, once he has heard its lesson.</summary>
public sealed class FirstVictoryPage : GamePage
{
    public override string name => "lesson-first-victory";
    public override float seconds => 6;
    protected override bool isNewPlayer => true;

    protected override void Play(Stage stage)
    {
        _ = new LessonPupil(stage) { secondsToRead = .3f };
        // Reads as "not a ControlPlayer, or a ControlPlayerOverride": the game steps on while
        // there is no control, while another one is active, and while the lesson still limits the
        // player.
        while (SceneManager.Context?.control is not ControlPlayer or ControlPlayerOverride)
            stage.machine.Step(.03f, draws: false);
        LastBlows.Strike(SceneManager.Running, SceneManager.Running.match.team1);
    }
}
