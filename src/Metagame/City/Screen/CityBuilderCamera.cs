using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Screens;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>Makes the main camera follow the finger across the city, and never look beyond it.</summary>
public sealed class CityBuilderCamera : ComponentUnderProfiler, IReleasable
{
    /// <summary>Half of the height that the camera sees, in units of the world.</summary>
    public const float DEFAULT_UNITS_SIZE = 11.5f;

    private const float Hair = .01f; // no line of nothing at the edge

    /// <summary>
    /// How close to the view's edge a house may be before the camera glides to it. Nearer, it would be half out of view or beneath a
    /// button.
    /// </summary>
    private const float HalfHouse = 4;
    private const float GlideSeconds = .6f;

    private Camera? mainCamera;
    private ScrollHandler? scrollHandler;
    private ITouchProvider? touches;
    private Rectangle city;

    /// <param name="scrollArea">The background: what is wider or higher than the view can be scrolled.</param>
    public void SetScrollParameters(ITouchProvider touchProvider, Rectangle scrollArea)
    {
        (touches, city) = (touchProvider, scrollArea);
        mainCamera ??= Get<Camera>();
        scrollHandler ??= new(mainCamera);
        Fit();
    }

    /// <returns>Whether a drag is in progress.</returns>
    public bool HandleInput()
    {
        bool isDragged = scrollHandler?.Process() ?? false;
        if (isDragged)
            world.tweens.Kill(this);
        return isDragged;
    }

    /// <summary>Centres the camera on the place, as far as the city's edges allow.</summary>
    public void LookAt(Vector2 place)
    {
        world.tweens.Kill(this);
        scrollHandler?.LookAt(place);
    }

    /// <summary>Moves the camera smoothly to a place that isn't in view.</summary>
    public void GlideTo(Vector2 place)
    {
        if (
            mainCamera is not { transform: var eye }
            || MathF.Abs(place.X - eye.position.X) <= mainCamera.orthographicSize * mainCamera.aspect - HalfHouse
        )
            return;
        world.tweens.Kill(this);
        world
            .tweens.To(() => eye.position.X, x => scrollHandler!.LookAt(new(x, eye.position.Y)), place.X, GlideSeconds)
            .Ease(Easing.InOutSine)
            .For(this);
    }

    public void Release() => sceneObject.Destroy(this);

    protected override void Created() => Listen(() => world.view.OnResized += Fit, () => world.view.OnResized -= Fit);

    private void Fit()
    {
        if (mainCamera is null || scrollHandler is null || touches is null)
            return;
        mainCamera.orthographicSize = DEFAULT_UNITS_SIZE;
        Vector2 range = new(city.Width - 2 * DEFAULT_UNITS_SIZE * mainCamera.aspect, 0);
        if (range.X < 0)
        {
            mainCamera.orthographicSize = city.Width * .5f / mainCamera.aspect;
            range = new(0, Math.Max(0, city.Height - 2 * (mainCamera.orthographicSize + Hair)));
        }
        scrollHandler.SetScrollParameters(touches, new(-range / 2, range));
        scrollHandler.LookAt(new(mainCamera.transform.position.X, mainCamera.transform.position.Y));
    }

    public sealed class ScrollHandler
    {
        /// <summary>The time span over which a finger's speed is measured, so that it doesn't depend on the display's frame rate.</summary>
        private const double MeasuredSeconds = 1 / 25d;

        private readonly Camera mainCamera;
        private readonly float dragThreshold;
        private ITouchProvider? touchProvider;
        private Rectangle scrollArea;
        private bool touchDown;
        private bool touchDrag;
        private Vector2 moved;
        private double measuredFrom;

        public ScrollHandler(Camera camera)
        {
            mainCamera = camera;
            dragThreshold = Math.Max(1, camera.world.view.dpi / 160) / 100;
        }

        public void SetScrollParameters(ITouchProvider touchProvider, Rectangle area) =>
            (this.touchProvider, scrollArea) = (touchProvider, area);

        /// <summary>Follows the finger for one frame. True as long as it drags, also in the frame in which it lets go.</summary>
        public bool Process()
        {
            if (touchProvider is null)
                return false;
            // The previous drag may have ended beneath a window, where this handler couldn't see it.
            if (touchProvider.GetTouchDown() is not null)
            {
                // A slow frame may also have seen the end of the previous drag, which opens no house.
                bool wasDragged =
                    touchDrag && touchProvider.GetTouchUp() is not null && mainCamera.world.input.pointers.IsHeld(Pointer.Left);
                (touchDown, touchDrag, moved, measuredFrom) = (true, false, Vector2.Zero, Now);
                return wasDragged;
            }
            if (touchDrag)
            {
                if (touchProvider.GetTouchUp() is not null)
                    touchDrag = false;
                else if (touchProvider.GetTouchDrag() is { } way)
                    Scroll(way);
                return true;
            }
            if (touchDown)
                Measure(touchProvider);
            return false;
        }

        private double Now => mainCamera.world.time.realNow;

        private void Measure(ITouchProvider touches)
        {
            if (touches.GetTouchUp() is not null)
            {
                touchDown = false;
                return;
            }
            if (touches.GetTouchDrag() is not { } way)
                return;
            moved += way;
            if (moved.LengthSquared() > dragThreshold)
            {
                (touchDown, touchDrag) = (false, true);
                Scroll(moved);
            }
            else if (Now - measuredFrom >= MeasuredSeconds)
                (moved, measuredFrom) = (Vector2.Zero, Now);
        }

        // The city moves with the finger, so the camera moves the other way.
        private void Scroll(Vector2 way) => LookAt(new Vector2(mainCamera.transform.position.X, mainCamera.transform.position.Y) - way);

        public void LookAt(Vector2 place) =>
            mainCamera.transform.position = mainCamera.transform.position with
            {
                X = Math.Clamp(place.X, scrollArea.Left, scrollArea.Right),
                Y = Math.Clamp(place.Y, scrollArea.Bottom, scrollArea.Top),
            };
    }
}

public sealed class CityBuilderCameraLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        if (Camera.Main(World.current) is { } camera)
        {
            camera.transform.position = camera.transform.position with { X = 0, Y = 0 };
            servicesProvider.Register(camera.sceneObject.Add<CityBuilderCamera>(), GameData.CityBuilder);
        }
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
