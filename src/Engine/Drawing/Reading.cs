namespace Viruzurive.Engine.Drawing;

/// <summary>
/// How the driver reads a texture. A software renderer compiles a shader anew for each of these, which takes longer than ten frames.
/// </summary>
internal enum Reading : byte
{
    /// <summary>The texture is shown pixel for pixel.</summary>
    Sharp,

    /// <summary>Neighbouring pixels of the texture are mixed, so that it looks smooth when it is stretched or turned.</summary>
    Smooth,

    /// <summary>A mask: one byte a pixel, the opacity of white.</summary>
    Mask,
}
