using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>
/// A fighter's head, by which players recognise him. Whatever swings from it (a tail of hair, a plume) is a piece of its own.
/// </summary>
public abstract class Head
{
    public virtual DrawPiece? Hair(FigureSide side) => null;

    /// <summary>Where the hair is tied, on the drawing.</summary>
    public virtual Vector2 HairJoint(FigureSide side) => default;

    /// <summary>How far the hair hangs down by its own weight.</summary>
    public virtual float HairTurn(FigureSide side) => 0;

    public abstract void Face(Pen pen, Dyes dyes, Mood mood);
    public abstract void Nape(Pen pen, Dyes dyes);
}
