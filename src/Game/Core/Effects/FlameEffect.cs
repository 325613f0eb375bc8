/*
 * Loads the flame texture when enabled, gives the sprite renderer a new Flame with the current
 * time in every frame, and takes it away when disabled. Speed and intensity are read anew each
 * frame, so changes show at once.
 */
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.Core.Effects;

/// <summary>Sets the picture of its object on fire.</summary>
public sealed class FlameEffect : ComponentUnderProfiler
{
    /// <summary>The resource that the flames are made of.</summary>
    public const string FlameTexture = "FlameTexture";

    private Texture? fire;

    public float _Speed { get; set; } = 1;
    public float _Intensity { get; set; } = 1;

    protected override void Enabled() => fire = world.resources.Load<Texture>(FlameTexture);

    protected override void Frame()
    {
        if (fire is not null && Find<SpriteRenderer>() is { } target) target.flame = new Flame(fire, _Speed, _Intensity, (float)world.time.now);
    }

    protected override void Disabled()
    {
        // The renderer lets go of the flame before its texture is unloaded.
        if (Find<SpriteRenderer>() is { } target) target.flame = null;
        if (fire is not null) world.resources.Unload(fire);
        fire = null;
    }
}
