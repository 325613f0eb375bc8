namespace Viruzurive.Common.Figures;

/// <summary>How a figure comes to a pose.</summary>
public enum Ease
{
    /// <summary>Starts and stops softly.</summary>
    Soft,

    /// <summary>Moves ever faster and stops suddenly, as in a blow or a fall.</summary>
    Hard,

    /// <summary>Starts at full speed and slows down, as after being thrown back.</summary>
    Late,

    /// <summary>Passes through without a stop: steps.</summary>
    Through,
}
