using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures;

/// <summary>A thing that a fighter holds. It lies along x in the hand, its head at -x, and is held 15 below the wrist.</summary>
public abstract class HeldThing
{
    /// <summary>How the thing is carried and how it is used to attack.</summary>
    public abstract Grip Grip { get; }

    /// <summary>Whether the thing is drawn over the hand, as a shield is.</summary>
    public virtual bool CoversHand => false;

    /// <summary>Whether the thing brings its own hand, such as an open palm or fingers on strings.</summary>
    public virtual bool HasHand => false;

    /// <summary>The thing's tip on the drawing: a streak of light follows it in a blow, and spells leave from there.</summary>
    public abstract Vector2 Tip { get; }

    public abstract void Draw(Pen pen, Dyes dyes);

    public virtual void DrawInside(Pen pen, Dyes dyes) => Draw(pen, dyes);
}
