using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleView.Cameras;

/// <summary>How much of the field is seen, and how far the view may go.</summary>
public sealed partial class GameCamera
{
    private const string ZoomKey = "ZOOM";
    private const float CellHeight = GroundView.CellHeight;
    private const float UpperMargin = 30;

    /// <summary>The zoom until the player chooses one. It is the widest: nearer, most battles would begin with enemies out of sight.</summary>
    private const float UsualCells = 10;
    private const float PinchPace = 10;

    /// <summary>The smallest distance of two fingers that counts as a pinch, as a share of the screen's height.</summary>
    private const float LeastPinch = 1 / 7.2f;
    private const float NotchFactor = .92f;
    private const float WheelPace = 14;

    private float _gameCameraCells = UsualCells;
    private float viewZoomMult = 1;
    private int zoomModeTouchCount;
    private float zoomStartDistance;
    private float zoomStartValue;
    private Vector2 zoomOrigin;
    private float? wheelGoal;
    private Vector2 wheelPoint;

    /// <summary>Pixels for one unit of the world.</summary>
    public float viewZoom { get; private set; } = 1;
    public int maxZoomValue => (int)UsualCells;
    public int minZoomValue => 6;

    public float zoomValue
    {
        get => _gameCameraCells;
        set
        {
            preferences.SetFloat(ZoomKey, value);
            ShowCells(value);
        }
    }

    /// <summary>The zoom in relation to the usual one, which is 1. Things that float over the field are scaled by it.</summary>
    public float viewZoomCoefficient => UsualCells / _gameCameraCells;

    /// <summary>Zooms for a scene, even beyond the player's limits. 10 cells lead back to the zoom that the player has chosen.</summary>
    public void ZoomTo(float cells, Easing ease, float seconds, Action? onDone) =>
        world
            .tweens.To(
                () => viewZoomMult,
                value =>
                {
                    viewZoomMult = value;
                    ApplyScale();
                },
                UsualCells / cells,
                seconds
            )
            .Ease(ease)
            .For(this)
            .Then(() => onDone?.Invoke());

    /// <summary>Zooms by the notches of the mouse wheel. The point under the pointer stays where it is.</summary>
    public void Zoom(float notches, Vector2 pointer)
    {
        if (!userInputEnabled || hud is { InputEnabled: false })
            return;
        wheelGoal = Math.Clamp((wheelGoal ?? zoomValue) * MathF.Pow(NotchFactor, notches), minZoomValue, maxZoomValue);
        wheelPoint = pointer;
    }

    /// <summary>The part of the world in which the view stays.</summary>
    public Rectangle GetBoundings()
    {
        IReadOnlyList<IntVector2> points = ground.cameraBounding;
        Vector2 lower = points[0].Vector2,
            upper = lower;
        for (int i = 1; i < points.Count; i++)
            (lower, upper) = (Vector2.Min(lower, points[i]), Vector2.Max(upper, points[i]));
        return Rectangle.Between(lower, upper);
    }

    public Vector2 GetCameraRealSize() => sceneCamera.pixelSize / viewZoom;

    /// <summary>The upper limit for texts that float over the field; above it they couldn't be read.</summary>
    public float GetUpperLimit()
    {
        Rectangle bounds = GetBoundings();
        float height = GetCameraRealSize().Y;
        return bounds.Height < height ? bounds.Middle.Y + height / 2 : bounds.Top - UpperMargin;
    }

    public Vector3 ApplyBounding(Vector3 pos)
    {
        if (!enableBoundings)
            return pos;
        Rectangle bounds = GetBoundings();
        Vector2 half = GetCameraRealSize() / 2;
        return new(Bounded(pos.X, bounds.Left, bounds.Right, half.X), Bounded(pos.Y, bounds.Bottom, bounds.Top, half.Y), pos.Z);
    }

    private static float Bounded(float at, float least, float most, float half) =>
        most - least < half * 2 ? (least + most) / 2 : Math.Clamp(at, least + half, most - half);

    private void ShowCells(float cells)
    {
        _gameCameraCells = cells;
        ApplyScale();
        OnZoomChanged?.Invoke(this);
    }

    private void ApplyScale()
    {
        _gameCameraCells = Math.Clamp(_gameCameraCells, minZoomValue, maxZoomValue);
        viewZoom = sceneCamera.pixelSize.Y / _gameCameraCells / CellHeight;
        sceneCamera.orthographicSize = effectCamera.orthographicSize = world.view.height / 2f / (viewZoomMult * viewZoom);
        UpdatePralaxLayers();
    }

    private void FollowWheel()
    {
        if (wheelGoal is not { } goal)
            return;
        Vector2 held = sceneCamera.ScreenToWorld(wheelPoint);
        float next = float.Lerp(zoomValue, goal, 1 - MathF.Exp(-WheelPace * world.time.realDelta));
        bool isThere = MathF.Abs(next - goal) < .01f;
        if (isThere)
        {
            zoomValue = goal;
            wheelGoal = null;
        }
        else
            ShowCells(next);
        viewPos = ApplyBounding(viewPos + new Vector3(held - sceneCamera.ScreenToWorld(wheelPoint), 0));
    }

    private void FollowPinch()
    {
        ReadOnlySpan<Viruzurive.Engine.Input.Touch> touches = world.input.touches;
        if (!userInputEnabled || hud is { InputEnabled: false } || touches.Length < 2)
        {
            zoomModeTouchCount = 0;
            return;
        }
        (Vector2 first, Vector2 second) = (touches[0].Position, touches[1].Position);
        Vector2 middle = (first + second) / 2;
        float distance = Vector2.Distance(first, second),
            step = world.time.delta * PinchPace;
        if (zoomModeTouchCount == 2 && distance > world.view.height * LeastPinch)
        {
            OnMouseMoved(new((middle - zoomOrigin) * step, 0));
            ApplyPosition();
            zoomValue += (zoomStartValue * zoomStartDistance / distance - zoomValue) * step;
            ApplyPosition();
        }
        (zoomOrigin, zoomModeTouchCount, zoomStartDistance, zoomStartValue) = (middle, 2, distance, zoomValue);
    }
}
