using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>
/// A fog that covers all that lies behind it, but for the holes among its children. It stands still, and is painted once; only where a hole
/// burns it is drawn in every frame.
/// </summary>
public sealed class FogRenderer : Renderer
{
    private static readonly Rectangle everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);

    private readonly List<FogHole> holes = [];
    private FogSheet? cover;
    private int fires;

    /// <summary>What the fog looks like; without a picture it is plain. Its place is that of the fog.</summary>
    public Sprite? sheet { get; init; }

    /// <summary>Colours about every hole, from its edge outwards. Holes that touch become one.</summary>
    public FogRim[] rims { get; init; } = [];

    /// <summary>Whether a hole is burning. The fog around it is then drawn above all that stands still.</summary>
    public bool isBurning => fires > 0;

    public override Rectangle bounds => everywhere;

    /// <summary>Has the fog painted anew. Call it when a hole has been moved.</summary>
    public void Outdate()
    {
        cover?.Outdate();
        int burning = holes.Count(static hole => hole.isBurning);
        if (burning > 0 && burning == fires)
            return;
        fires = burning;
        MarkChanged();
    }

    /// <returns>Whether one sees through to a point of the world.</returns>
    public bool IsOpenAt(Vector2 point)
    {
        foreach (FogHole hole in holes)
            if (hole.IsOpenAt(point))
                return true;
        return false;
    }

    internal void Add(FogHole hole)
    {
        holes.Add(hole);
        Outdate();
    }

    internal void Remove(FogHole hole)
    {
        holes.Remove(hole);
        Outdate();
    }

    protected override void Created()
    {
        stands = true;
        sceneObject.Add(new FogFire { fog = this });
    }

    protected internal override void Prepare(WorldPainter painter) => (cover ??= new(painter.Batch, this)).Update(painter, holes);

    protected internal override void Draw(WorldPainter painter) => cover!.DrawStill(look);

    private void DrawFire()
    {
        if (fires > 0)
            cover!.DrawFire(look);
    }

    protected override void Destroyed() => cover?.Release();

    /// <summary>Draws the burning parts right above the fog, as a renderer that doesn't stand still.</summary>
    private sealed class FogFire : Renderer
    {
        public required FogRenderer fog { get; init; }
        public override Rectangle bounds => fog.fires > 0 ? everywhere : default;

        protected override void Created() => (sortingLayer, sortingOrder) = (fog.sortingLayer, fog.sortingOrder + 1);

        protected internal override void Draw(WorldPainter painter) => fog.DrawFire();
    }
}

/// <param name="Until">How far from the hole's edge this colour is reached, in units of the world.</param>
/// <param name="Colour">The colour; its opacity says how much of the fog still shines through.</param>
public readonly record struct FogRim(float Until, Tint Colour);
