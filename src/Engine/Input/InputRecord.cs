namespace Viruzurive.Engine.Input;

/// <summary>
/// One thing that the player or the window's system did. Positions are pixels of the screen from its lower left corner.
/// A test makes the same records that a window does.
/// </summary>
public readonly record struct InputRecord(InputKind Kind)
{
    public Vector2 Position { get; init; }

    /// <summary>The mouse button, one of <see cref="Input.Pointer"/>, or the finger, counted from 0.</summary>
    public int Pointer { get; init; }

    /// <summary>Notches of the wheel, positive away from the player; or the new size of the screen.</summary>
    public Vector2 Amount { get; init; }
    public Key Key { get; init; }

    /// <summary>Whether the key repeats itself because it is held. Text fields use this for erasing and moving.</summary>
    public bool IsRepeated { get; init; }
    public string? Text { get; init; }

    public static InputRecord Press(Vector2 position, int pointer = Input.Pointer.Left) =>
        new(InputKind.Press) { Position = position, Pointer = pointer };

    public static InputRecord Release(Vector2 position, int pointer = Input.Pointer.Left) =>
        new(InputKind.Release) { Position = position, Pointer = pointer };

    public static InputRecord Move(Vector2 position, int pointer = Input.Pointer.Left) =>
        new(InputKind.Move) { Position = position, Pointer = pointer };

    public static InputRecord Cancel(Vector2 position, int finger) => new(InputKind.Cancel) { Position = position, Pointer = finger };

    public static InputRecord Wheel(Vector2 position, Vector2 notches) =>
        new(InputKind.Wheel)
        {
            Position = position,
            Pointer = Input.Pointer.Left,
            Amount = notches,
        };

    public static InputRecord KeyDown(Key key, bool isRepeated = false) => new(InputKind.KeyDown) { Key = key, IsRepeated = isRepeated };

    public static InputRecord KeyUp(Key key) => new(InputKind.KeyUp) { Key = key };

    public static InputRecord Typed(string text) => new(InputKind.Text) { Text = text };

    public static InputRecord Resized(Vector2 size) => new(InputKind.Resized) { Amount = size };
}
