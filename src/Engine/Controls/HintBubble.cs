using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Canvas.Layouts;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Controls;

/// <summary>
/// The one bubble that explains what the player points at. It stands below that, or above where there is no room, and never leaves the
/// screen.
/// </summary>
public sealed class HintBubble : Component
{
    private const float ToEdge = 8;
    private const float WidestSign = 1.2f; // times its height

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

    // What has faded away, such as the buttons of a battle that is won, has nothing to explain any more.
    protected override void LateFrame()
    {
        if (about is not null && !IsSeen(about))
            Hide(about);
    }

    protected override void Destroyed()
    {
        if (world.keyboard.hints == this)
            world.keyboard.hints = null;
    }

    private static bool IsSeen(Component target)
    {
        if (target.isDestroyed || !target.isActive)
            return false;
        for (Transform? above = target.transform; above is not null; above = above.parent)
            if (above.sceneObject.Find<CanvasGroup>() is { alpha: 0 })
                return false;
        return true;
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
        float y = below ? lower.Y - pointLength - size.Y : upper.Y + pointLength;
        bool beside = IsAmongSigns(target);
        if (beside)
        {
            bool left = lower.X - pointLength - size.X >= screen.Left;
            (x, y) = (left ? lower.X - pointLength - size.X : upper.X + pointLength, (lower.Y + upper.Y - size.Y) / 2);
        }
        own.anchorMin = own.anchorMax = own.pivot = Vector2.Zero;
        own.anchoredPosition = new Vector2(x, y) - room.rect.Lower;
        Point(pointUp, below && !beside, middle - x);
        Point(pointDown, !below && !beside, middle - x);
    }

    /// <summary>
    /// Whether the target stands in a column of signs, alone or together with its clock. A bubble below it would cover the next sign.
    /// </summary>
    private static bool IsAmongSigns(RectTransform target) =>
        target.rect.Width <= target.rect.Height * WidestSign
        && (
            StandsInColumn(target) || target.parent is RectTransform place && place.rect.Width <= target.rect.Width && StandsInColumn(place)
        );

    private static bool StandsInColumn(RectTransform sign) =>
        sign.parent is { children.Count: > 1 } column && column.sceneObject.components.Any(static component => component is Column);

    private static void Point(SceneObject point, bool shown, float at)
    {
        point.active = shown;
        point.rectangle.anchoredPosition = point.rectangle.anchoredPosition with { X = at };
    }
}
