/*
 * Builds the gallery's town page on a stage and measures its frames twice, first with the camera
 * at rest and then with the camera moved before every step. Take is an iterator, so each
 * measurement runs only when its first figure is asked for, and the stage lives until the caller
 * has finished.
 */
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;

namespace Viruzurive.Bench;

/// <summary>Measures the frames of the whole town with all that moves in it, at rest and while it is dragged.</summary>
internal sealed class CityFrames : IMeasurement
{
    private const int Frames = 400;

    public IReadOnlyList<string> names =>
        ["city_frame_ms_p50", "city_frame_ms_p99", "city_frame_bytes", "city_drag_ms_p50", "city_drag_ms_p99"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("town-215")!.Build(stage);
        stage.Run(2);
        FrameMeasurement quiet = FrameMeasurement.Take(stage.machine.screen, Frames, () => stage.Step());
        yield return new("city_frame_ms_p50", quiet.Median, "ms");
        yield return new("city_frame_ms_p99", quiet.Slow, "ms");
        yield return new("city_frame_bytes", quiet.Garbage, "bytes");
        Transform eye = Camera.Main(stage.world)!.transform;
        int frame = 0;
        FrameMeasurement dragged = FrameMeasurement.Take(stage.machine.screen, Frames, () =>
        {
            // The camera swings between -9 and 9. A full swing takes about 188 frames (2π * 30),
            // so 400 frames hold a little over two.
            eye.position = eye.position with { X = 9 * MathF.Sin(++frame / 30f) };
            stage.Step();
        });
        yield return new("city_drag_ms_p50", dragged.Median, "ms");
        yield return new("city_drag_ms_p99", dragged.Slow, "ms");
    }
}
