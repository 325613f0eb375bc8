/*
 * Builds two gallery pages in turn, lets each battle run for a while, and then times its frames
 * through FrameMeasurement. Take is lazy: a stage stays alive until the caller has read its
 * figures, and is disposed before the next one is built. The series with the moving camera reuses
 * the stage of the bots, so it sees the same battle at a later moment.
 */
using Viruzurive.BattleScene;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;

namespace Viruzurive.Bench;

/// <summary>
/// Measures the frames of a battle at its widest view: while the player thinks, while bots play, and while the camera moves.
/// </summary>
internal sealed class BattleFrames : IMeasurement
{
    private const float Pan = 7;
    private const float RoundsSeconds = 40; // the game is compiled ahead, this program isn't: it has to have seen a few rounds

    public IReadOnlyList<string> names =>
        [
            "quiet_frame_ms_p50",
            "quiet_frame_bytes",
            "frame_ms_p50",
            "frame_ms_p99",
            "camera_frame_ms_p50",
            "camera_frame_ms_p99",
            "frame_draw_calls",
        ];

    public IEnumerable<Figure> Take()
    {
        using (Stage stage = Play("battle", 12))
        {
            FrameMeasurement quiet = Measure(stage, () => { });
            yield return new("quiet_frame_ms_p50", quiet.Median, "ms");
            yield return new("quiet_frame_bytes", quiet.Garbage, "bytes");
            yield return new("frame_draw_calls", stage.machine.batch.drawCalls, "calls");
        }
        using (Stage stage = Play("battle-bots", RoundsSeconds))
        {
            FrameMeasurement played = Measure(stage, () => { });
            yield return new("frame_ms_p50", played.Median, "ms");
            yield return new("frame_ms_p99", played.Slow, "ms");
            int frame = 0;
            // The counter turns the camera back after each 60 frames: frames 0 to 59 move it by 7,
            // frames 60 to 119 by -7. So it swings to and fro and doesn't drift ever further away.
            FrameMeasurement moved = Measure(stage, () =>
                SceneManager.GameCamera!.OnMouseMoved(new(frame++ / 60 % 2 == 0 ? Pan : -Pan, 0, 0))
            );
            yield return new("camera_frame_ms_p50", moved.Median, "ms");
            yield return new("camera_frame_ms_p99", moved.Slow, "ms");
        }
    }

    private static Stage Play(string page, float seconds)
    {
        Stage stage = new();
        GalleryPages.Find(page)!.Build(stage);
        // The page has to be built first, as the camera comes from a static property that must not
        // be null here.
        SceneManager.GameCamera!.zoomValue = 10;
        stage.Run(seconds);
        return stage;
    }

    private static FrameMeasurement Measure(Stage stage, Action before) => FrameMeasurement.Take(stage.machine.screen, 600, () =>
        {
            // Runs in the same callback as the step, so that the step already sees the moved
            // camera.
            before();
            stage.Step();
        });
}
