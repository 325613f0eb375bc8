/*
 * Tells five jaw shapes apart by name and draws nothing itself.
 */
namespace Viruzurive.Art.Figures.Faces;

internal enum Jaw
{
    Soft,
    Lean,
    Broad,
    Round,
    Long,
}
