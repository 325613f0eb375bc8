using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Fitting;

/// <summary>Scales its object by the shape of the screen, once, when it is created.</summary>
public sealed class ScreenAspectFit : ComponentUnderProfiler
{
    private const float Alike = .01f;

    public ScreenAspectFitConfig[] screenFitConfigs { get; init; } = [];

    /// <summary>
    /// The scale for a screen of this shape, reckoned from the configurations for the nearest shapes. Null for a screen that is narrower
    /// than all of them.
    /// </summary>
    public static float? ScaleFor(float aspect, ScreenAspectFitConfig[] configs)
    {
        ScreenAspectFitConfig? lower = null,
            upper = null;
        foreach (ScreenAspectFitConfig config in configs)
        {
            if (MathF.Abs(config.aspect - aspect) < Alike)
                return config.scale;
            if (config.aspect < aspect && (lower is null || config.aspect > lower.aspect))
                lower = config;
            if (config.aspect > aspect && (upper is null || config.aspect < upper.aspect))
                upper = config;
        }
        if (lower is null || upper is null)
            return lower?.scale;
        float t = Math.Clamp((aspect - lower.aspect) / (upper.aspect - lower.aspect), 0, 1);
        return lower.scale + (upper.scale - lower.scale) * t;
    }

    protected override void Created()
    {
        if (ScaleFor(world.view.aspect, screenFitConfigs) is { } scale)
            transform.localScale = new(scale);
    }
}
