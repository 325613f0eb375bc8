using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.Hints;

/// <summary>Covers the whole screen except for some holes. It is painted anew only when a hole has changed.</summary>
public sealed class DarkSheet : Graphic
{
    private readonly List<Hole> holes = [];
    private readonly List<Hole> shown = [];
    private Layer? cover;

    /// <param name="Area">The hole's place, in pixels of the screen.</param>
    public readonly record struct Hole(Sprite Shape, Rectangle Area);

    public Tint dark { get; init; } = new(0x1C, 0x10, 0x24, 0xB4);

    public void Clear() => holes.Clear();

    public void Add(in Hole hole) => holes.Add(hole);

    protected override void Draw(CanvasPainter painter, in Matrix3x2 place)
    {
        cover ??= new(painter.batch);
        if (cover.needsPaint || !Same())
            Paint(painter, place.M11);
        cover.Draw(LookFor(painter));
    }

    protected override void Destroyed() => cover?.Release();

    private bool Same()
    {
        if (holes.Count != shown.Count)
            return false;
        for (int i = 0; i < holes.Count; i++)
            if (holes[i] != shown[i])
                return false;
        return true;
    }

    private void Paint(CanvasPainter painter, float scale)
    {
        shown.Clear();
        shown.AddRange(holes);
        cover!.Begin(dark);
        painter.batch.blend = Blend.Erase;
        // The soft edges of the holes are as wide as the interface's own lines.
        foreach (Hole hole in holes)
            painter.Draw(hole.Shape, new(hole.Area.Lower / scale, hole.Area.Size / scale), Matrix3x2.CreateScale(scale), Look.Plain);
        painter.batch.blend = Blend.Normal;
        cover.End();
    }
}
