using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Input;

/// <summary>
/// What the player did since the last frame: all of it, in order, for those who handle events, and how things stand now, for those who ask.
/// The window posts what happens there; a test posts whatever it likes.
/// </summary>
public sealed class PlayerInput
{
    private readonly TouchList touchList = new();
    private List<InputRecord> coming = new(32);
    private List<InputRecord> current = new(32);

    public ReadOnlySpan<InputRecord> records => CollectionsMarshal.AsSpan(current);

    public Pressed<Key> keys { get; } = new();

    /// <summary>
    /// Mouse buttons and fingers that are down. The first finger counts as the left button too, so that code that only knows the mouse also
    /// works with touch.
    /// </summary>
    public Pressed<int> pointers { get; } = new();

    /// <summary>Fingers that touch the screen, and those that left it in this frame.</summary>
    public ReadOnlySpan<Touch> touches => touchList.Touches;

    /// <summary>Where the mouse or the first finger is.</summary>
    public Vector2 position { get; private set; }

    /// <summary>
    /// Where the left button or the first finger was pressed last, and where it was let go. In a slow frame the pointer has moved on since.
    /// </summary>
    public Vector2 pressPosition { get; private set; }
    public Vector2 releasePosition { get; private set; }

    public bool hasMouse { get; set; } = true;

    /// <summary>How many notches the wheel was turned in this frame, positive away from the player.</summary>
    public Vector2 wheel { get; private set; }

    /// <summary>Whether the player is typing a text. Text arrives only then, so that an on-screen keyboard stays away otherwise.</summary>
    public bool isTyping { get; set; }

    /// <summary>Adds a record to the input of the next frame.</summary>
    public void Post(in InputRecord record) => coming.Add(record);

    /// <summary>Makes what was posted the input of a new frame.</summary>
    public void Advance()
    {
        (current, coming) = (coming, current);
        coming.Clear();
        keys.Begin();
        pointers.Begin();
        touchList.Begin();
        wheel = default;
        foreach (ref readonly InputRecord record in records)
            Take(record);
    }

    private void Take(in InputRecord record)
    {
        switch (record.Kind)
        {
            case InputKind.KeyDown:
                keys.Press(record.Key);
                break;
            case InputKind.KeyUp:
                keys.Release(record.Key);
                break;
            case InputKind.Wheel:
                wheel += record.Amount;
                break;
            case InputKind.Press or InputKind.Release or InputKind.Move or InputKind.Cancel:
                Point(record);
                break;
        }
    }

    private void Point(in InputRecord record)
    {
        if (record.Pointer <= 0)
            position = record.Position;
        if (record is { Kind: InputKind.Press, Pointer: Pointer.Left or 0 })
            pressPosition = record.Position;
        else if (record is { Kind: InputKind.Release or InputKind.Cancel, Pointer: Pointer.Left or 0 })
            releasePosition = record.Position;
        Hold(record.Kind, record.Pointer);
        if (!Pointer.IsFinger(record.Pointer))
            return;
        if (record.Pointer == 0)
            Hold(record.Kind, Pointer.Left);
        touchList.Take(record);
    }

    private void Hold(InputKind kind, int pointer)
    {
        if (kind == InputKind.Press)
            pointers.Press(pointer);
        else if (kind != InputKind.Move)
            pointers.Release(pointer);
    }
}
