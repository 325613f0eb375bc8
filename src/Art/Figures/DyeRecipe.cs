namespace Viruzurive.Art.Figures;

/// <summary>Colours as "#RRGGBB". What is left out has its natural colour.</summary>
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
