using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>Everything below the head, without what the hands hold.</summary>
public abstract class Body
{
    public abstract Measures Measures { get; }

    /// <summary>It has grown where it stands: arms and head move, the rest never does.</summary>
    public virtual bool IsRooted => false;

    /// <summary>A scarf or a cowl lies before the chin, a ruff of leaves behind it.</summary>
    public virtual bool CollarCoversChin => false;

    public abstract DrawPiece? Piece(Bone bone, FigureSide side);

    /// <summary>Drawn with the head: it hides the neck, whichever way that turns.</summary>
    public abstract void Collar(Pen pen, Dyes dyes, FigureSide side);

    /// <summary>Skin, unless it wears gloves.</summary>
    public virtual Tone Hand(Dyes dyes) => dyes.Skin;

    public virtual float HandSize => 1;

    public virtual void Fist(Pen pen, Dyes dyes) => pen.Fist(Hand(dyes), HandSize);

    /// <summary>Measures are taken on the drawings, where y runs down; joints leave this project with y up.</summary>
    protected static Vector2 At(float x, float y) => new(x, -y);
}
