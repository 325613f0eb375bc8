using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>A piece that somebody needs.</summary>
/// <param name="Lights">A bit for each direction of the light.</param>
internal readonly record struct PieceOrder(PieceKey Key, Bone Bone, float LightStart, int Lights)
{
    public static PieceOrder Join(IEnumerable<PieceOrder> same) => same.Aggregate((a, b) => a with { Lights = a.Lights | b.Lights });
}
