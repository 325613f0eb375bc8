using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Screens;

/// <summary>
/// Reports the player's touches on a map. While the interface is blocked no touch begins, but one that began before goes on to its end.
/// </summary>
public sealed class TouchProvider : ReleasableComponent, ITouchProvider
{
    private Camera? gameCamera;
    private Vector2? touchStart;

    public IInputStatusProvider? inputStatusProvider { get; init; }

    public static TouchProvider Create(IInputStatusProvider? inputStatusProvider) =>
        new SceneObject("TouchProvider").Add(new TouchProvider { inputStatusProvider = inputStatusProvider });

    public Vector2? GetTouchDown()
    {
        if (inputStatusProvider is { inputBlocked: true })
            return null;
        PlayerInput input = world.input;
        bool began =
            input.hasMouse && !world.pointers.IsOverInterface(input.position)
                ? input.pointers.WentDown(Pointer.Left)
                : input.touches is [{ Phase: TouchPhase.Began } touch, ..] && !world.pointers.IsOverInterface(touch.Position);
        return began ? TranslateToWorldSpace((touchStart = Place(input)).Value) : null;
    }

    public Vector2? GetTouchDrag()
    {
        if (touchStart is not { } start)
            return null;
        PlayerInput input = world.input;
        bool drags = input.hasMouse ? input.pointers.IsHeld(Pointer.Left) : input.touches is [{ Phase: TouchPhase.Moved }, ..];
        if (!drags)
            return null;
        Vector2 now = Place(input);
        touchStart = now;
        return TranslateToWorldSpace(now) - TranslateToWorldSpace(start);
    }

    public Vector2? GetTouchUp()
    {
        if (touchStart is null)
            return null;
        PlayerInput input = world.input;
        bool ended = input.hasMouse
            ? input.pointers.WentUp(Pointer.Left)
            : input.touches is [{ Phase: TouchPhase.Ended or TouchPhase.Cancelled }, ..];
        return ended ? TranslateToWorldSpace(Place(input)) : null;
    }

    // The main camera comes with the scene, sometimes later than this.
    public Vector2 TranslateToWorldSpace(Vector2 screenPosition) =>
        (gameCamera.Exists() ? gameCamera : gameCamera = Camera.Main(world))?.ScreenToWorld(screenPosition) ?? screenPosition;

    protected override void Frame() => GetTouchDown();

    protected override void LateFrame()
    {
        if (GetTouchUp() is not null)
            touchStart = null;
    }

    private static Vector2 Place(PlayerInput input) =>
        input.hasMouse || input.touches.Length == 0 ? input.position : input.touches[0].Position;
}
