/*
 * Ties a thumb to one axis of a scroll view, in both directions. Follow sets view and axis and has
 * to come before Show, which sizes and places the thumb from a ScrollSpan. Presses and drags run
 * the other way: Pull turns the pointer's place into a share from 0 to 1 for the view's MoveTo.
 */
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Engine.Controls;

/// <summary>Shows where a scroll view stands, and moves it.</summary>
public sealed class Scrollbar : Control, IDragHandler
{
    private const float ShortestThumb = 44;

    private CustomScrollRect? view;
    private int axis;
    private float grip;

    public required RectTransform thumb { get; init; }

    protected internal override bool takesKeyboard => false;

    private float Travel => rectangle.size[axis] - thumb.size[axis];

    public override void PointerDown(PointerEventData data)
    {
        base.PointerDown(data);
        if (!data.isPrimary)
            return;
        // The grip is the pointer's distance from the thumb's middle, so a grabbed thumb doesn't
        // jump. A press beside it leaves 0, which brings the middle to the pointer.
        grip = thumb.Contains(data.position) ? Along(data) - (thumb.anchoredPosition[axis] + thumb.size[axis] / 2) : 0;
        Pull(data);
    }

    public void DragBegan(PointerEventData data) { }

    public void Dragged(PointerEventData data)
    {
        if (data.isPrimary)
            Pull(data);
    }

    public void DragEnded(PointerEventData data) { }

    internal void Follow(CustomScrollRect followed, int axis)
    {
        (view, this.axis) = (followed, axis);
        thumb.anchorMin = thumb.pivot = thumb.anchoredPosition = Vector2.Zero;
        thumb.anchorMax = axis == 1 ? Vector2.UnitX : Vector2.UnitY;
    }

    internal void Show(in ScrollSpan span, ScrollbarVisibility visibility, float spacing)
    {
        bool needed = span.Hidden > .5f;
        if (visibility != ScrollbarVisibility.Permanent)
            sceneObject.active = needed;
        if (visibility == ScrollbarVisibility.AutoHideAndExpandViewport)
            MakeRoom(needed ? rectangle.size[1 - axis] + spacing : 0);
        Vector2 size = thumb.sizeDelta,
            place = thumb.anchoredPosition;
        float length = rectangle.size[axis];
        // A bar of 400 with a window of 200 on content of 1000 gets a thumb of 80.
        size[axis] = MathF.Min(length, MathF.Max(ShortestThumb, length * span.WindowLength / span.ContentLength));
        thumb.sizeDelta = size;
        // Travel reads the thumb's size, so the new size is set first. Position leaves 0 to 1
        // while the list is pulled beyond its end.
        place[axis] = Math.Clamp(span.Position, 0, 1) * Travel;
        thumb.anchoredPosition = place;
    }

    // An upright bar stands at the right, a level one at the foot.
    private void MakeRoom(float room)
    {
        if (axis == 1)
            view!.viewport.offsetMax = view.viewport.offsetMax with { X = -room };
        else
            view!.viewport.offsetMin = view.viewport.offsetMin with { Y = room };
    }

    private float Along(PointerEventData data) => (rectangle.ToLocal(data.position) - rectangle.rect.Lower)[axis];

    private void Pull(PointerEventData data)
    {
        // A thumb as long as its bar has no way to go, and Travel is the divisor.
        if (Travel > 0)
            view?.MoveTo(axis, Math.Clamp((Along(data) - grip - thumb.size[axis] / 2) / Travel, 0, 1));
    }
}
