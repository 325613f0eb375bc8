/*
 * Paints nothing, yet supplies a grip and a tip as the other held things do.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

public sealed class EmptyHand : HeldThing
{
    public override Grip Grip => Grip.Free;
    public override Vector2 Tip => new(-10, 24);

    public override void Draw(Pen pen, Dyes dyes) { }
}
