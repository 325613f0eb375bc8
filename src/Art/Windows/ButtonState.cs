namespace Viruzurive.Art.Windows;

/// <summary>How a button looks. Its name follows the button's: "button/main/over"; the normal look has none.</summary>
internal enum ButtonState
{
    Normal,
    Over,
    Pressed,
    Off,
}
