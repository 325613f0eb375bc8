namespace Viruzurive.Art.Figures.Faces;

internal enum Mouth
{
    /// <summary>Behind a beard, a scarf or a visor.</summary>
    Hidden,
    Smile,

    /// <summary>One corner knows more than the other.</summary>
    Smirk,
    Firm,
}
