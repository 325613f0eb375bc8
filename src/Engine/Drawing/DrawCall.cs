namespace Viruzurive.Engine.Drawing;

/// <summary>Triangles of one texture that wait to be drawn together, and where they lie.</summary>
internal sealed class DrawCall
{
    private readonly ulong[] touched = new ulong[Tiles.Rows];
    private ushort[] order = new ushort[1024];
    private int count;

    public Texture Texture { get; private set; } = null!;
    public Reading Reading { get; private set; }

    /// <summary>Whether all corners have only a colour, and the texture isn't multiplied by its opacity yet.</summary>
    public bool IsPlain { get; private set; }

    /// <summary>The area of all its pictures in pixels; where they overlap it counts twice.</summary>
    public float Area { get; private set; }

    /// <summary>The corners of its triangles.</summary>
    public ReadOnlySpan<ushort> Order => order.AsSpan(0, count);

    public void Begin(Texture texture, Reading reading)
    {
        Texture = texture;
        Reading = reading;
        IsPlain = true;
        Area = 0;
        count = 0;
        Array.Clear(touched);
    }

    public bool Touches(in Tiles tiles)
    {
        for (int row = tiles.First; row <= tiles.Last; row++)
            if ((touched[row] & tiles.Columns) != 0)
                return true;
        return false;
    }

    public void Take(in Tiles tiles, float area, bool isPlain)
    {
        for (int row = tiles.First; row <= tiles.Last; row++)
            touched[row] |= tiles.Columns;
        Area += area;
        IsPlain &= isPlain;
    }

    public void AddTriangle(int a, int b, int c)
    {
        if (count + 3 > order.Length)
            Array.Resize(ref order, order.Length * 2);
        order[count++] = (ushort)a;
        order[count++] = (ushort)b;
        order[count++] = (ushort)c;
    }
}

/// <summary>The tiles of a target in which something lies: exact enough to say that two things don't touch.</summary>
/// <param name="Columns">One bit for each column of tiles.</param>
internal readonly record struct Tiles(int First, int Last, ulong Columns)
{
    public const int Rows = 36;
    private const int Across = 64;

    public static Tiles Of(Rectangle area, Rectangle target)
    {
        Vector2 each = new Vector2(Across, Rows) / target.Size,
            lower = (area.Lower - target.Lower) * each,
            upper = (area.Upper - target.Lower) * each;
        int left = Clamped(lower.X, Across),
            right = Math.Max(left, Clamped(MathF.Ceiling(upper.X) - 1, Across));
        return new(Clamped(lower.Y, Rows), Clamped(MathF.Ceiling(upper.Y) - 1, Rows), ulong.MaxValue >> Across - 1 - right + left << left);
    }

    private static int Clamped(float at, int most) => Math.Clamp((int)at, 0, most - 1);
}
