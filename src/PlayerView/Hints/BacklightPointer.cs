using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Tweens;
using Viruzurive.Player.Lessons;

namespace Viruzurive.PlayerView.Hints;

/// <summary>The hand that taps, or the arrow that nods, beside a highlighted element. It shows the player where to look.</summary>
public sealed class BacklightPointer : ComponentUnderProfiler
{
    private const float shift = 10;
    private const float duration = 2;

    private TutorialScenarioBacklightPointerParameters place = new();
    private (Vector2 Hand, Vector2 Arrow)? tips;

    public required Image handPointer { get; init; }
    public required Image arrowPointer { get; init; }

    public void ShowAt(TutorialScenarioBacklightPointerParameters location)
    {
        place = location;
        sceneObject.active = true;
        bool isHand = location.pointerType == TutorialPointerType.Hand;
        (handPointer.sceneObject.active, arrowPointer.sceneObject.active) = (isHand, !isHand);
        tips ??= (handPointer.rectangle.pivot, arrowPointer.rectangle.pivot);
        (handPointer.rectangle.pivot, arrowPointer.rectangle.pivot) = (
            location.pivot ?? tips.Value.Hand,
            location.pivot ?? tips.Value.Arrow
        );
        if (isHand)
            Move(handPointer.rectangle, new(-shift, shift));
        else
            Move(arrowPointer.rectangle, new(0, shift));
    }

    public void Hide()
    {
        sceneObject.active = false;
        world.tweens.Kill(this);
    }

    /// <param name="hole">The hole's place in pixels, with <paramref name="scale"/> pixels for one unit of the interface.</param>
    public void StandBy(Rectangle hole, float scale)
    {
        Vector2 at = hole.Lower + hole.Size * place.alignment + place.offset * scale;
        // A hand that would be cut off by the screen's lower edge comes from above.
        bool isTurned = at.Y + Lowest() * scale < 0;
        if (isTurned)
            at.Y = 2 * hole.Middle.Y - at.Y;
        transform.localScale = new(place.flip ? -1 : 1, isTurned ? -1 : 1, 1);
        transform.localRotation = isTurned ? -place.angle : place.angle;
        transform.position = new(at, 0);
    }

    /// <summary>How far the picture reaches below the point that it shows.</summary>
    private float Lowest()
    {
        Rectangle picture = (handPointer.sceneObject.active ? handPointer : arrowPointer).rectangle.rect;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(place.angle));
        float across = place.flip ? -sin : sin;
        return MathF.Min(picture.Left * across, picture.Right * across) + MathF.Min(picture.Bottom * cos, picture.Top * cos);
    }

    private void Move(RectTransform picture, Vector2 way)
    {
        world.tweens.Kill(this);
        picture.anchoredPosition = Vector2.Zero;
        world.tweens.Sequence().Append(MoveTo(way)).Append(MoveTo(Vector2.Zero)).Loops(Tween.Endless).For(this);

        Tween MoveTo(Vector2 end) =>
            world
                .tweens.To(() => picture.anchoredPosition, value => picture.anchoredPosition = value, end, duration / 2)
                .Ease(Easing.Linear);
    }
}
