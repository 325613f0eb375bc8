using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>Everything below the head, without what the hands hold.</summary>
public abstract class Body
{
    public abstract Measures Measures { get; }

    /// <summary>Whether the body has grown where it stands: then only its arms and head move.</summary>
    public virtual bool IsRooted => false;

    /// <summary>Whether the collar is drawn over the chin, as a scarf or a cowl is, or behind it, as a ruff of leaves.</summary>
    public virtual bool CollarCoversChin => false;

    public abstract DrawPiece? Piece(Bone bone, FigureSide side);

    /// <summary>The collar, which is drawn with the head: it hides the neck, whichever way the head turns.</summary>
    public abstract void Collar(Pen pen, Dyes dyes, FigureSide side);

    /// <summary>The colour of the hands: skin, unless the body wears gloves.</summary>
    public virtual Tone Hand(Dyes dyes) => dyes.Skin;

    public virtual float HandSize => 1;

    public virtual void Fist(Pen pen, Dyes dyes) => pen.Fist(Hand(dyes), HandSize);

    /// <summary>A joint's place from its place on the drawing: there y runs down, in the game up.</summary>
    protected static Vector2 At(float x, float y) => new(x, -y);
}
