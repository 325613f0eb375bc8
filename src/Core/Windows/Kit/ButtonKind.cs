namespace Viruzurive.Core.Windows.Kit;

public enum ButtonKind
{
    /// <summary>The one thing to do in a window.</summary>
    Main,
    Second,

    /// <summary>Costs something: its text has an icon and a number.</summary>
    Price,
}
