/*
 * Starts the game in town, puts the editor of stories on a canvas of its own and presses its play
 * button from code. The editor gets its stories, tellers and sound from the running game's
 * services, so it can only be built once the game has started.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Editors;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>All stories in a list, for those who write them: each can be played and stopped.</summary>
public sealed class ComicsEditorPage : GamePage
{
    public override string name => "comic-editor";
    public override float seconds => 6;

    protected override void Play(Stage stage)
    {
        SceneObject canvas = new("Editor", rectangle: true);
        // Keeps the editor when the game loads another scene.
        stage.world.scenes.SurviveLoads(canvas);
        canvas.Add(new CanvasRoot { order = 100 });
        canvas
            .Add(
                new ComicsEditorController
                {
                    stories = services.Require<IComicsRepository>(),
                    tellers = services.Require<ComicsControllerProvider>(),
                    audioPlayer = services.Require<IAudioPlayer>(),
                }
            )
            .OnPlayButton();
        RunUntil(stage, () => stage.world.scenes.Find<ComicsView>() is { state: State.Opened });
    }
}
