using SkiaSharp;

namespace Viruzurive.Art.Fields;

/// <summary>All colours of a land. Things ask for "leaf" and "stone", never for green and grey.</summary>
internal sealed record LandPalette
{
    public required SKColor Ground { get; init; }
    public required SKColor GroundLit { get; init; }
    public required SKColor GroundShady { get; init; }

    /// <summary>Ground on which many feet have walked.</summary>
    public required SKColor Worn { get; init; }
    public required SKColor Pane { get; init; }

    /// <summary>Three tones of the blades that grow everywhere.</summary>
    public required SKColor[] Blades { get; init; }
    public required SKColor Flower { get; init; }

    /// <summary>The turf that hangs over the bank.</summary>
    public required SKColor Lip { get; init; }
    public required SKColor Soil { get; init; }
    public required SKColor SoilShady { get; init; }
    public required SKColor Leaf { get; init; }
    public required SKColor StoneLit { get; init; }
    public required SKColor Stone { get; init; }
    public required SKColor StoneDark { get; init; }

    /// <summary>The colour of what grows or lies on stones.</summary>
    public SKColor? Moss { get; init; }
    public required SKColor Water { get; init; }
    public required SKColor WaterDeep { get; init; }
    public required SKColor WaterLit { get; init; }
    public required SKColor Shore { get; init; }

    /// <summary>Light that rises from the water, if it glows.</summary>
    public SKColor? WaterGlow { get; init; }
    public required SKColor FarAway { get; init; }
    public required SKColor Near { get; init; }
    public required SKColor Mist { get; init; }
    public required SKColor Sun { get; init; }

    /// <summary>The sunlit air in the distance.</summary>
    public required SKColor Haze { get; init; }

    /// <summary>The evening that gathers on the side away from the sun.</summary>
    public required SKColor Dusk { get; init; }
}
