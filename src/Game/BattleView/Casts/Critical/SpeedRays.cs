/*
 * Draws a burst of rays by showing three prepared random meshes in turn. The meshes are built once
 * with the renderer, so the flicker costs no new geometry per frame. Frame only adds up the age,
 * and Draw picks the mesh from it.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.BattleView.Casts.Critical;

/// <summary>Wedges of colour that shoot out of one point and flicker.</summary>
public sealed class SpeedRays : Renderer
{
    private const int Rays = 34, Shapes = 3;
    private const float Inner = 170, Outer = 2600, ShapeSeconds = .07f;

    private readonly Mesh[] shapes = [.. Enumerable.Range(0, Shapes).Select(_ => Draw())];
    private float age;

    public override Rectangle bounds => new(transform.position.X - Outer, transform.position.Y - Outer, Outer * 2, Outer * 2);

    protected override void Frame() => age += world.time.delta;

    /// <summary>
    /// Each shape stays for .07 seconds: at age .15 the quotient is 2.14, so shape 2 shows; at .22
    /// it is 3.14, which wraps to shape 0.
    /// </summary>
    protected override void Draw(WorldPainter painter) => painter.Batch.Draw(shapes[(int)(age / ShapeSeconds) % Shapes], transform.localToWorld * painter.view, look.Tint);

    private static Mesh Draw()
    {
        SharedRandomGenerator chance = SharedRandomGenerator.self;
        List<MeshCorner> corners = [];
        for (int i = 0; i < Rays; i++)
        {
            // Rays lie 1/34 of a turn apart, and each shifts by at most .4 of that step, so
            // neighbours keep their order. The width is half the wedge's angle, and the tip starts
            // 170 to 408 from the centre.
            float angle = (i + chance.Get(-.4f, .4f)) * MathF.Tau / Rays, width = chance.Get(.012f, .06f), from = Inner * chance.Get(1f, 2.4f);
            corners.AddRange([new(At(angle, from), Tint.White), new(At(angle - width, Outer), Tint.White), new(At(angle + width, Outer), Tint.White)]);
        }
        return new([.. corners]);

        static Vector2 At(float angle, float far) => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * far;
    }
}
