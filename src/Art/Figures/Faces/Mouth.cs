namespace Viruzurive.Art.Figures.Faces;

internal enum Mouth
{
    /// <summary>The mouth isn't drawn, since a beard, a scarf or a visor covers it.</summary>
    Hidden,
    Smile,

    /// <summary>A smile with one corner of the mouth only.</summary>
    Smirk,
    Firm,

    /// <summary>A grin that shows all teeth.</summary>
    Grin,

    /// <summary>A sulking mouth: both corners hang.</summary>
    Sulk,

    /// <summary>A mouth that is a little open, as if about to ask whether this is right.</summary>
    Gape,
}
