namespace Viruzurive.Music.Performance;

/// <summary>How an instrument treats the length of a note.</summary>
public enum Playing
{
    /// <summary>Blown or bowed instruments, whose notes join, swell and fade.</summary>
    Sustained,

    /// <summary>Plucked or struck instruments, whose notes ring on.</summary>
    Ringing,

    /// <summary>Instruments with short notes that don't ring on.</summary>
    Dry,
}
