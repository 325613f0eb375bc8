using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

/// <summary>Hides a province's signs, which are drawn above the fog, until the fog has burnt away there.</summary>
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
