using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures;

/// <summary>Lies along x in the hand, its head at -x, and is held 15 below the wrist.</summary>
public abstract class HeldThing
{
    /// <summary>How it is carried and what one does with it.</summary>
    public abstract Grip Grip { get; }

    /// <summary>The hand lies behind it, as behind a shield.</summary>
    public virtual bool CoversHand => false;

    /// <summary>Brings its own hand: an open palm, fingers on strings.</summary>
    public virtual bool HasHand => false;

    /// <summary>On the drawing: where a streak of light follows a blow, where a spell leaves it.</summary>
    public abstract Vector2 Tip { get; }

    public abstract void Draw(Pen pen, Dyes dyes);

    public virtual void DrawInside(Pen pen, Dyes dyes) => Draw(pen, dyes);
}
