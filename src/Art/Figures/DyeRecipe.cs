namespace Viruzurive.Art.Figures;

/// <summary>The colours of a fighter as "#RRGGBB". Whatever is left out keeps its natural colour.</summary>
public sealed record DyeRecipe(
    string skin,
    string hair,
    string cloth,
    string lining,
    string? linen = null,
    string? leather = null,
    string? steel = null,
    string? gold = null,
    string? glow = null
);
