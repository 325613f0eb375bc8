using Viruzurive.BattleView.Touch;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Player.Lessons;

namespace Viruzurive.PlayerView.Hints;

/// <summary>A hole in the dark sheet. It follows its target when that moves or grows, and passes the player's touches on to it.</summary>
public sealed class Backlight : ComponentUnderProfiler
{
    private const float AppearingSeconds = .35f;
    private const float AppearingSize = 1.7f;
    private const float HoldEndSeconds = 1;
    private const string Rectangular = "lesson/hole",
        Round = "lesson/hole/round";

    private SceneObject? target;
    private TutorialScenarioStepBacklightParameters parameters = new();
    private (bool Click, bool Hold, bool DoubleClick)? touchBefore;
    private Rectangle clickArea;
    private Rectangle area;
    private float grown = 1;
    private bool visible;
    private bool pressed;
    private bool dragging;

    public required BacklightPointer pointer { get; init; }

    /// <summary>The ring around the hole.</summary>
    public required Image ring { get; init; }

    /// <summary>Whether the target that the step should show doesn't exist.</summary>
    public bool isLost => visible && target is null;

    /// <summary>The place where the player is asked to click; none when the step asks for no click.</summary>
    public Vector2? invitation => TakesTaps || visible && target is not null && parameters.showPointer ? clickArea.Middle : null;

    public bool IsAt(Rectangle place) => visible && target is not null && area.Touches(place);

    private bool TakesTaps =>
        visible
        && target is not null
        && (parameters.clickHandle || parameters.doubleClickHandle || parameters.holdHandle)
        && clickArea.Size != Vector2.Zero;

    public void Show(IBacklightSettings settings)
    {
        parameters = settings.parameters;
        target = settings.target.Get();
        visible = true;
        // A place in the world has no edge, so only a rectangle gets a ring.
        ring.sprite = parameters.shape == BacklightShape.Rectangle ? world.Picture("lesson/ring") : null;
        if (target is null)
            return;
        if (parameters.showPointer)
            pointer.ShowAt(parameters.pointerParameters);
        if (target.Find<TouchableView>() is { } touch)
        {
            touchBefore = (touch.disabledClick, touch.disabledHold, touch.disabledDoubleClick);
            touch.disabledClick = !parameters.clickHandle;
            touch.disabledHold = !parameters.holdHandle;
            touch.disabledDoubleClick = !parameters.doubleClickHandle;
        }
        Recall();
        Follow();
    }

    /// <summary>Draws the player's eye to the hole: when it appears, and when he clicks beside it.</summary>
    public void Recall()
    {
        grown = AppearingSize;
        world.tweens.Kill(this);
        world.tweens.To(() => grown, value => grown = value, 1, AppearingSeconds).For(this);
    }

    public void Hide()
    {
        if (!visible)
            return;
        (visible, dragging) = (false, false);
        ring.sceneObject.active = false;
        pointer.Hide();
        if (target.Exists() && target.Find<TouchableView>() is { } touch)
        {
            GiveBack(touch);
            touch.Reset();
        }
        // An element that is still held must hear of its release, so it stays the target until then.
        if (!pressed || !parameters.holdHandle)
            target = null;
    }

    /// <summary>Cuts the hole where the target is now.</summary>
    public void CutInto(DarkSheet sheet)
    {
        if (!visible)
            return;
        Follow();
        ring.sceneObject.active = target is not null && parameters.shape != BacklightShape.None;
        if (!ring.sceneObject.active)
            return;
        Rectangle now = new(area.Middle - area.Size * grown / 2, area.Size * grown);
        sheet.Add(new(world.Picture(parameters.shape == BacklightShape.Round ? Round : Rectangular)!, now));
        float scale = transform.lossyScale.X;
        (ring.rectangle.position, ring.rectangle.sizeDelta) = (new(now.Middle, 0), now.Size / scale);
    }

    public bool Press(PointerEventData data)
    {
        if (!TakesTaps || !clickArea.Contains(data.position) || HasAnotherButtonAt(data.position))
            return false;
        pressed = true;
        target!.Find<Control>()?.ShowPressed(true);
        if (target.Find<ClickableElement>() is { } clicks)
            clicks.PointerDown(data);
        if (!parameters.holdHandle)
            return target.Find<Control>() is not null;
        return PointerEvents.Down.Send(target, data);
    }

    public void LetGo(PointerEventData data)
    {
        if (!pressed)
            return;
        pressed = false;
        if (!target.Exists())
            return;
        target.Find<Control>()?.ShowPressed(null);
        if (parameters.holdHandle)
        {
            if (target.Find<TouchableView>() is { isHoldProcessed: true } held)
                StartRoutine(EndHold(held, data));
            else
                PointerEvents.Up.Send(target, data);
        }
        if (!visible)
            target = null;
    }

    public bool Click(PointerEventData data)
    {
        if (!TakesTaps || !clickArea.Contains(data.position))
            return false;
        SceneObject clicked = target!;
        if (HasAnotherButtonAt(data.position))
        {
            Recall();
            return true;
        }
        if (clicked.Find<InputTrigger>() is not null)
            Tap(clicked, data);
        // A button without an action is only decoration, so the click goes to the element's other handlers.
        else if (clicked.Find<Button>() is { clicked: null } || !PointerEvents.Click.Send(clicked, data))
        {
            if (clicked.Find<TouchableView>() is not null)
                Tap(clicked, data);
            else
                clicked.Find<ITutorialPointerClickHandler>()?.OnPointerClick(data);
        }
        return true;
    }

    public bool BeginDrag(PointerEventData data)
    {
        if (!visible || target is null || !parameters.dragHandle || !clickArea.Contains(data.pressPosition))
            return false;
        dragging = true;
        PointerEvents.DragBegin.Send(target, data);
        return true;
    }

    public bool Drag(PointerEventData data)
    {
        if (!dragging)
            return false;
        PointerEvents.Drag.Send(target, data);
        return true;
    }

    public bool EndDrag(PointerEventData data)
    {
        if (!dragging)
            return false;
        dragging = false;
        PointerEvents.Up.Send(target, data);
        PointerEvents.DragEnd.Send(target, data);
        return true;
    }

    /// <summary>Whether a smaller button lies there that means something else, such as the question mark on a house's card.</summary>
    private bool HasAnotherButtonAt(Vector2 position) =>
        target!.Find<Button>() is { clicked: not null } shown
        && target.FindAll<Button>().Any(button => button != shown && button.clicked is not null && button.rectangle.Contains(position));

    private static void Tap(SceneObject tapped, PointerEventData data)
    {
        PointerEvents.Down.Send(tapped, data);
        PointerEvents.Up.Send(tapped, data);
    }

    // The end of a hold that the lesson asked for must not also count as a click, a hold or a double click.
    private IEnumerator EndHold(TouchableView held, PointerEventData data)
    {
        (bool, bool, bool) before = (held.disabledClick, held.disabledHold, held.disabledDoubleClick);
        (held.disabledClick, held.disabledHold, held.disabledDoubleClick) = (true, true, true);
        held.Reset();
        yield return Wait.Seconds(HoldEndSeconds);
        if (!held.Exists())
            yield break;
        (held.disabledClick, held.disabledHold, held.disabledDoubleClick) = before;
        held.Reset();
        Log.Info("Hold Finished");
        held.PointerUp(data);
    }

    private void GiveBack(TouchableView touch)
    {
        if (touchBefore is { } before)
            (touch.disabledClick, touch.disabledHold, touch.disabledDoubleClick) = before;
        touchBefore = null;
    }

    private void Follow()
    {
        if (!target.Exists())
        {
            target = null;
            return;
        }
        (Rectangle place, float unit) = target.transform is RectTransform onCanvas ? PlaceOf(onCanvas) : PlaceInWorld(target.transform);
        Vector2 size = parameters.autoClickAreaSize ? place.Size : parameters.size * unit;
        area = new(place.Lower + place.Size * parameters.alignment + parameters.offset * unit - size * parameters.pivot, size);
        Vector2 clicked = parameters.autoClickAreaSize ? place.Size : parameters.clickAreaSize * unit;
        clickArea = new(area.Middle - clicked / 2, clicked);
        pointer.StandBy(area, transform.lossyScale.X);
    }

    private (Rectangle, float) PlaceOf(RectTransform onCanvas)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        onCanvas.GetWorldCorners(corners);
        return (Rectangle.Between(Vector2.Min(corners[0], corners[2]), Vector2.Max(corners[0], corners[2])), transform.lossyScale.X);
    }

    /// <summary>Targets in the world are measured in the world's units, so the hole grows when the view zooms in.</summary>
    private (Rectangle, float) PlaceInWorld(Transform inWorld)
    {
        if (Camera.Main(world) is not { } eye)
            return default;
        Vector3 at = inWorld.position;
        return (new(eye.WorldToScreen(new(at.X, at.Y)), Vector2.Zero), world.view.height / (2 * eye.orthographicSize));
    }
}
