using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Effects;

/// <summary>Sets the picture of its object on fire.</summary>
public sealed class FlameEffect : ComponentUnderProfiler
{
    /// <summary>The resource that the flames are made of.</summary>
    public const string FlameTexture = "FlameTexture";

    private Texture? fire;

    public float _Speed { get; set; } = 1;
    public float _Intensity { get; set; } = 1;

    /// <summary>Updates the flames at once, for a clip that can't wait for the next frame.</summary>
    public void CallUpdate()
    {
        if (fire is not null && Find<IFlammable>() is { } target)
            target.flame = new Flame(fire, _Speed, _Intensity, (float)world.time.now);
    }

    protected override void Enabled() => fire = world.resources.Load<Texture>(FlameTexture);

    protected override void Frame() => CallUpdate();

    protected override void Disabled()
    {
        if (Find<IFlammable>() is { } target)
            target.flame = null;
        if (fire is not null)
            world.resources.Unload(fire);
        fire = null;
    }
}
