using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Controls;

/// <summary>
/// The one bubble that explains what the player points at. It stands below that, or above where there is no room, and never leaves the
/// screen.
/// </summary>
public sealed class HintBubble : Component
{
    private const float ToEdge = 8;

    private Component? about;

    public required CanvasGroup group { get; init; }
    public required Action<Hint> fill { get; init; }

    /// <summary>The bubble's points, one for each side: the visible one touches the object that is explained.</summary>
    public required SceneObject pointUp { get; init; }
    public required SceneObject pointDown { get; init; }
    public float pointLength { get; init; }

    public void Show(Component target, Hint hint)
    {
        about = target;
        fill(hint);
        group.alpha = 1;
        world.canvases.LayOut();
        Place(target.sceneObject.rectangle);
    }

    public void Hide(Component target)
    {
        if (about != target)
            return;
        about = null;
        group.alpha = 0;
    }

    protected override void Created()
    {
        group.alpha = 0;
        (group.interactable, group.blocksPointer) = (false, false);
        world.keyboard.hints = this;
    }

    protected override void Destroyed()
    {
        if (world.keyboard.hints == this)
            world.keyboard.hints = null;
    }

    private void Place(RectTransform target)
    {
        RectTransform own = sceneObject.rectangle;
        RectTransform room = (RectTransform)own.parent!;
        Rectangle screen = room.rect.Grown(-ToEdge);
        Vector2 lower = room.ToLocal(target.ToWorld(target.rect.Lower)),
            upper = room.ToLocal(target.ToWorld(target.rect.Upper)),
            size = own.size;
        bool below = lower.Y - pointLength - size.Y >= screen.Bottom;
        float middle = (lower.X + upper.X) / 2,
            x = Math.Clamp(middle - size.X / 2, screen.Left, MathF.Max(screen.Left, screen.Right - size.X));
        own.anchorMin = own.anchorMax = own.pivot = Vector2.Zero;
        own.anchoredPosition = new Vector2(x, below ? lower.Y - pointLength - size.Y : upper.Y + pointLength) - room.rect.Lower;
        Point(pointUp, below, middle - x);
        Point(pointDown, !below, middle - x);
    }

    private static void Point(SceneObject point, bool shown, float at)
    {
        point.active = shown;
        point.rectangle.anchoredPosition = point.rectangle.anchoredPosition with { X = at };
    }
}
