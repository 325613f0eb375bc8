/*
 * Dresses a figure in everything a CoatBody draws, by holding one and passing calls on to it, and
 * adds a striped sock over one boot.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>A coat on bones, boots as tidy as on the day when they were issued, and in one of them a red sock.</summary>
public sealed class OddSocksBody : Body
{
    private static readonly Tone wool = "#DB3A38";

    private readonly CoatBody coat = new();

    public override Measures Measures => coat.Measures;

    /// <summary>
    /// The two OffShin arms must precede the discard, which leaves the other bones to the coat,
    /// null results included.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.OffShin, FigureSide.Front) => Socked,
            (Bone.OffShin, _) => SockedFromBehind,
            _ => coat.Piece(bone, side),
        };

    public override void Collar(Pen pen, Dyes dyes, FigureSide side) => coat.Collar(pen, dyes, side);

    private void Socked(Pen pen, Dyes dyes) => Sock(pen, dyes, FigureSide.Front);

    private void SockedFromBehind(Pen pen, Dyes dyes) => Sock(pen, dyes, FigureSide.Back);

    private void Sock(Pen pen, Dyes dyes, FigureSide side)
    {
        // The coat's boot is drawn first, as the sock lies on it. The null-forgiving mark holds
        // because CoatBody.Piece has an arm for OffShin on both sides.
        coat.Piece(Bone.OffShin, side)!(pen, dyes);
        pen.Surface("-17,34! 0,41 17,34! 18,56! 0,66 -19,57!", wool, 5, 2, 2.6f, inside: () =>
        {
            foreach (int x in (int[])[-11, -3, 5, 13])
                pen.Line($"{x},34! {x},64!", 2, wool.Fold);
        });
    }
}
