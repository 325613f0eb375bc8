using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>A piece that a fighter needs.</summary>
/// <param name="Lights">The directions of the light in which the piece will be seen, a bit for each.</param>
internal readonly record struct PieceOrder(DrawPiece Draw, Bone Bone, float LightStart, int Lights)
{
    public static PieceOrder Join(IEnumerable<PieceOrder> same) => same.Aggregate((a, b) => a with { Lights = a.Lights | b.Lights });

    public bool IsSeen(int light) => (Lights & 1 << light) != 0;
}
