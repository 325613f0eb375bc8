using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Engine.Controls;

/// <summary>A window on a content that is larger: dragged, flung and wheeled. Positions are shares: 1 is the top, 0 the left end.</summary>
public sealed class CustomScrollRect : Component, IDragHandler, IScrollHandler, IPointerClickHandler
{
    private const float NotchLength = 60;
    private const float Slowest = 2; // units a second at which a fling ends
    private const float Following = 10;
    private const float TurnedShare = .7f;

    // Whoever turns pages quickly clicks once more than there are pages, where the arrow has been.
    private const double TurnerEchoSeconds = 1;

    private Vector2 place;
    private Vector2 shownPlace;
    private Vector2 speed;
    private Vector2 seenPlace;
    private Vector2 placeAtStart;
    private Vector2 pointerAtStart;
    private (Vector2 Place, Vector2 Window, Vector2 Content) shown;
    private float? goal;
    private double lastTurn = double.NegativeInfinity;
    private float wheeled;
    private bool dragging;

    public event Action? OnClick;
    public event Action? OnDragStarted;
    public event Action? OnDragEnded;

    public required RectTransform content { get; init; }
    public required RectTransform viewport { get; init; }
    public bool horizontal { get; set; } = true;
    public bool vertical { get; set; } = true;
    public MovementType movementType { get; set; } = MovementType.Elastic;

    /// <summary>About how many seconds the content takes to spring back from beyond its end.</summary>
    public float elasticity { get; set; } = .1f;
    public bool inertia { get; set; } = true;

    /// <summary>The share of its speed that a fling keeps in a second.</summary>
    public float decelerationRate { get; set; } = .135f;
    public float scrollSensitivity { get; set; } = 1;
    public Scrollbar? horizontalScrollbar { get; set; }
    public Scrollbar? verticalScrollbar { get; set; }
    public ScrollbarVisibility horizontalScrollbarVisibility { get; set; }
    public ScrollbarVisibility verticalScrollbarVisibility { get; set; }

    /// <summary>
    /// The distance from one card of the list to the next. A list that scrolls sideways comes to rest only where a card begins; at 0 it
    /// rests anywhere.
    /// </summary>
    public float step { get; set; }

    /// <summary>The gap between the list and a scroll bar that gives its room to the list while it is hidden.</summary>
    public float horizontalScrollbarSpacing { get; set; }
    public float verticalScrollbarSpacing { get; set; }

    /// <summary>Signs that are seen while there is more content above or below the window.</summary>
    public SceneObject? moreAbove { get; set; }
    public SceneObject? moreBelow { get; set; }

    /// <summary>Signs that are seen while there is more content to the left or to the right.</summary>
    public SceneObject? moreBefore { get; set; }
    public SceneObject? moreAfter { get; set; }

    /// <summary>
    /// The listeners to scrolling, called with both positions. Adding one keeps the others, setting the property replaces them all.
    /// </summary>
    public Action<Vector2>? valueChanged { get; set; }

    public Vector2 velocity
    {
        get => speed;
        set => speed = value;
    }

    public Vector2 normalizedPosition
    {
        get
        {
            world.canvases.LayOut();
            return new(Span(0).Position, Span(1).Position);
        }
        set
        {
            horizontalNormalizedPosition = value.X;
            verticalNormalizedPosition = value.Y;
        }
    }

    public float horizontalNormalizedPosition
    {
        get => normalizedPosition.X;
        set => MoveTo(0, value);
    }
    public float verticalNormalizedPosition
    {
        get => normalizedPosition.Y;
        set => MoveTo(1, value);
    }

    /// <summary>The scroll view that a component lies in.</summary>
    internal static CustomScrollRect? Around(Component component)
    {
        for (Transform? at = component.transform.parent; at is not null; at = at.parent)
            if (at.sceneObject.Find<CustomScrollRect>() is { } found)
                return found;
        return null;
    }

    /// <summary>Scrolls as far as is needed to see all of the component.</summary>
    public static void Reveal(Component component)
    {
        if (Around(component) is not { } view)
            return;
        view.world.canvases.LayOut();
        RectTransform target = component.sceneObject.rectangle;
        Vector2 lower = view.viewport.ToLocal(target.ToWorld(target.rect.Lower)),
            upper = view.viewport.ToLocal(target.ToWorld(target.rect.Upper));
        Rectangle window = view.viewport.rect;
        Vector2 way = Vector2.Max(Vector2.Zero, window.Lower - lower) - Vector2.Max(Vector2.Zero, upper - window.Upper);
        view.speed = Vector2.Zero;
        view.PlaceAtRest(view.Current() + way * view.Directions);
    }

    /// <summary>Scrolls until the target is in the middle of the window, as far as the content reaches.</summary>
    public void ShowInMiddle(RectTransform target)
    {
        world.canvases.LayOut();
        Rectangle window = viewport.rect;
        speed = Vector2.Zero;
        Place(Current() + ((window.Lower + window.Upper) / 2 - viewport.ToLocal(target.worldMiddle)) * Directions);
        PlaceAtRest(place + Missing());
    }

    /// <summary>Scrolls until the target is at the left edge of the window, as far as the content reaches.</summary>
    public void ShowAtStart(RectTransform target)
    {
        world.canvases.LayOut();
        speed = Vector2.Zero;
        Place(Current() + new Vector2(viewport.rect.Left - viewport.ToLocal(target.ToWorld(target.rect.Lower)).X, 0));
        PlaceAtRest(place + Missing());
    }

    /// <summary>Scrolls by pages: most of what is seen now, or all of its cards. What is left for the last page is seen at once.</summary>
    /// <param name="pages">How many pages to scroll; below 0 towards the beginning.</param>
    public void Turn(float pages)
    {
        lastTurn = world.time.realNow;
        if (step > 0)
        {
            goal = RestNear((goal ?? Current().X) - pages * viewport.size.X);
            return;
        }
        ScrollSpan span = Span(0);
        float rest = (pages > 0 ? 1 - span.Position : -span.Position) * span.Hidden;
        // When less than a page is left, the list goes right to its end: nobody turns another page for the edge of the last card.
        if (MathF.Abs(rest) < viewport.size.X)
            goal = Current().X - rest;
        else
            speed.X = pages * viewport.size.X * TurnedShare * MathF.Log(decelerationRate);
    }

    public void DragMayBegin(PointerEventData data) => speed = Vector2.Zero;

    public void DragBegan(PointerEventData data)
    {
        if (!data.isPrimary || !isActive)
            return;
        pointerAtStart = viewport.ToLocal(data.position); // not where it was pressed, else the list would jump
        placeAtStart = Current();
        dragging = true;
        goal = null;
        OnDragStarted?.Invoke();
    }

    public void Dragged(PointerEventData data)
    {
        if (!dragging || !data.isPrimary)
            return;
        Place(placeAtStart + (viewport.ToLocal(data.position) - pointerAtStart) * Directions);
        if (movementType == MovementType.Unrestricted)
            return;
        Vector2 missing = Missing();
        Vector2 end = place + missing;
        Place(movementType == MovementType.Clamped ? end : end - new Vector2(Span(0).Stretched(missing.X), Span(1).Stretched(missing.Y)));
    }

    public void DragEnded(PointerEventData data)
    {
        if (!dragging || !data.isPrimary)
            return;
        dragging = false;
        if (step > 0)
            goal = RestNear(Current().X - speed.X / MathF.Log(decelerationRate)); // where the fling would have ended
        OnDragEnded?.Invoke();
    }

    public void Scrolled(PointerEventData data)
    {
        if (!isActive)
            return;
        // In a list that only goes sideways the wheel leads towards its beginning as it does elsewhere towards the top.
        Vector2 notches = vertical ? data.scrollDelta : new(data.scrollDelta.X - data.scrollDelta.Y, 0);
        if (step > 0)
        {
            TurnCards(notches.X * scrollSensitivity);
            return;
        }
        goal = null;
        Place(Current() - notches * Directions * NotchLength * scrollSensitivity);
        if (movementType != MovementType.Unrestricted)
            Place(place + Missing());
        speed = Vector2.Zero;
    }

    public void PointerClicked(PointerEventData data)
    {
        if (world.time.realNow - lastTurn >= TurnerEchoSeconds)
            OnClick?.Invoke();
    }

    protected override void FirstFrame()
    {
        horizontalScrollbar?.Follow(this, axis: 0);
        verticalScrollbar?.Follow(this, axis: 1);
    }

    protected override void LateFrame()
    {
        float seconds = world.time.realDelta;
        Vector2 now = Current();
        if (dragging)
        {
            if (inertia && seconds > 0)
                speed = Vector2.Lerp(speed, (now - seenPlace) / seconds, MathF.Min(1, seconds * Following));
        }
        else
            Glide(now, seconds);
        seenPlace = place;
        ShowBars();
    }

    protected override void Disabled()
    {
        dragging = false;
        speed = Vector2.Zero;
    }

    internal ScrollSpan Span(int axis)
    {
        Rectangle window = viewport.rect,
            inside = content.rect;
        Vector2 rounded = Current() - shownPlace,
            lower = viewport.ToLocal(content.ToWorld(inside.Lower)) + rounded,
            size = inside.Size * new Vector2(content.localScale.X, content.localScale.Y);
        return ScrollSpan.Of(window.Lower[axis], window.Size[axis], lower[axis], size[axis], content.pivot[axis]);
    }

    internal void MoveTo(int axis, float share)
    {
        world.canvases.LayOut();
        ScrollSpan span = Span(axis);
        Vector2 to = Current();
        to[axis] += span.Window - share * span.Hidden - span.Content;
        speed[axis] = 0;
        PlaceAtRest(to);
    }

    private Vector2 Directions => new(horizontal ? 1 : 0, vertical ? 1 : 0);

    // A touchpad turns the wheel by parts of a notch, so they are added up.
    private void TurnCards(float notches)
    {
        wheeled += notches;
        float cards = MathF.Truncate(wheeled);
        wheeled -= cards;
        if (cards != 0)
            goal = RestNear((goal ?? Current().X) - cards * step);
    }

    private void Glide(Vector2 now, float seconds)
    {
        if (goal == now.X)
            goal = null;
        Vector2 missing =
            goal is { } end ? new(end - now.X, 0)
            : movementType == MovementType.Unrestricted ? Vector2.Zero
            : Missing();
        if (missing == Vector2.Zero && speed == Vector2.Zero)
            return;
        for (int axis = 0; axis < 2; axis++)
            if (missing[axis] != 0 && movementType == MovementType.Elastic)
                SpringBack(axis, now[axis] + missing[axis], ref now, seconds);
            else
            {
                speed[axis] = inertia ? speed[axis] * MathF.Pow(decelerationRate, seconds) : 0;
                if (MathF.Abs(speed[axis]) < Slowest)
                    speed[axis] = 0;
                now[axis] += speed[axis] * seconds;
            }
        Place(now);
        if (movementType == MovementType.Clamped)
            Place(place + Missing());
    }

    // A critically damped spring: it comes to rest as fast as it can without swinging.
    private void SpringBack(int axis, float end, ref Vector2 now, float seconds)
    {
        float pull = 2 / MathF.Max(.0001f, elasticity),
            away = now[axis] - end,
            kept = MathF.Exp(-pull * seconds);
        float driven = (speed[axis] + pull * away) * seconds,
            left = (away + driven) * kept;
        speed[axis] = (speed[axis] - pull * driven) * kept;
        now[axis] = end + left;
        // A fling towards the end may carry the content past it, so it stops there.
        if (left * away <= 0 || MathF.Abs(left) < .1f && MathF.Abs(speed[axis]) < Slowest)
            (now[axis], speed[axis]) = (end, 0);
    }

    private float RestNear(float x)
    {
        ScrollSpan across = Span(0);
        float now = Current().X,
            gone = across.Window - across.Content;
        return now + gone - Math.Clamp(MathF.Round((gone + now - x) / step) * step, 0, MathF.Max(0, across.Hidden));
    }

    private Vector2 Missing() => new Vector2(Span(0).Missing, Span(1).Missing) * Directions;

    // The position is read anew, because other code may have moved the content.
    private Vector2 Current()
    {
        if (content.anchoredPosition != shownPlace)
            place = shownPlace = content.anchoredPosition;
        return place;
    }

    private void PlaceAtRest(Vector2 to)
    {
        goal = null;
        Place(to);
        if (step > 0)
            Place(place with { X = RestNear(place.X) });
    }

    // Whole pixels: else each row would be rounded by itself, and a slow list trembles.
    private void Place(Vector2 to)
    {
        place = to;
        Vector2 scale = viewport.lossyScale;
        content.anchoredPosition = shownPlace = Vector2.Round(to * scale) / scale;
    }

    private void ShowBars()
    {
        var now = (shownPlace, viewport.size, content.size);
        if (now == shown)
            return;
        shown = now;
        horizontalScrollbar?.Show(Span(0), horizontalScrollbarVisibility, horizontalScrollbarSpacing);
        verticalScrollbar?.Show(Span(1), verticalScrollbarVisibility, verticalScrollbarSpacing);
        ScrollSpan across = Span(0),
            down = Span(1);
        if (moreBefore is not null)
            moreBefore.active = across.Hidden > 1 && across.Position > .001f;
        if (moreAfter is not null)
            moreAfter.active = across.Hidden > 1 && across.Position < .999f;
        if (moreAbove is not null)
            moreAbove.active = down.Hidden > 1 && down.Position < .999f;
        if (moreBelow is not null)
            moreBelow.active = down.Hidden > 1 && down.Position > .001f;
        valueChanged?.Invoke(new(across.Position, down.Position));
    }
}
