/*
 * Scatters tufts along the grid lines of a field once, in Add, and leans each of them by the clock
 * in Draw. Add picks places in units of cells, keeps those that IsDry accepts, turns them into
 * world units with PlaceOf and hands them over sorted. The tufts don't change afterwards, so Draw
 * works out each lean afresh from the time and the tuft's place.
 */
using Viruzurive.Art.Fields;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Life;

/// <summary>Tufts that grow on the gaps between the cells, never under a token. A slow wave of wind runs over them.</summary>
internal sealed class SwayingGrass : Renderer
{
    /// <summary>
    /// Counts tries, not tufts: a field of 10 by 8 cells gets 64 tries, and those that fall near
    /// water are dropped without another try.
    /// </summary>
    private const float TuftsPerCell = .8f;
    private const float Lean = 7 * MathF.PI / 180;
    private const float Margin = .12f;

    /// <summary>The grass's place in the drawing order: below all that stands on cells.</summary>
    private const int Order = GroundView.UnderUnitsSortingIndex;

    private readonly (Vector2 At, float Size)[] tufts;
    private readonly Sprite tuft;

    private SwayingGrass((Vector2, float)[] tufts, Sprite tuft)
    {
        (this.tufts, this.tuft) = (tufts, tuft);
        // Starts from tufts[0], so the array must not be empty; Add returns before this if it is.
        // Only the tufts' points are measured, and the growth leaves room for the pictures around
        // them.
        bounds = Rectangle
            .Between(
                tufts.Aggregate(tufts[0].Item1, (least, next) => Vector2.Min(least, next.Item1)),
                tufts.Aggregate(tufts[0].Item1, (most, next) => Vector2.Max(most, next.Item1))
            )
            .Grown(60);
    }

    public override Rectangle bounds { get; }

    public static void Add(Transform parent, FieldMap map, Sprite tuft, Random chance)
    {
        List<(Vector2 At, float Size)> tufts = [];
        for (int tries = (int)(map.Columns * map.Rows * TuftsPerCell); tries > 0; tries--)
        {
            float along = chance.NextSingle(),
                gap = (chance.NextSingle() - .5f) * Margin;
            Vector2 cell = new(chance.Next(map.Columns), chance.Next(map.Rows));
            // One coordinate runs freely along a side of the cell while the other stays within .06
            // of the grid line, which keeps the tuft off the cell's middle.
            cell += chance.Next(2) == 0 ? new(along, gap) : new(gap, along);
            if (IsDry(map, cell))
                tufts.Add((PlaceOf(cell), .6f + chance.NextSingle() * .5f));
        }
        if (tufts.Count == 0)
            return;
        // Y grows upwards, so the farther tufts come first and the nearer ones are drawn over
        // them.
        tufts.Sort(static (a, b) => b.At.Y.CompareTo(a.At.Y));
        SwayingGrass grass = new SceneObject("grass", parent).Add(new SwayingGrass([.. tufts], tuft));
        (grass.sortingLayer, grass.sortingOrder) = (BattleLayers.Ground, Order);
    }

    protected override void Draw(WorldPainter painter)
    {
        float now = (float)(world.time.now % 3600);
        foreach ((Vector2 at, float size) in tufts)
        {
            // The first sine is the wave: tufts 100 units apart in X are .4 radians apart in it.
            // The second is a quicker flutter that differs from tuft to tuft. Together they reach
            // at most 1.4 times Lean, which is 9.8 degrees.
            float lean = Lean * (MathF.Sin(now * 1.6f - at.X * .004f + at.Y * .002f) + .4f * MathF.Sin(now * 3.7f + at.X));
            Matrix3x2 place = Matrix3x2.CreateRotation(lean) * Matrix3x2.CreateScale(size * GroundCellView.PictureScale);
            place.Translation = at;
            painter.Draw(tuft, place, Look.Plain);
        }
    }

    /// <param name="cell">The place in cells, where 2.5, 3.5 is the middle of the cell 2, 3.</param>
    private static Vector2 PlaceOf(Vector2 cell) =>
        new((cell.X + cell.Y + 1) * GroundView.CellWidth / 2, (cell.Y - cell.X) * GroundView.CellHeight / 2);

    private static bool IsDry(FieldMap map, Vector2 at)
    {
        // Margin is twice the widest gap, so the four diagonal steps reach the cells on both sides
        // of the grid line. Floor matters at the field's edge: -.1 must become cell -1, where a
        // plain cast would give 0.
        foreach (Vector2 aside in (ReadOnlySpan<Vector2>)[new(-Margin), new(Margin), new(Margin, -Margin), new(-Margin, Margin)])
            if (map[(int)MathF.Floor(at.X + aside.X), (int)MathF.Floor(at.Y + aside.Y)] is not { IsLand: true, IsWater: false })
                return false;
        return true;
    }
}
