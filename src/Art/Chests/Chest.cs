using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chests;

/// <summary>
/// A chest in pieces that come apart when it opens. All are drawn about the middle of its rim: the box hangs below 0,0, the lid stands on
/// it, and both reach 130 to each side.
/// </summary>
internal abstract class Chest
{
    public const float Reach = 140,
        Rise = 130,
        Depth = 136;
    protected const float Ink = 3.6f;

    protected static readonly Tone Steel = new("#C9D1DC", "#8490A8", "#FFFFFF", "#5C6684");
    protected static readonly Tone Gold = new("#F0B93E", "#BE7A2A", "#FFEDB0", "#8E5622");
    protected static readonly Tone Iron = new("#7D8698", "#545C74", "#B9C4D2", "#3C4258");

    public abstract string name { get; }

    /// <summary>The colour of the light that comes out of the open chest.</summary>
    protected virtual SKColor light => SKColor.Parse("#FFE08A");

    public abstract void DrawBox(Pen pen);
    public abstract void DrawLid(Pen pen);

    /// <summary>The latch that keeps the chest shut, drawn about its own middle. It comes off first.</summary>
    public abstract void DrawLatch(Pen pen);
    public virtual SKPoint latchPlace => new(0, 8);

    /// <summary>The lid from inside, as it stands open behind the box.</summary>
    protected abstract void DrawLining(Pen pen);

    public void DrawClosed(Pen pen)
    {
        pen.Soft(Shapes.Oval(0, 116, 122, 13), Palette.Violet, .45f, 6);
        DrawBox(pen);
        DrawLid(pen);
        pen.Placed(latchPlace.X, latchPlace.Y, () => DrawLatch(pen));
    }

    public void DrawOpen(Pen pen)
    {
        DrawLining(pen);
        Shape mouth = Shapes.Oval(0, 2, 112, 17);
        pen.Silhouette(Ink, mouth);
        pen.Fill(mouth, light.Shaded(1.4f));
        pen.Within(mouth, () =>
        {
            pen.Glow(0, 8, 110, 26, light, 1, .35f);
            pen.Glow(0, 10, 64, 18, SKColors.White, .9f, .2f);
        });
    }

    protected static void Rivet(Pen pen, float x, float y, Tone tone, float radius = 4)
    {
        pen.Dot(x + .5f, y + .9f, radius + 1.4f, tone.Fold);
        pen.Dot(x, y, radius, tone.Colour);
        pen.Dot(x - radius * .3f, y - radius * .35f, radius * .42f, tone.Light);
    }

    /// <summary>A strap across a piece of the chest, with nails at both ends.</summary>
    protected static void Strap(Pen pen, Shape over, float x, float width, float top, float bottom, Tone tone, int nails = 2)
    {
        pen.Within(over, () =>
        {
            pen.Fill(Shapes.Box(x - width / 2 - 1.6f, top, width + 4.4f, bottom - top), Palette.Ink);
            pen.Surface(Shapes.Box(x - width / 2, top - 4, width, bottom - top + 8), tone, 4, 2.4f, 0, alone: false);
        });
        for (int i = 0; i < nails; i++)
            Rivet(pen, x, top + (bottom - top) * (i + .5f) / nails, tone.Towards(tone.Light, .2f), width * .17f);
    }
}
