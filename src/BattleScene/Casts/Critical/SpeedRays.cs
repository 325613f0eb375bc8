/*
 * Builds three random meshes of thin triangles when the renderer is created and then draws one of
 * them at a time. Frame adds up the elapsed time, and the drawing override turns that age into a
 * mesh index, so the flicker needs no new geometry. Each triangle has its tip near the centre and
 * its broad end at the outer radius.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Casts.Critical;

/// <summary>Wedges of colour that shoot out of one point and flicker.</summary>
public sealed class SpeedRays : Renderer
{
    private const int Rays = 34,
        Shapes = 3;
    private const float Inner = 170,
        Outer = 2600,
        Rim = 2.5f,
        ShapeSeconds = .07f;

    private readonly Mesh[] shapes = [.. Enumerable.Range(0, Shapes).Select(_ => Draw())];
    private float age;

    public override Rectangle bounds => new(transform.position.X - Outer, transform.position.Y - Outer, Outer * 2, Outer * 2);

    protected override void Frame() => age += world.time.delta;

    /// <summary>
    /// At an age of .15 the quotient is 2.14 and shape 2 is drawn; at .22 it is 3.14 and the index
    /// wraps to 0.
    /// </summary>
    protected override void Draw(WorldPainter painter) =>
        painter.Batch.Draw(shapes[(int)(age / ShapeSeconds) % Shapes], transform.localToWorld * painter.view, look.Tint);

    private static Mesh Draw()
    {
        SharedRandomGenerator chance = SharedRandomGenerator.self;
        List<MeshCorner> corners = [];
        for (int i = 0; i < Rays; i++)
        {
            // A ray strays at most .4 of its slot of Tau / 34, so the middles of neighbours stay
            // at least .2 of a slot apart. The width is a half angle, and tips lie 170 to 408 from
            // the centre.
            float angle = (i + chance.Get(-.4f, .4f)) * MathF.Tau / Rays,
                width = chance.Get(.012f, .06f),
                from = Inner * chance.Get(1f, 2.4f);
            Vector2 tip = At(angle, from),
                right = At(angle - width, Outer),
                left = At(angle + width, Outer);
            corners.AddRange([new(tip, Tint.White), new(right, Tint.White), new(left, Tint.White)]);
            // Both rims are pushed away from the ray's middle line, so the sign of the right angle
            // differs between the two sides.
            AddRim(tip, right, At(angle - MathF.PI / 2, Rim));
            AddRim(tip, left, At(angle + MathF.PI / 2, Rim));
        }
        return new([.. corners]);

        // The rim smooths the edges, which would be jagged without it.
        void AddRim(Vector2 from, Vector2 to, Vector2 aside)
        {
            Tint clear = Tint.White.Faded(0);
            corners.AddRange([new(from, Tint.White), new(to, Tint.White), new(to + aside, clear)]);
            corners.AddRange([new(from, Tint.White), new(from + aside, clear), new(to + aside, clear)]);
        }

        static Vector2 At(float angle, float far) => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * far;
    }
}
