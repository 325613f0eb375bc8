/*
 * Holds two whole numbers and does arithmetic on them axis by axis, with conversions from and to
 * the float vectors of System.Numerics. Going to floats keeps the direction and position for
 * drawing, while coming back cuts the fractions off. ToShortString and ParseShortString form a
 * pair for storing a value as text. The struct is immutable, so each operation gives a new value.
 */
using System.Globalization;
using System.Numerics;

namespace Viruzurive.Common.Vectors;

/// <summary>A cell of the battle grid, or a step between cells.</summary>
public readonly struct IntVector2(int x, int y) : IEquatable<IntVector2>
{
    public static readonly IntVector2 Zero = new(0, 0);
    public static readonly IntVector2 One = new(1, 1);
    public static readonly IntVector2 Right = new(1, 0);
    public static readonly IntVector2 Up = new(0, 1);

    public readonly int x = x;
    public readonly int y = y;

    /// <summary>
    /// The casts cut towards zero and don't round: (1.9, -0.5) becomes (1, 0). The implicit
    /// conversion from Vector2 does the same without a visible cast.
    /// </summary>
    public IntVector2(Vector2 src)
        : this((int)src.X, (int)src.Y) { }

    public Vector2 Vector2 => new(x, y);
    public int SqrMagnitude => unchecked(x * x + y * y);
    /// <summary>
    /// The squares are taken as doubles, because 50000 * 50000 is already more than an int holds.
    /// </summary>
    public float Magnitude => (float)Math.Sqrt((double)x * x + (double)y * y);
    /// <summary>
    /// The smallest int has no positive counterpart and stays as it is, where Math.Abs would throw.
    /// </summary>
    public IntVector2 Abs => new(x < 0 ? unchecked(-x) : x, y < 0 ? unchecked(-y) : y);

    /// <summary>A unit step along the dominant axis; a tie goes to the y axis.</summary>
    public IntVector2 Truncated
    {
        get
        {
            // On an axis the signs alone are the answer: (0, -3) gives (0, -1), and (0, 0) stays
            // zero.
            if (x == 0 || y == 0)
                return new(Math.Sign(x), Math.Sign(y));
            // Here (-5, 2) gives (-1, 0) and the tie (3, -3) gives (0, -1). The values are widened
            // to long because Math.Abs throws for the smallest int.
            return Math.Abs((long)y) >= Math.Abs((long)x) ? new(0, Math.Sign(y)) : new(Math.Sign(x), 0);
        }
    }

    /// <summary>
    /// Lets one number stand for both axes, so v == 0 compares with (0, 0).
    /// </summary>
    public static implicit operator IntVector2(int i) => new(i, i);

    public static implicit operator IntVector2(Vector2 src) => new(src);

    public static implicit operator Vector2(IntVector2 v) => new(v.x, v.y);

    public static implicit operator Vector3(IntVector2 v) => new(v.x, v.y, 0);

    public static IntVector2 operator +(IntVector2 a, IntVector2 b) => new(a.x + b.x, a.y + b.y);

    public static IntVector2 operator -(IntVector2 a, IntVector2 b) => new(a.x - b.x, a.y - b.y);

    public static IntVector2 operator +(IntVector2 v, int i) => new(v.x + i, v.y + i);

    public static IntVector2 operator -(IntVector2 v, int i) => new(v.x - i, v.y - i);

    public static IntVector2 operator *(IntVector2 a, IntVector2 b) => new(a.x * b.x, a.y * b.y);

    public static IntVector2 operator *(IntVector2 v, int i) => new(v.x * i, v.y * i);

    public static IntVector2 operator *(int i, IntVector2 v) => v * i;

    public static IntVector2 operator *(IntVector2 v, float f) => new((int)(v.x * f), (int)(v.y * f));

    /// <summary>
    /// Whole division on each axis, in which a zero component gives 0 and doesn't throw: 7 / (2, 0)
    /// is (3, 0).
    /// </summary>
    public static IntVector2 operator /(int i, IntVector2 v) => new(v.x == 0 ? 0 : i / v.x, v.y == 0 ? 0 : i / v.y);

    public static IntVector2 operator -(IntVector2 v) => new(-v.x, -v.y);

    public static Vector2 operator *(Vector2 u, IntVector2 v) => new(u.X * v.x, u.Y * v.y);

    /// <summary>
    /// Float division, so a zero component gives infinity or NaN here and not 0.
    /// </summary>
    public static Vector2 operator /(Vector2 u, IntVector2 v) => new(u.X / v.x, u.Y / v.y);

    public static Vector2 operator +(Vector2 u, IntVector2 v) => new(u.X + v.x, u.Y + v.y);

    public static Vector2 operator -(Vector2 u, IntVector2 v) => new(u.X - v.x, u.Y - v.y);

    public static bool operator ==(IntVector2 a, IntVector2 b) => a.Equals(b);

    public static bool operator !=(IntVector2 a, IntVector2 b) => !a.Equals(b);

    public static int Dot(IntVector2 a, IntVector2 b) => a.x * b.x + a.y * b.y;

    public int Dot(IntVector2 other) => Dot(this, other);

    /// <summary>The grid distance in which a diagonal step counts as one.</summary>
    public int IsoLength() => Math.Max(Math.Abs(x), Math.Abs(y));

    public bool Equals(IntVector2 other) => x == other.x && y == other.y;

    public override bool Equals(object? obj) => obj is IntVector2 other && Equals(other);

    /// <summary>
    /// The factor makes swapped coordinates differ: (1, 2) gives 399 and (2, 1) gives 795.
    /// </summary>
    public override int GetHashCode() => unchecked(x * 397) ^ y;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({x}, {y})");

    public string ToShortString() => string.Create(CultureInfo.InvariantCulture, $"{x},{y}");

    public static IntVector2 ParseShortString(string text)
    {
        string[] parts = text.Split(',');
        // Never throws on malformed text: "3,-2" gives (3, -2), "3" gives Zero, and "a,4" gives
        // (0, 4). Parts after the second are ignored.
        return parts.Length < 2 ? Zero : new(Parse(parts[0]), Parse(parts[1]));

        static int Parse(string part) =>
            int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
    }
}
