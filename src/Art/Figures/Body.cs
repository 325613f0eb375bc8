using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>Everything below the head, without what the hands hold.</summary>
public abstract class Body
{
    public abstract Measures Measures { get; }
    /// <summary>A scarf or a cowl lies before the chin, a ruff of leaves behind it.</summary>
    public virtual bool CollarCoversChin => false;

    public abstract DrawPiece? Piece(Bone bone, FigureSide side);

    /// <summary>Drawn with the head: it hides the neck, whichever way that turns.</summary>
    public abstract void Collar(Pen pen, Dyes dyes, FigureSide side);
    public abstract void Fist(Pen pen, Dyes dyes);

    /// <summary>Measures are taken on the drawings, where y runs down; joints leave this project with y up.</summary>
    protected static Vector2 At(float x, float y) => new(x, -y);
}
