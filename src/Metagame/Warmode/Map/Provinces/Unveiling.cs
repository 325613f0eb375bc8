using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

/// <summary>Signs that lie over the fog wait until it has burnt away from their land.</summary>
internal sealed class Unveiling : Component
{
    private FogRenderer? fog;

    public required SceneObject signs { get; init; }

    protected override void Created() => signs.active = false;

    protected override void Frame()
    {
        if (!fog.Exists())
            fog = world.scenes.Find<FogRenderer>();
        if (fog?.IsOpenAt(new(transform.position.X, transform.position.Y)) == false)
            return;
        signs.active = true;
        enabled = false;
    }
}
