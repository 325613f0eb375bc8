namespace Viruzurive.Music.Performance;

/// <summary>How an instrument treats the length of a note.</summary>
public enum Playing
{
    /// <summary>Blown or bowed: notes join, swell and fade.</summary>
    Sustained,

    /// <summary>Plucked or struck: notes ring on.</summary>
    Ringing,

    /// <summary>Short notes that don't ring on.</summary>
    Dry,
}
