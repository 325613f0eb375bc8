/*
 * Slides a widget's part in a straight line between two of nine places on the screen. Both places
 * are worked out in pixels when the animation starts, from the part's size, the canvas scale and
 * the view, so a later resize doesn't change a running move.
 */
namespace Viruzurive.Core.Windows.Animations;

/// <summary>Moves the window between places at the edges of the screen, just outside or just inside of them.</summary>
public sealed class MoveWidgetAnimation : WidgetAnimation
{
    public enum Position
    {
        LeftTop = 0,
        MiddleTop = 1,
        RightTop = 2,
        LeftCenter = 3,
        MiddleCenter = 4,
        RightCenter = 5,
        LeftBottom = 6,
        MiddleBottom = 7,
        RightBottom = 8,
    }

    public Position positionStart { get; init; } = Position.MiddleTop;
    public Position positionEnd { get; init; } = Position.MiddleCenter;
    public float duration { get; init; } = 1;

    /// <summary>Pixels for one unit of the canvas around it. It follows the screen's size.</summary>
    public float canvasScale
    {
        get
        {
            // Climbs from this component to the nearest canvas; without one, a unit counts as one
            // pixel.
            for (Transform? at = transform; at is not null; at = at.parent)
                if (at.sceneObject.Find<CanvasRoot>() is { } canvas)
                    return canvas.scaleFactor;
            return 1;
        }
    }

    protected override IAnimationController CreateTweenerFor(IWidgetAnimationTarget target)
    {
        // The size comes in canvas units but positions are pixels, hence the scale.
        Vector2 half = target.size * .5f * canvasScale;
        Vector3 end = ToAbsolutePosition(positionEnd, half);
        target.position = ToAbsolutePosition(positionStart, half);
        return new TweenAnimationController(
            world.tweens.To(() => target.position, value => target.position = value, end, duration).For(target)
        );
    }

    private Vector3 ToAbsolutePosition(Position position, Vector2 half)
    {
        // The outer place is the start when opening and the end when closing. With a height of
        // 1000 and a half height of 100, MiddleTop lies at 1100 outside and 900 inside. Centred
        // axes ignore this. Equal start and end places give no movement.
        bool isEnd = position == positionEnd,
            outside = isEnd == (stage == WidgetAnimationStage.Close);
        (float dx, float dy) = outside ? (-half.X, half.Y) : (half.X, -half.Y);
        (float width, float height) = (world.view.width, world.view.height);
        return position switch
        {
            Position.LeftTop => new(dx, height + dy, 0),
            Position.MiddleTop => new(width / 2, height + dy, 0),
            Position.RightTop => new(width - dx, height + dy, 0),
            Position.LeftCenter => new(dx, height / 2, 0),
            Position.MiddleCenter => new(width / 2, height / 2, 0),
            Position.RightCenter => new(width - dx, height / 2, 0),
            Position.LeftBottom => new(dx, -dy, 0),
            Position.MiddleBottom => new(width / 2, -dy, 0),
            Position.RightBottom => new(width - dx, -dy, 0),
            _ => Vector3.Zero,
        };
    }
}
