namespace Viruzurive.Engine.Controls;

public enum ScrollbarVisibility
{
    Permanent = 0,

    /// <summary>Gone while there is nothing to scroll.</summary>
    AutoHide = 1,

    /// <summary>Gone likewise, and the list takes its room.</summary>
    AutoHideAndExpandViewport = 2,
}
