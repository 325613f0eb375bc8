using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields;

/// <summary>What makes a land's battlefields differ from others: its palette, and what grows, lies and stands there.</summary>
internal sealed record Landscape(string Name, LandPalette Palette)
{
    /// <summary>The things that only this land has.</summary>
    public required FieldThing[] Things { get; init; }

    /// <summary>The upper edge of the ridges in the distance.</summary>
    public required Skyline Skyline { get; init; }

    /// <summary>The landmark on the horizon, which is seen from everywhere in the land.</summary>
    public required DrawThing Horizon { get; init; }

    /// <summary>What rises out of the mist before the bank: forms about 60 wide.</summary>
    public required Shape[] Foot { get; init; }

    /// <summary>Small things that grow on the far edges.</summary>
    public required DrawThing Rim { get; init; }

    /// <summary>Things that lie about on the ground.</summary>
    public required DrawThing Litter { get; init; }

    /// <summary>Smaller things that are sown between the litter.</summary>
    public required DrawThing Crumbs { get; init; }

    /// <summary>Blades that grow on the gaps between the cells and sway in the wind.</summary>
    public required DrawThing Blades { get; init; }
}
