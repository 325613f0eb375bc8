/*
 * Draws a scythe as a long shaft, a curved blade and a leather binding, which comes last to cover
 * the joint of the two.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A scythe that harvests what nobody sowed.</summary>
public sealed class Scythe : HeldThing
{
    private static readonly Tone wood = "#5E4640";

    /// <summary>
    /// Attacks with the Slam of Heavy but rests the main arm as a Pole does. The with expression
    /// makes a copy, so the shared Heavy grip stays as it is.
    /// </summary>
    public override Grip Grip => Grip.Heavy with { MainArm = Grip.Pole.MainArm };
    /// <summary>
    /// Close to the blade's point at -110,156, not the shaft's end, so the streak of a blow follows
    /// the steel.
    /// </summary>
    public override Vector2 Tip => new(-120, 150);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface(Shapes.Tube("140,20 80,12 0,15 -80,14 -164,8", 11, 11, 11, 11, 11), wood, 3, 2, inside: () =>
            pen.Brush("100,14 0,16 -120,12", 2, wood.Fold)
        );
        pen.Surface("-146,2! -174,-2! -184,20 -176,60 -152,108 -110,156! -128,96 -136,56 -140,22!", dyes.Steel, 8, 3, inside: () =>
        {
            pen.Line("-142,26 -138,60 -130,98 -112,150", 5, dyes.Steel.Light);
            pen.Brush("-166,10 -164,56 -144,100", 2.6f, dyes.Steel.Fold);
        });
        pen.Surface("-136,-2! -136,20! -172,16! -172,-6!", dyes.Leather, 3);
    }
}
