using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Touch;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.BattleScene;

/// <summary>Finds the cell under the finger, and tells at the start of a drag whether it leads a unit or moves the camera.</summary>
public sealed class GroundClickTrigger : ComponentUnderProfiler
{
    /// <summary>The distance at which a drag is sampled; no cell is ever shown smaller.</summary>
    private const float StepPixels = 12;

    /// <summary>
    /// How long the mouse rests before a fighter's card opens. The card is large, and the mouse often rests where the player only thinks.
    /// </summary>
    private const float ThinkingSeconds = .8f;

    /// <summary>Whether the current drag moves the camera. Such a drag may also begin beside the field.</summary>
    private bool movesCamera;

    /// <summary>The cell in which the current drag began, if it draws a unit's path or moves a zone.</summary>
    private GroundCellView? dragUnit;

    /// <summary>
    /// Whether the finger still lies on the fighter that it drags. The figure covers other cells, and none of them is meant yet.
    /// </summary>
    private bool isOnFighter;

    /// <summary>Whether a second finger has come since the first was set down. Both zoom then, and mean no cell.</summary>
    private bool pinches;
    private GroundCellView? heldCell;
    private GroundCellView? pointerEnterCell;
    private GroundCellView? pointerLastCell;
    private Vector2 lastDragPosition;

    public required SceneManager scene { get; init; }
    public required InputTrigger _input { get; init; }

    /// <summary>Whether a lesson waits for a way.</summary>
    private static bool isWayAsked => GameService.AvailableActionsHelper.cellPositions.Count > 0;

    /// <summary>Whether a lesson wants something else than the field.</summary>
    private static bool isClosed => GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.CELL_TAP);

    public static GroundClickTrigger Create(SceneManager scene)
    {
        SceneObject everywhere = new("ground input", scene.groundView.transform);
        everywhere.Add<WholeArea>();
        InputTrigger input = everywhere.Add(
            new InputTrigger
            {
                dragEnabled = true,
                holdEnabled = true,
                restsAtPoints = true,
                restSeconds = ThinkingSeconds,
            }
        );
        GroundClickTrigger trigger = everywhere.Add(new GroundClickTrigger { scene = scene, _input = input });
        trigger.Init();
        return trigger;
    }

    public void Init()
    {
        _input.EventTapBegin += OnTapBegin;
        _input.EventTap += OnTap;
        _input.EventSideTap += _ => scene.context.control?.OnBackKey();
        _input.EventHold += OnHold;
        _input.EventHoldEnd += _ => OnHoldEnd();
        _input.EventDrag += OnDrag;
        _input.EventDragEnd += OnDragEnd;
        _input.EventPointerExit += _ => Leave();
        _input.EventScroll += (_, data) => scene.gameCamera.Zoom(data.scrollDelta.Y, data.position);
    }

    /// <summary>Finds the cell whose diamond contains the point. A point beside the field belongs to no cell.</summary>
    public static IntVector2 WorldToCell(Vector2 pos)
    {
        float across = pos.X / GroundView.CellWidth - .5f,
            up = pos.Y / GroundView.CellHeight;
        return new((int)MathF.Floor(across - up), (int)MathF.Floor(across + up));
    }

    protected override void Frame()
    {
        // Whoever holds a fighter wants to read his card, and leads nobody. But where a lesson waits for something, no card comes, and a
        // beginner thinks before he draws.
        _input.holdEnabled = !isWayAsked && !isClosed;
        if (pinches || world.input.touches.Length < 2)
            return;
        // A way that was being drawn is dropped. What is left of the drag moves the field.
        (pinches, movesCamera, dragUnit, isOnFighter) = (true, true, null, false);
        scene.context.control?.Reset();
    }

    // The tooltip belongs to the whole game, and the battle may end under a resting mouse.
    protected override void Disabled()
    {
        if (heldCell is not null)
            TooltipWidget.MakeInvisible();
        heldCell = null;
    }

    /// <summary>Called when the pointer enters another cell. The previous cell is left first.</summary>
    private void OnPointerEnter(GroundCellView? newCell)
    {
        if (pointerEnterCell != newCell)
            pointerEnterCell?.EventPointerExit();
        pointerEnterCell = newCell;
        newCell?.EventPointerEnter();
    }

    private void OnTapBegin(InputTrigger trigger, PointerEventData data)
    {
        pinches = movesCamera = false;
        if (FindMeant() is not { } cell || IsRefused(cell.cell.pos))
            return;
        pointerLastCell = cell;
        OnPointerEnter(cell);
    }

    private void OnTap(InputTrigger trigger)
    {
        OnPointerEnter(null);
        if (pinches || FindMeant() is not { } cell)
            return;
        if (IsRefused(cell.cell.pos))
        {
            scene.status.ElseTapped();
            return;
        }
        cell.EventTap();
    }

    private void OnHold(InputTrigger trigger)
    {
        if (pinches || FindShown() is not { } cell || IsRefused(cell.cell.pos))
            return;
        heldCell = cell;
        cell.EventHold();
    }

    private void OnHoldEnd()
    {
        heldCell?.EventHoldEnd();
        heldCell = null;
        OnPointerEnter(null);
    }

    private void OnDrag(InputTrigger trigger, PointerEventData data)
    {
        if (dragUnit is null && !movesCamera)
        {
            if (trigger.lastTapBeginPosition is not { } begin)
                return;
            GroundCellView? start = Find(begin);
            if (start?.IsInteractable() != true && FindTaken(begin) is { } taken && taken.IsInteractable())
                (start, isOnFighter) = (taken, true);
            if (IsRefused(start?.cell.pos ?? PlaceAt(begin)))
            {
                isOnFighter = false;
                return;
            }
            if (start?.IsInteractable() == true)
                dragUnit = start;
            else
                movesCamera = true;
            (pointerLastCell, lastDragPosition) = (start, begin);
        }
        if (movesCamera)
        {
            if (!IsRefused(PlaceAt(data.position)))
                scene.gameCamera.EventDrag(data);
            OnPointerEnter(null);
            return;
        }
        if (isOnFighter)
        {
            if (FindTaken(data.position) is not null)
                return;
            // The drawn way begins at the fighter's feet, wherever the finger took hold of him.
            Vector3 feet = dragUnit!.particleCenter.position;
            (isOnFighter, lastDragPosition) = (false, scene.gameCamera.sceneCamera.WorldToScreen(new(feet.X, feet.Y)));
        }
        // A quick finger passes cells between two of its events.
        Vector2 way = data.position - lastDragPosition;
        int steps = 1 + (int)(way.Length() / StepPixels);
        for (int i = 1; i <= steps; i++)
            if (Find(lastDragPosition + way * i / steps) is { } cell && !IsRefused(cell.cell.pos))
                DragOver(cell, dragUnit!);
        lastDragPosition = data.position;
    }

    private void DragOver(GroundCellView cell, GroundCellView from)
    {
        if (pointerLastCell is not null && pointerLastCell != cell)
            cell.EventDragPointerEnter(from);
        OnPointerEnter(null);
        pointerLastCell = cell;
    }

    private void OnDragEnd(InputTrigger trigger)
    {
        Leave();
        bool isDrawn = dragUnit is not null;
        (movesCamera, dragUnit, isOnFighter) = (false, null, false);
        if (Find() is { } cell)
            cell.EventDragEnd();
        // A way that is let go beside the field is dropped. Otherwise the next drag would still walk it.
        else
            scene.context.control?.Reset();
        if (pinches || scene.context.control is ControlPlayer { isActing: true })
            return;
        if (isDrawn && isWayAsked)
            scene.status.ElseDrawn();
        else if (isWayAsked || isClosed)
            scene.status.ElseTapped();
    }

    private void Leave()
    {
        pointerLastCell = null;
        OnPointerEnter(null);
    }

    /// <summary>
    /// Finds the cell that a click here is meant for: that of a possible target while the player aims, otherwise a step of the active unit,
    /// or else the cell of the fighter who is clicked on.
    /// </summary>
    private GroundCellView? FindMeant()
    {
        GroundCellView? pointed = Find();
        return scene.context.control switch
        {
            { targets: { Count: > 0 } targets } => FindFighter(pointed, targets) ?? pointed,
            ControlPlayer player when pointed is null || !player.MayStepTo(pointed.cell) => FindFighter(pointed, null) ?? pointed,
            _ => pointed,
        };
    }

    /// <summary>Finds the cell whose tooltip is shown: that of the unit that would be hit, or else of the one under the pointer.</summary>
    private GroundCellView? FindShown()
    {
        GroundCellView? pointed = Find(),
            target = scene.context.control is { targets: { Count: > 0 } targets } ? FindFighter(pointed, targets) : null;
        return target ?? FindFighter(pointed, null) ?? pointed;
    }

    /// <summary>The cell of the active unit, if its figure is taken hold of.</summary>
    private GroundCellView? FindTaken(Vector2 screenPoint) =>
        scene.context.activeUnit is { cell: not null } active
        && scene.groundView.GetUnitById(active) is { } figure
        && figure.IsDrawnAt(scene.gameCamera.sceneCamera.ScreenToWorld(screenPoint), bodyOnly: true)
            ? figure.GetCellView()
            : null;

    /// <param name="among">The cells of those who can be meant; none for everybody.</param>
    private GroundCellView? FindFighter(GroundCellView? pointed, IReadOnlyList<GroundCell>? among) =>
        _input.tapEventData is { } data
            ? PointedFighter.Find(scene.groundView, scene.gameCamera.sceneCamera.ScreenToWorld(data.position), pointed, among)
            : null;

    /// <param name="screenPoint">A point of the screen, in pixels; none for the place of the pointer.</param>
    private GroundCellView? Find(Vector2? screenPoint = null)
    {
        if ((screenPoint ?? _input.tapEventData?.position) is not { } point)
            return null;
        return scene.groundView.GetCellView(PlaceAt(point));
    }

    private IntVector2 PlaceAt(Vector2 screenPoint) => WorldToCell(scene.gameCamera.sceneCamera.ScreenToWorld(screenPoint));

    /// <param name="pos">The position of the cell, which may lie outside the field.</param>
    private static bool IsRefused(IntVector2 pos)
    {
        AvailableActionsHelper allowed = GameService.AvailableActionsHelper;
        return allowed.IsDisabled(AvailableActionsHelper.Action.CELL_TAP) || allowed.TestCell(pos);
    }
}
