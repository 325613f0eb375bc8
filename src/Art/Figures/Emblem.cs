namespace Viruzurive.Art.Figures;

/// <summary>The sign of a fighter's side, sewn on capes and painted on shields.</summary>
public enum Emblem
{
    Crown,
    Leaf,
    Sun,
    Moon,
    Star,
    Claw,
}
