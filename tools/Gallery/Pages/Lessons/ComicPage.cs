/*
 * Leaves a new player's first battle by a direct call instead of winning it, then steps the game
 * until the story's view is fully open.
 */
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>The story that follows the first battle.</summary>
public sealed class ComicPage : GamePage
{
    public override string name => "comic";
    public override float seconds => 6;
    protected override bool isNewPlayer => true;

    protected override void Play(Stage stage)
    {
        SceneManager.LeaveBattle();
        RunUntil(stage, () => stage.world.scenes.Find<ComicsView>() is { state: State.Opened });
    }
}
