using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields;

/// <summary>A palette and what grows, lies and stands in a land. All else is the same for every land.</summary>
internal sealed record Landscape(string Name, LandPalette Palette)
{
    /// <summary>What only this land has.</summary>
    public required FieldThing[] Things { get; init; }

    /// <summary>The upper edge of the ridges in the distance.</summary>
    public required Skyline Skyline { get; init; }

    /// <summary>What one sees from everywhere in the land.</summary>
    public required DrawThing Horizon { get; init; }

    /// <summary>What rises out of the mist before the bank: forms about 60 wide.</summary>
    public required Shape[] Foot { get; init; }

    /// <summary>Small things that grow on the far edges.</summary>
    public required DrawThing Rim { get; init; }

    /// <summary>Lies about on the ground.</summary>
    public required DrawThing Litter { get; init; }

    /// <summary>Smaller things that are sown between.</summary>
    public required DrawThing Crumbs { get; init; }

    /// <summary>Grows on the gaps between the cells and sways in the wind.</summary>
    public required DrawThing Blades { get; init; }
}
