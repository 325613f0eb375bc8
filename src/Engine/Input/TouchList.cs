using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Input;

/// <summary>
/// The fingers on the screen, frame by frame. A finger's beginning and its end never fall into the same frame: code that asks for phases
/// would miss a quick tap otherwise.
/// </summary>
internal sealed class TouchList
{
    private readonly List<Touch> touches = [];
    private readonly List<InputRecord> held = []; // ends that wait for the next frame

    public ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(touches);

    public void Begin()
    {
        touches.RemoveAll(static touch => touch.IsOver);
        foreach (ref Touch touch in CollectionsMarshal.AsSpan(touches))
            touch = touch with { Movement = default, Phase = TouchPhase.Stationary };
        foreach (InputRecord end in held)
            Take(end);
        held.Clear();
    }

    public void Take(in InputRecord record)
    {
        int at = touches.Count - 1;
        while (at >= 0 && (touches[at].Finger != record.Pointer || touches[at].IsOver))
            at--;
        if (record.Kind == InputKind.Press)
        {
            if (at < 0)
                touches.Add(new(record.Pointer, record.Position, default, TouchPhase.Began));
            return;
        }
        if (at < 0)
            return;
        Touch before = touches[at];
        if (before.Phase == TouchPhase.Began && record.Kind != InputKind.Move)
        {
            held.Add(record);
            return;
        }
        TouchPhase phase =
            before.Phase == TouchPhase.Began
                ? TouchPhase.Began
                : record.Kind switch
                {
                    InputKind.Release => TouchPhase.Ended,
                    InputKind.Cancel => TouchPhase.Cancelled,
                    _ => TouchPhase.Moved,
                };
        touches[at] = before with
        {
            Position = record.Position,
            Movement = before.Movement + record.Position - before.Position,
            Phase = phase,
        };
    }
}
