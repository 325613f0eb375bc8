using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>A picture that can be set on fire, in the world or on a canvas.</summary>
public interface IFlammable
{
    /// <summary>Fire that climbs over the picture.</summary>
    Flame? flame { get; set; }
}
