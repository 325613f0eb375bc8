namespace Viruzurive.Engine.Input;

/// <summary>
/// Keys by what they mean, not by where they lie. Each letter and digit has the number of its small character, in every keyboard layout.
/// Keys without a name here keep their number too.
/// </summary>
public enum Key
{
    None = 0,
    Backspace = '\b',
    Tab = '\t',
    Enter = '\r',
    Escape = 27,
    Space = ' ',
    Delete = 127,

    A = 'a',
    C = 'c',
    V = 'v',
    X = 'x',
    Z = 'z',

    F1 = Special | 58,
    F2,
    F3,
    F4,
    F5,
    F6,
    F7,
    F8,
    F9,
    F10,
    F11,
    F12,

    Insert = Special | 73,
    Home,
    PageUp,
    End = Special | 77,
    PageDown,
    Right,
    Left,
    Down,
    Up,
    KeypadEnter = Special | 88,

    LeftControl = Special | 224,
    LeftShift,
    LeftAlt,
    LeftCommand,
    RightControl,
    RightShift,
    RightAlt,
    RightCommand,

    /// <summary>Marks keys that write no character.</summary>
    Special = 1 << 30,
}
