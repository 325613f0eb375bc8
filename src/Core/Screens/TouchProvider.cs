using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Screens;

/// <summary>How the player touches a map, in points of the world.</summary>
public interface ITouchProvider
{
    Vector2? GetTouchDown();

    /// <summary>The distance by which the player has dragged the map since the last call.</summary>
    Vector2? GetTouchDrag();
    Vector2? GetTouchUp();
    Vector2 TranslateToWorldSpace(Vector2 screenPosition);
}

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
        Vector2 place = world.input.pressPosition;
        if (
            inputStatusProvider is { inputBlocked: true }
            || !world.input.pointers.WentDown(Pointer.Left)
            || world.pointers.IsOverInterface(place)
        )
            return null;
        touchStart = place;
        return TranslateToWorldSpace(place);
    }

    public Vector2? GetTouchDrag()
    {
        if (touchStart is not { } start || !world.input.pointers.IsHeld(Pointer.Left))
            return null;
        Vector2 now = world.input.position;
        touchStart = now;
        return TranslateToWorldSpace(now) - TranslateToWorldSpace(start);
    }

    public Vector2? GetTouchUp() =>
        touchStart is not null && world.input.pointers.WentUp(Pointer.Left) ? TranslateToWorldSpace(world.input.releasePosition) : null;

    // The main camera comes with the scene, sometimes later than this.
    public Vector2 TranslateToWorldSpace(Vector2 screenPosition) =>
        (gameCamera.Exists() ? gameCamera : gameCamera = Camera.Main(world))?.ScreenToWorld(screenPosition) ?? screenPosition;

    protected override void Frame() => GetTouchDown();

    protected override void LateFrame()
    {
        if (GetTouchUp() is null)
            return;
        // A slow frame may have seen the next press, too. Made at the same place it is half of a double click, which counts as one.
        PlayerInput input = world.input;
        bool isNextHeld =
            GetTouchDown() is not null
            && input.pointers.IsHeld(Pointer.Left)
            && !world.pointers.IsNear(input.pressPosition, input.releasePosition);
        if (!isNextHeld)
            touchStart = null;
    }
}
