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

    public void Show(TutorialScenarioBacklightPointerParameters pointer)
    {
        place = pointer;
        sceneObject.active = true;
        transform.localScale = new(pointer.flip ? -1 : 1, 1, 1);
        transform.localRotation = pointer.angle;
        bool isHand = pointer.pointerType == TutorialPointerType.Hand;
        (handPointer.sceneObject.active, arrowPointer.sceneObject.active) = (isHand, !isHand);
        tips ??= (handPointer.rectangle.pivot, arrowPointer.rectangle.pivot);
        (handPointer.rectangle.pivot, arrowPointer.rectangle.pivot) = (pointer.pivot ?? tips.Value.Hand, pointer.pivot ?? tips.Value.Arrow);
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
    public void StandBy(Rectangle hole, float scale) =>
        transform.position = new(hole.Lower + hole.Size * place.alignment + place.offset * scale, 0);

    private void Move(RectTransform picture, Vector2 way)
    {
        world.tweens.Kill(this);
        picture.anchoredPosition = Vector2.Zero;
        world
            .tweens.Sequence()
            .Append(
                world
                    .tweens.To(() => picture.anchoredPosition, value => picture.anchoredPosition = value, way, duration / 4)
                    .Ease(Easing.OutQuad)
            )
            .Append(
                world
                    .tweens.To(() => picture.anchoredPosition, value => picture.anchoredPosition = value, Vector2.Zero, duration / 4)
                    .Ease(Easing.InQuad)
            )
            .Loops(Tween.Endless)
            .For(this);
    }
}
