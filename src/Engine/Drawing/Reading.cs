namespace Viruzurive.Engine.Drawing;

/// <summary>
/// How the driver reads a texture. A software renderer compiles a shader anew for each of these, which takes longer than ten frames.
/// </summary>
internal enum Reading : byte
{
    /// <summary>Pixel for pixel.</summary>
    Sharp,

    /// <summary>Mixtures of neighbouring pixels.</summary>
    Smooth,

    /// <summary>A mask: one byte a pixel, the opacity of white.</summary>
    Mask,
}
