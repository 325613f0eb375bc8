using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>Uneven parallel hairs that fray the edge of a shadow: the farther they reach, the fewer and thinner they are.</summary>
internal sealed class Comb
{
    private static readonly Comb[] sizes = [new(40), new(80), new(160), new(320)];

    private Comb(float reach) => Rows = [(Draw(reach, 4, 2.1f, 1), 1.3f), (Draw(reach, 7, 1.4f, 2), 1.65f), (Draw(reach, 9, .9f, 3), 2.1f)];

    /// <summary>The hairs, and the share of the shadow's depth to which they reach.</summary>
    public (SKPath Hairs, float Depth)[] Rows { get; }

    /// <summary>
    /// The hairs for a surface of this size. Most surfaces are small, and hairs beyond them would cost more than all the rest.
    /// </summary>
    /// <param name="reach">How far the surface reaches from 0,0.</param>
    public static Comb For(float reach)
    {
        foreach (Comb comb in sizes.AsSpan(0, sizes.Length - 1))
            if (reach <= comb.Rows[0].Hairs.Bounds.Right)
                return comb;
        return sizes[^1];
    }

    // Draws the hairs as thin boxes, since strokes with round ends would be worked out anew each time.
    private static SKPath Draw(float reach, float gap, float width, int seed)
    {
        Random chance = new(seed);
        using SKPathBuilder path = new();
        for (float y = -reach; y < reach; y += gap * chance.Between(.6f, 1.5f))
        {
            float slant = chance.Between(-.12f, .12f) * reach,
                half = width / 2;
            path.AddPoly(
                [new(-reach, y - slant - half), new(reach, y + slant - half), new(reach, y + slant + half), new(-reach, y - slant + half)],
                true
            );
        }
        return path.Detach();
    }
}
