/*
 * Pairs each kind of pointer event with the handler interface that receives it and the method to
 * call there; PointerEvent does the searching and sending. The type argument decides which
 * components count as handlers, and the text names the event in the report when a handler throws.
 * Nothing about a pointer is kept here, since its state travels in the PointerEventData of each
 * call.
 */
namespace Viruzurive.Engine.Pointers;

/// <summary>All kinds of pointer events, for the dispatcher and for code that forwards them.</summary>
public static class PointerEvents
{
    public static readonly PointerEvent<IPointerEnterHandler> Enter = new("pointer enter", static (handler, data) =>
        handler.PointerEntered(data)
    );
    public static readonly PointerEvent<IPointerExitHandler> Exit = new("pointer exit", static (handler, data) =>
        handler.PointerLeft(data)
    );
    public static readonly PointerEvent<IPointerDownHandler> Down = new("pointer down", static (handler, data) =>
        handler.PointerDown(data)
    );
    public static readonly PointerEvent<IPointerUpHandler> Up = new("pointer up", static (handler, data) => handler.PointerUp(data));
    public static readonly PointerEvent<IPointerClickHandler> Click = new("pointer click", static (handler, data) =>
        handler.PointerClicked(data)
    );
    /// <summary>
    /// This and the next three ask for the same interface, so a search from one object finds the
    /// same handler for all four while parents and components stay unchanged.
    /// </summary>
    public static readonly PointerEvent<IDragHandler> DragPrepare = new("drag prepare", static (handler, data) =>
        handler.DragMayBegin(data)
    );
    public static readonly PointerEvent<IDragHandler> DragBegin = new("drag begin", static (handler, data) => handler.DragBegan(data));
    public static readonly PointerEvent<IDragHandler> Drag = new("drag", static (handler, data) => handler.Dragged(data));
    public static readonly PointerEvent<IDragHandler> DragEnd = new("drag end", static (handler, data) => handler.DragEnded(data));
    public static readonly PointerEvent<IScrollHandler> Scroll = new("scroll", static (handler, data) => handler.Scrolled(data));
}
