using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Backgrounds;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleView.Cameras;

/// <summary>Leads the battle's cameras: where they look, how near, and how far the player may take them.</summary>
public sealed partial class GameCamera : ComponentUnderProfiler, IBattleCamera, IZoomController
{
    private const float FocusTime = .3f;

    /// <summary>The shortest move that is animated; for less, nobody should have to wait.</summary>
    private const float LeastMove = 2;
    private const float WideAspect = 1.5f;
    private static readonly Vector3 effectCameraPlace = new(-10000, -10000, 0);

    private Tween? _moveTween;
    private ParallaxLayer[]? parallaxLayers;
    private CameraShaker? _cameraShaker;

    public event Action<GameCamera>? OnZoomChanged;

    public required Camera sceneCamera { get; init; }
    public required Camera effectCamera { get; init; }
    public required IPreferences preferences { get; init; }

    /// <summary>The battlefield at which the camera looks.</summary>
    public required Ground ground { get; init; }

    /// <summary>The HUD that covers part of the field; none while there isn't any.</summary>
    public IFieldHud? hud { get; set; }

    /// <summary>The place at which the camera should stand.</summary>
    public Vector3 viewPos { get; private set; }
    public bool enableBoundings { get; set; } = true;

    /// <summary>Whether the camera is on its way to somebody or something.</summary>
    public bool isGliding => _moveTween is not null;

    /// <summary>Whether the player may move the camera.</summary>
    public bool userInputEnabled { get; private set; } = true;
    public bool wideCameraMode { get; private set; }
    public CameraShaker cameraShaker => _cameraShaker ??= sceneCamera.sceneObject.Add<CameraShaker>();

    /// <summary>Raised when the player drags the field.</summary>
    public event Action? OnDragged;

    public void EnableUserInput(bool enable) => userInputEnabled = enable;

    public bool isWideCameraMode => world.view.aspect > WideAspect;

    public void UpdateWideCameraModeStatus() => wideCameraMode = isWideCameraMode;

    /// <summary>Stops the camera's movement. Its callback is called at once.</summary>
    public void StopMoveTween()
    {
        Tween? running = _moveTween;
        _moveTween = null;
        running?.Kill(complete: true);
    }

    public void LookAtInstant(Vector3 pos)
    {
        StopMoveTween();
        viewPos = ApplyBounding(pos - VisualOffset);
    }

    /// <param name="overrideTotorialLock">Whether the camera moves even while the player may not move it.</param>
    public void LookAtWorld(Vector3 pos, Action? onDone, bool overrideTotorialLock)
    {
        if (!userInputEnabled && !overrideTotorialLock)
        {
            onDone?.Invoke();
            return;
        }
        Vector3 target = pos - VisualOffset;
        StopMoveTween();
        if (Vector3.Distance(ApplyBounding(target), viewPos) < LeastMove)
        {
            onDone?.Invoke();
            return;
        }
        hud?.LockInput();
        Glide(target, Easing.InOutSine, FocusTime, () =>
        {
            hud?.UnlockInput();
            onDone?.Invoke();
        });
    }

    public void LookAtCell(IntVector2 pos, Action? onDone) =>
        LookAtWorld(GroundView.CellToWorldCenter(pos, 0), onDone, overrideTotorialLock: false);

    public void LookAtUnit(Unit? unit, Action? onDone)
    {
        if (unit is null)
            onDone?.Invoke();
        else
            LookAtCell(unit.pos, onDone);
    }

    public void TotorialLookAtCell(IntVector2 pos, Action? onDone) => TotorialLookAtWorld(GroundView.CellToWorldCenter(pos, 0), onDone);

    public void TotorialLookAtWorld(Vector3 pos, Action? onDone) => LookAtWorld(pos, onDone, overrideTotorialLock: true);

    public void MoveTo(Vector3 pos, Easing ease, float seconds, Action? onDone)
    {
        StopMoveTween();
        Glide(pos, ease, seconds, onDone);
    }

    /// <summary>The middle of what is seen of the field.</summary>
    public Vector3 GetWorldPos() => viewPos + VisualOffset;

    public void EventDrag(PointerEventData data)
    {
        if (zoomModeTouchCount == 0)
            OnMouseMoved(new(data.delta, 0));
    }

    /// <param name="delta">The finger's movement in pixels. The field follows it.</param>
    public void OnMouseMoved(Vector3 delta)
    {
        if (!userInputEnabled)
            return;
        if (delta != Vector3.Zero)
            OnDragged?.Invoke();
        viewPos = ApplyBounding(viewPos - delta / viewZoom);
    }

    public void UpdatePralaxLayers()
    {
        parallaxLayers ??= [.. world.scenes.FindAll<ParallaxLayer>(inactiveToo: true)];
        foreach (ParallaxLayer layer in parallaxLayers)
            layer.UpdatePosition(this);
    }

    protected override void Created()
    {
        effectCamera.transform.position = effectCameraPlace;
        UpdateWideCameraModeStatus();
        zoomValue = preferences.GetFloat(ZoomKey, UsualCells);
        Listen(() => world.view.OnResized += FollowWindow, () => world.view.OnResized -= FollowWindow);
    }

    protected override void Frame()
    {
        FollowPinch();
        FollowWheel();
        ApplyPosition();
    }

    // What lies over the field is sized by the window's shape, and hears of it with the zoom.
    private void FollowWindow()
    {
        UpdateWideCameraModeStatus();
        ShowCells(_gameCameraCells);
    }

    private Vector3 VisualOffset => hud is null ? Vector3.Zero : new(hud.GetVisualRectOffset(), 0);

    private void Glide(Vector3 pos, Easing ease, float seconds, Action? onDone)
    {
        Tween tween = _moveTween = world
            .tweens.To(() => viewPos, value => viewPos = value, ApplyBounding(pos), seconds)
            .Ease(ease)
            .For(this);
        tween.Then(() =>
        {
            if (_moveTween == tween)
                _moveTween = null;
            onDone?.Invoke();
        });
    }

    private void ApplyPosition()
    {
        viewPos = ApplyBounding(viewPos);
        if (sceneCamera.transform.localPosition == viewPos)
            return;
        sceneCamera.transform.localPosition = viewPos;
        UpdatePralaxLayers();
    }
}

/// <summary>The component that leads the battle's cameras.</summary>
public interface IBattleCamera
{
    /// <summary>The camera that sees the effects that hover over the battlefield.</summary>
    Camera effectCamera { get; }
}

/// <summary>How near the battlefield is seen, in cells that fill the screen's height.</summary>
public interface IZoomController
{
    float zoomValue { get; set; }
    int maxZoomValue { get; }
    int minZoomValue { get; }
}
