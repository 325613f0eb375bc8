using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pictures;

/// <summary>A hole in the fog, made of some round bites. It opens as paper burns, from one place on, until all bites are free.</summary>
public sealed class FogHole : Component
{
    private FogBite[] round = [];
    private float open = 1;

    /// <summary>The round parts of the hole, in units of its object.</summary>
    public FogBite[] bites
    {
        get => round;
        set => Set(ref round, value);
    }

    /// <summary>Where the fire begins that opens the hole.</summary>
    public Vector2 from { get; set; }

    /// <summary>How far the hole is open: 0 is still closed, 1 quite open.</summary>
    public float openness
    {
        get => open;
        set => Set(ref open, value);
    }

    internal bool isBurning => open is > 0 and < 1;

    internal bool IsOpenAt(Vector2 point)
    {
        if (open < 1)
            return false;
        Vector2 at = transform.ToLocal(point);
        foreach (FogBite bite in round)
            if (Vector2.DistanceSquared(at, bite.At) < bite.Radius * bite.Radius)
                return true;
        return false;
    }

    protected override void Enabled() => Fog()?.Add(this);

    protected override void Disabled() => Fog()?.Remove(this);

    private FogRenderer? Fog()
    {
        for (Transform? at = transform.parent; at is not null; at = at.parent)
            if (at.sceneObject.Find<FogRenderer>() is { } fog)
                return fog;
        return null;
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        if (isActive)
            Fog()?.Outdate();
    }
}

public readonly record struct FogBite(Vector2 At, float Radius);
