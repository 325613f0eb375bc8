using System.Text;

namespace Viruzurive.Art.Fields;

/// <summary>
/// What the picture of a ground has to know of a map. Columns run to the lower right of the screen, rows to the upper right.
/// </summary>
public sealed class FieldMap(int columns, int rows)
{
    private readonly FieldCell[] cells = new FieldCell[columns * rows];

    public int Columns => columns;
    public int Rows => rows;

    /// <summary>The cell at this place; outside of the map it has no land.</summary>
    public FieldCell this[int column, int row]
    {
        get => IsInside(column, row) ? cells[row * columns + column] : default;
        set =>
            cells[
                IsInside(column, row)
                    ? row * columns + column
                    : throw new ArgumentOutOfRangeException(nameof(column), $"No cell {column}, {row} in a map of {columns} x {rows}")
            ] = value;
    }

    /// <summary>The names of all things that stand or lie on the map, each once.</summary>
    public IReadOnlyCollection<string> Things =>
        [.. cells.Select(cell => cell.Thing).OfType<string>().Distinct().Order(StringComparer.Ordinal)];

    /// <summary>The map as text, by which its picture is kept: two maps with the same text have the same picture.</summary>
    public override string ToString()
    {
        StringBuilder text = new($"{columns} x {rows}");
        foreach (FieldCell cell in cells)
            text.Append(
                    cell.IsLand
                        ? cell.IsWater
                            ? '~'
                            : '.'
                        : ' '
                )
                .Append(cell.IsOpen ? '+' : '-')
                .Append(cell.Thing);
        return text.ToString();
    }

    internal IEnumerable<(int Column, int Row, FieldCell Cell)> Land =>
        from row in Enumerable.Range(0, rows)
        from column in Enumerable.Range(0, columns)
        where this[column, row].IsLand
        select (column, row, this[column, row]);

    private bool IsInside(int column, int row) => column >= 0 && row >= 0 && column < columns && row < rows;
}
