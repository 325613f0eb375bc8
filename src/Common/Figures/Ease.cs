namespace Viruzurive.Common.Figures;

/// <summary>How a figure comes to a pose.</summary>
public enum Ease
{
    /// <summary>Starts and stops softly.</summary>
    Soft,

    /// <summary>Ever faster, and stops dead: a blow, a fall.</summary>
    Hard,

    /// <summary>At once, then ever slower: thrown back, swung out.</summary>
    Late,

    /// <summary>Passes through without a stop: steps.</summary>
    Through,
}
