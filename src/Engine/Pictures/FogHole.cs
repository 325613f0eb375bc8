using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pictures;

/// <summary>Where one sees through the fog: as far as its picture is opaque. Soft edges stay soft.</summary>
public sealed class FogHole : Component
{
    private Sprite? cut;
    private float open = 1;

    public Sprite? sprite { get => cut; set => Set(ref cut, value); }

    /// <summary>0 is still closed, 1 quite open.</summary>
    public float openness { get => open; set => Set(ref open, value); }

    protected override void Enabled() => Fog()?.Add(this);
    protected override void Disabled() => Fog()?.Remove(this);

    private FogRenderer? Fog()
    {
        for (Transform? at = transform.parent; at is not null; at = at.parent)
            if (at.sceneObject.Find<FogRenderer>() is { } fog) return fog;
        return null;
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        if (isActive) Fog()?.Outdate();
    }
}
