namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>Arranges its children in cells of one size, line by line from the top left.</summary>
public sealed class Grid : Layout
{
    private Vector2 one = new(100, 100);
    private int most;
    private float? lineGap;

    public Vector2 cellSize
    {
        get => one;
        set => Set(ref one, value);
    }

    /// <summary>The most cells in one line; 0 puts as many there as have room.</summary>
    public int columns
    {
        get => most;
        set => Set(ref most, value);
    }

    /// <summary>The gap between two lines, if it differs from the gap between neighbours.</summary>
    public float? gapBetweenLines
    {
        get => lineGap;
        set => Set(ref lineGap, value);
    }

    private float Down => lineGap ?? gap;

    private protected override float MeasureWidth(List<Cell> cells) =>
        Length(most > 0 ? Math.Min(most, cells.Count) : cells.Count, one.X, gap);

    private protected override float MeasureHeight(List<Cell> cells, float width) =>
        Length(Lines(cells.Count, Columns(width)), one.Y, Down);

    private protected override void Place(List<Cell> cells, Rectangle room)
    {
        int across = Columns(room.Width),
            lines = Lines(cells.Count, across);
        Vector2 used = new(Length(Math.Min(across, cells.Count), one.X, gap), Length(lines, one.Y, Down));
        Vector2 corner = new(room.Left + (room.Width - used.X) * alignment.X, room.Top - (room.Height - used.Y) * (1 - alignment.Y));
        for (int i = 0; i < cells.Count; i++)
        {
            (int line, int column) = Math.DivRem(i, across);
            cells[i].Put(new(corner.X + column * (one.X + gap), corner.Y - one.Y - line * (one.Y + Down)), one);
        }
    }

    private int Columns(float width)
    {
        int fitting = Math.Max(1, (int)((width + gap + .01f) / (one.X + gap)));
        return most > 0 ? Math.Min(most, fitting) : fitting;
    }

    private static int Lines(int count, int across) => (count + across - 1) / across;

    private static float Length(int count, float each, float gap) => count == 0 ? 0 : count * each + (count - 1) * gap;
}
