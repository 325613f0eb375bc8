namespace Viruzurive.Core.Windows.Kit;

public enum ButtonKind
{
    /// <summary>The main button of a window.</summary>
    Main,
    Second,

    /// <summary>A button that costs something: its text has an icon and a number.</summary>
    Price,
}
