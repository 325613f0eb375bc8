/*
 * Shows a text that rises by a set distance and then switches its object off. Created remembers
 * the resting place, and FlyWithText starts each flight from there.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.Core.Windows.Texts;

/// <summary>A text that rises and is gone.</summary>
public sealed class FlighUpText : Component
{
    /// <summary>
    /// Read once in Created, so a later move of the object is undone by the next flight. From Y 10
    /// with distance 40 a flight ends at 50; a call halfway, at 30, starts again from 10.
    /// </summary>
    private Vector3 initialPosition;
    private Tween? currentTweener;

    public float duration { get; init; }
    public float distance { get; init; }

    public void FlyWithText(string text)
    {
        Get<WorldLabel>().text = text;
        transform.localPosition = initialPosition;
        sceneObject.active = true;
        // Otherwise the older flight would go on writing Y and would hide the new text when it
        // ended.
        currentTweener?.Kill();
        currentTweener = world
            .tweens.To(
                () => transform.localPosition.Y,
                y => transform.localPosition = transform.localPosition with { Y = y },
                initialPosition.Y + distance,
                duration
            )
            .For(this)
            .Then(() =>
            {
                currentTweener = null;
                sceneObject.active = false;
            });
    }

    protected override void Created()
    {
        initialPosition = transform.localPosition;
        sceneObject.active = false;
    }
}
