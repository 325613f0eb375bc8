namespace Viruzurive.Engine.Input;

public enum InputKind
{
    Press,
    Release,
    Move,

    /// <summary>The system took a finger away, so its press leads to nothing.</summary>
    Cancel,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
    FocusGained,
    FocusLost,
    Minimised,
    Restored,
    Resized,

    /// <summary>The window's cross, the system's shutdown, or a polite request to end.</summary>
    CloseAsked,
}
