using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>The head of another fighter with something new on it.</summary>
/// <param name="dress">Draws the new thing, over all else.</param>
/// <param name="behind">Draws what sticks out behind the head.</param>
/// <param name="keepsHair">
/// Whether the hair that swings is kept. It isn't where a plume or a feather would stick through the new thing.
/// </param>
/// <param name="dressFromBehind">Draws the new thing from behind, where it looks different from there.</param>
public sealed class DressedHead(
    Head head,
    Action<Pen, Dyes> dress,
    Action<Pen, Dyes>? behind = null,
    bool keepsHair = false,
    Action<Pen, Dyes>? dressFromBehind = null
) : Head
{
    public override DrawPiece? Hair(FigureSide side) => keepsHair ? head.Hair(side) : null;

    public override Vector2 HairJoint(FigureSide side) => head.HairJoint(side);

    public override float HairTurn(FigureSide side) => head.HairTurn(side);

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        behind?.Invoke(pen, dyes);
        head.Face(pen, dyes, mood);
        dress(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        head.Nape(pen, dyes);
        pen.Placed(
            0,
            0,
            () =>
            {
                behind?.Invoke(pen, dyes);
                (dressFromBehind ?? dress)(pen, dyes);
            },
            mirrored: true
        );
    }
}
