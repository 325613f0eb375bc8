namespace Viruzurive.Engine.Input;

/// <summary>A finger on the screen, as it stands in this frame.</summary>
/// <param name="Movement">How far the finger has moved since the last frame.</param>
public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Movement, TouchPhase Phase)
{
    internal bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}
