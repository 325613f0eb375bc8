namespace Viruzurive.Engine.Particles;

/// <summary>How a particle lies towards the eye.</summary>
public enum Billboard
{
    Plain,

    /// <summary>Flat on the ground, which is seen from above at an angle.</summary>
    Horizontal,

    /// <summary>Upright: it never turns.</summary>
    Vertical,
}
