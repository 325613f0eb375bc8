using System.Numerics;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>Covers all that lies behind it, but for the holes among its children. It is painted anew only when a hole or the camera has moved.</summary>
public sealed class FogRenderer : Renderer
{
    private static readonly Rectangle everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);

    private readonly List<FogHole> holes = [];
    private Layer? cover;
    private Rectangle coveredFor;

    /// <summary>What the fog looks like; without a picture it is plain. Its place is that of the fog.</summary>
    public Sprite? sheet { get; init; }

    /// <summary>Colours about every hole, the widest first. They lie on the fog alone, so holes that touch become one.</summary>
    public (float Wider, Tint Colour)[] rims { get; init; } = [];

    public override Rectangle bounds => everywhere;

    /// <summary>Has to be called when a hole has been moved.</summary>
    public void Outdate()
    {
        cover?.Outdate();
        MarkChanged();
    }

    /// <returns>Whether one sees through to a point of the world.</returns>
    public bool IsOpenAt(Vector2 point)
    {
        foreach (FogHole hole in holes)
            if (hole.IsOpenAt(point)) return true;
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

    protected internal override void Draw(WorldPainter painter)
    {
        cover ??= new(painter.Batch);
        if (coveredFor != painter.seen) cover.Outdate();
        if (cover.needsPaint) Paint(painter);
        cover.Draw(look);
    }

    protected override void Destroyed() => cover?.Release();

    private void Paint(WorldPainter painter)
    {
        coveredFor = painter.seen;
        cover!.Begin(Tint.White);
        if (sheet is not null) painter.Draw(sheet, transform.localToWorld, Tint.White);
        foreach ((float wider, Tint colour) in rims)
            foreach (FogHole hole in holes) hole.Draw(painter, wider, colour);
        painter.Batch.blend = Blend.Erase;
        foreach (FogHole hole in holes) hole.Draw(painter, 0, Tint.White);
        painter.Batch.blend = Blend.Normal;
        cover.End();
    }
}
