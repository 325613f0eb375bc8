/*
 * Sends cloud sprites from left to right across an area, with random pauses, heights and speeds.
 * Created sets up the weighted draw and the first due time; Frame waits for that time, sets the
 * next one and calls DoSpawn. Each cloud is then moved by its own tween, which destroys it at the
 * end of its way. The parent object must carry a ParallaxLayer, whose scale and sorting layer the
 * clouds use.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Backgrounds;

/// <summary>Now and then a cloud drifts across an area of its layer.</summary>
public sealed class CloudsLayer : ComponentUnderProfiler
{
    /// <summary>How far outside the area clouds appear and disappear.</summary>
    private const float Beyond = 500;

    private RelativeProbability<Sprite> relativeProbability = null!;
    private ParallaxLayer parentLayer = null!;
    /// <summary>
    /// The world time from which the next cloud is due.
    /// </summary>
    private double spawnTs;

    /// <summary>The area across which clouds drift. Only the place and size of this object matter.</summary>
    public required Renderer areaObject { get; init; }
    public required IReadOnlyList<Desc> clouds { get; init; }
    public required RandomGenerator randomGenerator { get; init; }

    /// <summary>Seconds between two clouds.</summary>
    public float minDelay { get; init; }
    public float maxDelay { get; init; }

    /// <summary>The lowest speed of a cloud, in the layer's own units.</summary>
    public float minSpeed { get; init; }
    public float maxSpeed { get; init; }
    public int sortingOrder { get; init; }

    public void CalcSpawnTs() => ForceSpawnTs(randomGenerator.Get(minDelay, maxDelay));

    /// <summary>
    /// The delay counts in seconds from now; with 0 the next Frame makes a cloud.
    /// </summary>
    public void ForceSpawnTs(float delay) => spawnTs = world.time.now + delay;

    public void DoSpawn()
    {
        if (relativeProbability.Get().data is not { } cloud)
            return;
        // The area's bounds are measured in the world, but clouds are placed in local units, so
        // sizes are divided by the layer's scale. At scale 100 an area 2400 wide gives a reach of
        // 12 + 5 = 17 to each side of the middle.
        float scale = parentLayer.transform.localScale.X;
        Vector2 area = areaObject.bounds.Size / scale,
            middle = new(areaObject.transform.localPosition.X, areaObject.transform.localPosition.Y);
        float height = middle.Y + randomGenerator.Get(-area.Y / 2, area.Y / 2),
            reach = area.X / 2 + Beyond / scale;
        SpriteRenderer made = new SceneObject("cloud", transform).Add<SpriteRenderer>();
        (made.sprite, made.sortingOrder) = (cloud, sortingOrder);
        made.transform.localScale = new(Backdrop.UnitsPerPixel * 2, Backdrop.UnitsPerPixel * 2, 1);
        // Needed for each cloud, since the layer names the sorting layer only for renderers that
        // exist at the time of the call.
        parentLayer.ApplySortingLayerName(made.sceneObject);
        made.transform.localPosition = new(middle.X - reach, height, 0);
        Transform place = made.transform;
        // The duration is the way divided by the speed: a reach of 17 at speed 1 takes 34 seconds.
        // The tween belongs to the cloud's transform, by which RemoveAllClouds finds and kills it.
        world
            .tweens.To(
                () => place.localPosition,
                value => place.localPosition = value,
                new Vector3(middle.X + reach, height, 0),
                reach * 2 / randomGenerator.Get(minSpeed, maxSpeed)
            )
            .For(place)
            .Then(() => made.sceneObject.Destroy());
    }

    public void RemoveAllClouds()
    {
        // Works on a copy, because destroying children may change the list. The area is spared, as
        // later clouds still need its bounds.
        foreach (Transform child in transform.children.ToList())
        {
            if (child == areaObject.transform)
                continue;
            // Killed first, so that the tween neither moves a destroyed cloud nor destroys it once
            // more.
            world.tweens.Kill(child);
            child.sceneObject.Destroy();
        }
    }

    protected override void Created()
    {
        parentLayer = transform.parent!.sceneObject.Get<ParallaxLayer>();
        areaObject.sceneObject.active = false;
        relativeProbability = new(randomGenerator);
        foreach (Desc cloud in clouds)
            relativeProbability.Add(cloud.prefab, cloud.probability);
        RemoveAllClouds();
        CalcSpawnTs();
    }

    protected override void Frame()
    {
        if (world.time.now < spawnTs)
            return;
        // The next time counts from now, so after a long pause one cloud appears, not all that
        // were missed.
        CalcSpawnTs();
        DoSpawn();
    }

    /// <param name="probability">The cloud's weight when one of all clouds is drawn.</param>
    public sealed record Desc(Sprite prefab, int probability);
}
