namespace Viruzurive.Common.Figures;

/// <summary>How a fighter gets about.</summary>
public enum Gait
{
    Walk,

    /// <summary>Heavy: sets itself in motion, and comes to rest.</summary>
    Stride,
    Hop,

    /// <summary>A dash: the fighter ducks and shoots forward.</summary>
    Dash,
}
