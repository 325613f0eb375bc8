namespace Viruzurive.Common.Figures;

/// <summary>
/// The directions of an arm's or a leg's parts on the picture: 0 hangs down, 90 points ahead, 180 up. A leg has no third part.
/// </summary>
public readonly record struct Limb(float Upper, float Lower, float Hand = 0)
{
    public static Limb operator +(Limb a, Limb b) => new(a.Upper + b.Upper, a.Lower + b.Lower, a.Hand + b.Hand);

    public static Limb operator -(Limb a, Limb b) => new(a.Upper - b.Upper, a.Lower - b.Lower, a.Hand - b.Hand);

    public static Limb operator *(Limb a, float share) => new(a.Upper * share, a.Lower * share, a.Hand * share);
}
