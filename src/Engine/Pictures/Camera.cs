using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pictures;

/// <summary>Sees a part of the world, as large as the screen and without perspective.</summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    /// <summary>Half of the height that is seen, in units of the world.</summary>
    public float orthographicSize { get; set; } = 5;

    /// <summary>Cameras draw in this order, each over the one before.</summary>
    public int depth { get; set; }

    /// <summary>
    /// The colour of the background: red, green, blue, opacity. Without opacity the picture of the camera before stays behind this one's.
    /// </summary>
    public Vector4 backgroundColor { get; set; } = new(0, 0, 0, 1);

    public float aspect => world.view.aspect;
    public Vector2 pixelSize => world.view.size;

    /// <summary>The area of the world that the camera sees. It is upright, since cameras of this game never turn.</summary>
    public Rectangle seen
    {
        get
        {
            Vector2 half = new(orthographicSize * aspect, orthographicSize);
            Vector3 at = transform.position;
            return new(new Vector2(at.X, at.Y) - half, half * 2);
        }
    }

    public static Camera? Main(Frames.World world) => world.scenes.FindWithTag(MainTag)?.Find<Camera>();

    /// <summary>Turns a point of the world into shares of the screen, 0,0 at its lower left.</summary>
    public Vector2 WorldToViewport(Vector2 point)
    {
        Rectangle now = seen;
        return (point - now.Lower) / now.Size;
    }

    public Vector2 ViewportToWorld(Vector2 share)
    {
        Rectangle now = seen;
        return now.Lower + share * now.Size;
    }

    public Vector2 WorldToScreen(Vector2 point) => WorldToViewport(point) * pixelSize;

    public Vector2 ScreenToWorld(Vector2 pixel) => ViewportToWorld(pixel / pixelSize);

    protected override void Enabled() => world.Cameras.Add(this);

    protected override void Disabled() => world.Cameras.Remove(this);
}
