/*
 * Represents one hole in the map's fog and moves its mask between closed and open. Create makes it
 * from a template and fills in its settings, and a new hole starts hidden. ShowBurnt opens it at
 * once, while ShowBurning opens it over time and ends in OnBurnt, which reports to the listeners.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Metagame.Warmode.Fog;

public interface IHole
{
    event Action OnHoleAnimationFinished;

    int id { get; }
    IEnumerable<int> connectedProvincesIds { get; }
    IEnumerable<int> unlockedProvincesIds { get; }
    void Hide();
    void ShowBurning();
    void ShowBurnt();
}

/// <summary>A place where the map's fog burns open once its provinces are taken.</summary>
public sealed class Hole : ReleasableComponent, IHole
{
    private const float BurnSeconds = 3.2f;

    public event Action? OnHoleAnimationFinished;

    public required HoleMask mask { get; init; }
    public int id { get; private set; }
    public IEnumerable<int> connectedProvincesIds { get; private set; } = [];
    public IEnumerable<int> unlockedProvincesIds { get; private set; } = [];

    /// <summary>
    /// The province ids are copied, so later changes to the caller's collections don't reach the
    /// hole.
    /// </summary>
    public static Hole Create(
        int holeId,
        string holeName,
        IEnumerable<int> connectedProvincesIds,
        IEnumerable<int> unlockedProvincesIds,
        IViewTemplate<Hole> viewPrefab,
        Vector3 position,
        float rotation,
        Vector2 scale,
        int renderingOrder,
        Transform? parent
    )
    {
        Hole hole = viewPrefab.Instantiate(parent);
        hole.sceneObject.name = holeName;
        (hole.transform.localPosition, hole.transform.localRotation, hole.transform.localScale) = (position, rotation, new(scale, 1));
        (hole.id, hole.connectedProvincesIds, hole.unlockedProvincesIds) = (holeId, [.. connectedProvincesIds], [.. unlockedProvincesIds]);
        hole.mask.renderingOrder = renderingOrder;
        return hole;
    }

    public void Hide() => mask.openness = 0;

    public void ShowBurnt() => mask.openness = 1;

    /// <summary>
    /// Openness runs evenly from its present value to 1. From 0 it is at .5 after 1.6 of the 3.2
    /// seconds.
    /// </summary>
    public void ShowBurning() =>
        world
            .tweens.To(() => mask.openness, value => mask.openness = value, 1, BurnSeconds)
            .Ease(Viruzurive.Engine.Tweens.Easing.Linear)
            .For(this)
            .Then(OnBurnt);

    /// <summary>
    /// The mask is fully open before the event is raised, so listeners find the hole in its final
    /// state. ShowBurnt doesn't come through here and raises nothing.
    /// </summary>
    public void OnBurnt()
    {
        mask.Bake();
        OnHoleAnimationFinished?.Invoke();
    }

    protected override void Created() => Hide();
}
