using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Effects;

/// <summary>Lets a camera see the same width, or the same height, on every screen.</summary>
public sealed class CameraScaler : ComponentUnderProfiler
{
    public enum ScaleType
    {
        PixelDensity = 0,
        Width = 1,
    }

    /// <summary>Half of the visible width or height, in units.</summary>
    public float unitsSize { get; set; } = 9.5f;
    public ScaleType scaleType { get; set; }

    public void ComputeResolution()
    {
        Camera camera = Get<Camera>();
        camera.orthographicSize = scaleType == ScaleType.Width ? unitsSize / camera.aspect : unitsSize;
    }

    protected override void FirstFrame() => ComputeResolution();
}
