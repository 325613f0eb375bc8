namespace Viruzurive.Art.Figures;

/// <summary>
/// The colours of fighters with long experience: copper, then purple, then black with gold. Neither side's own colour is among them.
/// </summary>
internal static class Uniforms
{
    private const float GrowthOfRank = .03f;

    private static readonly (string Cloth, string Lining, string Steel, string Gold)[] colours =
    [
        ("#C4703A", "#7A3F22", "#C2B8AE", "#E0A868"),
        ("#7A4A9E", "#472C66", "#8F93B0", "#D9A441"),
        ("#3A3142", "#D9A441", "#5A5468", "#F0B63C"),
    ];

    public static FigureRecipe Dress(FigureRecipe recipe, int rank)
    {
        if (rank == 0)
            return recipe;
        (string cloth, string lining, string steel, string gold) = colours[rank - 1];
        return recipe with
        {
            size = recipe.size * (1 + GrowthOfRank * rank),
            dyes = recipe.dyes with { cloth = cloth, lining = lining, steel = steel, gold = gold },
        };
    }
}
