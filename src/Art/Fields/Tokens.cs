using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Fields;

/// <summary>The tokens that lie on cells to be gathered. Those that give two of a kind are a pair.</summary>
internal static class Tokens
{
    private static readonly (string Name, Action<Pen> Draw)[] kinds =
    [
        ("fire", ElementIcons.Fire),
        ("air", ElementIcons.Air),
        ("earth", ElementIcons.Earth),
        ("water", ElementIcons.Water),
        ("health", ElementIcons.Health),
        ("moves", ElementIcons.Moves),
    ];

    public static readonly (string Name, Action<Pen> Draw)[] All =
    [
        .. kinds,
        .. kinds.Select(kind => ($"{kind.Name}/double", (Action<Pen>)(pen => Pair(pen, kind.Draw)))),
        ("elements", Elements),
        ("shadow", pen => pen.Fill("-21,0 0,-10.5 21,0 0,10.5", SKColor.Parse("#26433F"), .42f)),
    ];

    private static void Pair(Pen pen, Action<Pen> draw)
    {
        pen.Placed(10, -9, () => draw(pen), .74f);
        pen.Placed(-9, 5, () => draw(pen), .86f);
    }

    /// <summary>A token that gives one of each element.</summary>
    private static void Elements(Pen pen)
    {
        pen.Placed(0, -19, () => ElementIcons.Air(pen), .6f);
        pen.Placed(-18, -2, () => ElementIcons.Fire(pen), .62f);
        pen.Placed(18, -1, () => ElementIcons.Water(pen), .62f);
        pen.Placed(0, 13, () => ElementIcons.Earth(pen), .62f);
    }
}
