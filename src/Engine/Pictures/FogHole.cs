using System.Numerics;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pictures;

/// <summary>
/// Where one sees through the fog: as far as its picture is opaque, and in its round bites. Soft edges stay soft.
/// Bites open one after another, as a fire eats paper, each with the rims of the fog about it.
/// </summary>
public sealed class FogHole : Component
{
    private const float BiteLasts = .34f;   // of the whole opening

    private Sprite? cut;
    private FogBite[] round = [];
    private float open = 1;

    public Sprite? sprite { get => cut; set => Set(ref cut, value); }
    public FogBite[] bites { get => round; set => Set(ref round, value); }

    /// <summary>0 is still closed, 1 quite open.</summary>
    public float openness { get => open; set => Set(ref open, value); }

    /// <param name="wider">Than the hole itself.</param>
    internal void Draw(WorldPainter painter, float wider, Tint colour)
    {
        if (open <= 0) return;
        if (cut is not null && wider == 0) painter.Draw(cut, transform.localToWorld, colour.Faded(open));
        Matrix3x2 place = transform.localToWorld * painter.view;
        foreach (FogBite bite in round)
        {
            float grown = open >= 1 ? 1 : Math.Clamp((open - bite.Start * (1 - BiteLasts)) / BiteLasts, 0, 1);
            if (grown <= 0) continue;
            float radius = bite.Radius * MathF.Sqrt(grown) + wider * MathF.Min(1, grown * 3);
            if (radius > 0) painter.Batch.Draw(Disc(radius * painter.pixelsPerUnit), Matrix3x2.CreateScale(radius) * Matrix3x2.CreateTranslation(bite.At) * place, colour);
        }
    }

    internal bool IsOpenAt(Vector2 point)
    {
        if (open < 1) return false;
        Vector2 at = transform.ToLocal(point);
        foreach (FogBite bite in round)
            if (Vector2.DistanceSquared(at, bite.At) < bite.Radius * bite.Radius) return true;
        return false;
    }

    protected override void Enabled() => Fog()?.Add(this);
    protected override void Disabled() => Fog()?.Remove(this);

    // Each has an edge of about a pixel at its size.
    private static Mesh Disc(float pixels) => pixels > 60 ? Discs.Large : pixels > 16 ? Discs.Middle : Discs.Small;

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

    private static class Discs
    {
        public static readonly Mesh Large = Mesh.Disc(1, .014f), Middle = Mesh.Disc(1, .045f), Small = Mesh.Disc(1, .14f);
    }
}

/// <param name="Start">When it begins to open: 0 as the first, 1 as the last.</param>
public readonly record struct FogBite(Vector2 At, float Radius, float Start);
