/*
 * Shows the army that stands in a province. Fill chooses the fighters' pictures, Show and Hide
 * switch the whole object, and ContainsPoint accepts a touch while the object is visible.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

public sealed class EnemyArmyIcon : ComponentUnderProfiler
{
    private const float Grown = 1.4f;
    private const float GrowSeconds = 1;

    public required BoxArea touchArea { get; init; }

    /// <summary>The places of the army's fighters, the first in front.</summary>
    public required LentSprite[] fighters { get; init; }

    /// <param name="figures">The figures of the army's fighters, the first in front.</param>
    public void Fill(IReadOnlyList<string> figures)
    {
        // Runs over the places, not the figures: with three places, two figures leave the third
        // place empty, and a fourth figure is ignored.
        for (int i = 0; i < fighters.Length; i++)
            fighters[i].Show(i < figures.Count ? $"Metagame/Warmode/Fighters/{figures[i]}/fighter" : null);
    }

    public void Show(bool animate, Action? animationFinishedCallback)
    {
        sceneObject.active = true;
        if (!animate)
        {
            animationFinishedCallback?.Invoke();
            return;
        }
        // The scale to return to: the icon swells to 1.4 times this in one second and shrinks back
        // in another, and the callback comes after both.
        Vector3 own = transform.localScale;
        world
            .tweens.Sequence()
            .Append(world.tweens.To(() => transform.localScale, value => transform.localScale = value, own * Grown, GrowSeconds))
            .Append(world.tweens.To(() => transform.localScale, value => transform.localScale = value, own, GrowSeconds))
            .For(this)
            .Then(() => animationFinishedCallback?.Invoke());
    }

    public void Hide() => sceneObject.active = false;

    public bool ContainsPoint(float x, float y) => sceneObject.activeInHierarchy && touchArea.Contains(new(x, y));
}
