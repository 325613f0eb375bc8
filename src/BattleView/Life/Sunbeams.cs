using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Life;

/// <summary>
/// Wide soft beams from the upper left that slowly come and go. They lie on the ground: over the fighters they would grey the ink.
/// </summary>
internal sealed class Sunbeams(Rectangle area, Vector4 colour) : Renderer
{
    private const float Shift = .01f;
    private const float Slant = .72f;

    private static readonly (float X, float Width, float Strength, float Seconds)[] beams =
    [
        (-.04f, .1f, .3f, 11),
        (.11f, .17f, .24f, 17),
        (.31f, .08f, .2f, 13),
        (.42f, .13f, .12f, 19),
    ];
    private static readonly Mesh beam = Make();

    private readonly Tint sun = new(colour);

    public override Rectangle bounds => area;

    public static void Add(Transform parent, Rectangle area, Vector4 colour)
    {
        Sunbeams made = new SceneObject("sunbeams", parent).Add(new Sunbeams(area, colour));
        (made.sortingLayer, made.sortingOrder) = (BattleLayers.Ground, GroundView.BaseSortingIndex - 1);
    }

    // The beams are placed by the screen, not by the field.
    protected override void Draw(WorldPainter painter)
    {
        float now = (float)(world.time.now % 3600);
        Vector2 screen = painter.Batch.screenSize;
        foreach ((float x, float width, float strength, float round) in beams)
        {
            float glow = strength * (.72f + .28f * MathF.Sin(now * MathF.Tau / round + x * 20));
            float slant = Slant * screen.Y;
            Matrix3x2 place = new(width * screen.X / 2, 0, -slant, screen.Y, (x + Shift * MathF.Sin(now / round)) * screen.X + slant, 0);
            painter.Batch.Draw(beam, place, sun.Faded(glow));
        }
    }

    /// <summary>
    /// Creates the mesh of a beam. It runs from the upper edge of the screen nearly to the lower one, where it is half as wide again.
    /// </summary>
    private static Mesh Make()
    {
        Tint light = Tint.White,
            clear = Tint.White.Faded(0);
        Vector2 middle = new(0, 1),
            side = new(1, 0),
            foot = new(0, .14f),
            wide = side * 1.7f;
        return new([
            new(middle - side, clear),
            new(middle, light),
            new(foot, clear),
            new(middle - side, clear),
            new(foot, clear),
            new(foot - wide, clear),
            new(middle, light),
            new(middle + side, clear),
            new(foot, clear),
        ]);
    }
}
