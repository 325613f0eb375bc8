namespace Viruzurive.Engine.Drawing;

/// <summary>
/// How a picture is combined with what was drawn below it. A change ends the draw call; light needs none, see <see cref="Look.IsLight"/>.
/// </summary>
public enum Blend
{
    Normal,

    /// <summary>Darkens what lies below, as shadows and coloured glass do.</summary>
    Multiply,

    /// <summary>Takes away what was drawn, where the picture is opaque: holes in a layer.</summary>
    Erase,

    /// <summary>Replaces what was drawn, transparency included.</summary>
    Replace,
}
