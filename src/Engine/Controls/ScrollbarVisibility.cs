namespace Viruzurive.Engine.Controls;

public enum ScrollbarVisibility
{
    Permanent = 0,

    /// <summary>The bar is hidden while there is nothing to scroll.</summary>
    AutoHide = 1,

    /// <summary>The bar is hidden while there is nothing to scroll, and the list then takes its room.</summary>
    AutoHideAndExpandViewport = 2,
}
