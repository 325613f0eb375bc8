using System.Numerics;

namespace Viruzurive.Art.Fields;

/// <summary>
/// Where cells lie on the picture. Columns (x) run to the lower right, rows (y) to the upper right; 2.5, 3.5 is the middle of the cell 2,
/// 3. On paper, where y runs down, a cell is 161 wide: there the pen's lines have their right weight.
/// </summary>
internal static class Grid
{
    public const float CellWidth = 286,
        CellHeight = 186;
    public const float UnitsPerPaper = CellWidth / 161.5f;

    private const float HalfWidth = CellWidth / UnitsPerPaper / 2,
        HalfHeight = CellHeight / UnitsPerPaper / 2;

    public static Vector2 Paper(float x, float y, float height = 0) => new((x + y) * HalfWidth, (x - y) * HalfHeight - height);

    public static Vector2 Paper(Vector2 cell) => Paper(cell.X, cell.Y);
}
