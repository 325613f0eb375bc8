namespace Viruzurive.Metagame.Warmode.Map.Layout;

/// <summary>Which province lies under each small square of the map's picture. Row 0 is its top.</summary>
public sealed class ClickMap(int rows, int cols, Vector2 mapOffset, float pixelsPerUnit, float gridScale)
{
    private const float CellsPerPixel = .25f;
    private const float PictureHeight = 20.48f;

    private readonly int[,] map = new int[rows, cols];

    public void Set(int row, int col, int provinceId) => map[row, col] = provinceId;

    /// <param name="x">The point's horizontal position in the world.</param>
    /// <returns>The province's id; -1 where no province lies.</returns>
    public int GetProvinceIdAt(float x, float y)
    {
        int col = (int)((x / gridScale - mapOffset.X) * pixelsPerUnit * CellsPerPixel),
            row = (int)((PictureHeight - mapOffset.Y - y / gridScale) * pixelsPerUnit * CellsPerPixel);
        return row >= 0 && row < rows && col >= 0 && col < cols ? map[row, col] : -1;
    }
}
