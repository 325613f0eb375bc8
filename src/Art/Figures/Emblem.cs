namespace Viruzurive.Art.Figures;

/// <summary>Whose side one is on, sewn on capes and painted on shields.</summary>
public enum Emblem
{
    Crown,
    Leaf,
    Sun,
    Moon,
    Star,
    Claw,
}
