using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>Uneven parallel hairs that fray the edge of a shadow: the farther they reach, the fewer and thinner they are.</summary>
internal static class Comb
{
    private const int Reach = 240;

    public static readonly (SKPath Hairs, float Reach, float Width)[] Rows = [(Draw(4, 1), 1.3f, 2.1f), (Draw(7, 2), 1.65f, 1.4f), (Draw(9, 3), 2.1f, .9f)];

    private static SKPath Draw(float gap, int seed)
    {
        Random chance = new(seed);
        using SKPathBuilder path = new();
        for (float y = -Reach; y < Reach; y += gap * chance.Between(.6f, 1.5f))
        {
            float slant = chance.Between(-.12f, .12f) * Reach;
            path.MoveTo(-Reach, y - slant);
            path.LineTo(Reach, y + slant);
        }
        return path.Detach();
    }
}
