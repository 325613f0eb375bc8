using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions;

/// <summary>
/// How a thing is carried. Every movement of an arm is written for a blade; a grip says how much of it applies to this thing.
/// </summary>
/// <param name="MainArm">The main arm's pose at rest, when the thing is in the main hand.</param>
/// <param name="OffArm">The off arm's pose at rest, when the thing is in the off hand.</param>
/// <param name="Sway">The share of the arm's movement that applies.</param>
/// <param name="HandSway">The share of the hand's movement that applies: a staff stays upright, a flask doesn't spill.</param>
/// <param name="Dropped">The hand's direction when its owner lies on the ground.</param>
public sealed record Grip(Attack Attack, Limb MainArm, Limb OffArm, float Sway, float HandSway, float Dropped)
{
    public static readonly Grip Blade = new(Attack.Swing, new(32, 100, 90), new(-28, -6, 222), 1, 1, 0),
        Heavy = new(Attack.Slam, new(26, 92, 98), new(-28, -6, 214), .9f, .8f, 0),
        Pole = new(Attack.Thrust, new(24, 80, 86), new(-22, 44, 96), .6f, .22f, 4),
        Staff = new(Attack.Cast, new(26, 78, 91), new(-24, 50, 92), .5f, .14f, 2),
        Palm = new(Attack.Throw, new(36, 102, 2), new(-26, 56, -2), .55f, .08f, 80),
        Shield = new(Attack.Swing, new(30, 60, 0), new(-28, -6, 4), 1, 1, 96),
        Gun = new(Attack.Shoot, new(30, 92, 14), new(-30, 40, 20), .7f, .5f, 0),
        Free = new(Attack.Swing, new(20, 74, 60), new(-30, 50, 64), .5f, .6f, 20);

    /// <param name="move">How far the arm would go from its rest with a blade.</param>
    public Limb Carry(Limb rest, Limb move) => rest + new Limb(move.Upper * Sway, move.Lower * Sway, move.Hand * HandSway);
}
