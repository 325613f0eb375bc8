namespace Viruzurive.Engine.Pointers;

/// <summary>
/// Handles drags: an object with this gets the whole way of a pointer that was pressed on it and moved on, wherever it leads. A release
/// comes as "up" first and ends the drag after that.
/// </summary>
public interface IDragHandler
{
    /// <summary>Called when the pointer is pressed on the object: that may become a drag or a click.</summary>
    void DragMayBegin(PointerEventData data) { }

    void DragBegan(PointerEventData data);
    void Dragged(PointerEventData data);
    void DragEnded(PointerEventData data);
}
