namespace Viruzurive.Engine.Particles;

/// <summary>How a particle lies towards the eye.</summary>
public enum Billboard
{
    Plain,

    /// <summary>The particle lies flat on the ground, which is seen from above at an angle.</summary>
    Horizontal,

    /// <summary>The particle stands upright and never turns.</summary>
    Vertical,
}
