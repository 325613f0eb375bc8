namespace Viruzurive.Art.Baking;

/// <summary>
/// The parts at each side of a box that keep their size when it is stretched, in units. Grain is the length of a strip of texture: with
/// one, the middle holds three different strips, which are repeated whole.
/// </summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom, float Grain = 0)
{
    public const int Strips = 3;

    /// <summary>How much of the middle is free of grain.</summary>
    public const float Plain = 4;

    public static Edges All(float size) => new(size, size, size, size);

    public static Edges Ends(float left, float right) => new(left, 0, right, 0);

    public bool Stretches => Left > 0 || Top > 0;
}
