using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Particles;

namespace Viruzurive.BattleView.Effects;

/// <summary>A running effect: its speed, its place in the drawing order, and its end.</summary>
public sealed class ParticleDescription : ComponentUnderProfiler
{
    public const int STATIC_INDEX = 30000;

    private const string SortingLayer = "groundView";
    private const float StopSeconds = 2;

    private readonly List<(ParticleEmitter Emitter, int? Modifier)> emitters = [];

    /// <summary>Called once, when the effect is hidden or gone.</summary>
    public Action<ParticleDescription>? onDestroy;

    public bool isLoop { get; private set; }
    public FxDesc? fxDesc { get; private set; }

    /// <summary>Whether the effect keeps its own place in the drawing order even without a cell.</summary>
    public bool cellSortingOverride { get; private set; }
    public GroundCellView? cellView { get; private set; }
    public int sortingIndex { get; private set; }

    /// <summary>The object that carries the effect's place, size and turn.</summary>
    public SceneObject GetOwner() => transform.parent!.sceneObject;

    public void Init(GroundCellView? owner, int index, FxDesc description)
    {
        (cellView, fxDesc, sortingIndex) = (owner, description, index - 1);
        SetSorting();
        foreach ((ParticleEmitter emitter, _) in emitters)
            emitter.simulationSpeed = description.playbackSpeed;
    }

    /// <summary>
    /// Draws the effect just behind the given place in the drawing order. Called when the object that carries it has moved there.
    /// </summary>
    public void SetSortingOrder(int sortingOrder)
    {
        sortingIndex = sortingOrder - 1;
        SetSorting();
    }

    public void SetCellSortingOverride() => cellSortingOverride = true;

    public void SetSorting() => SetSortingIndex(cellView is not null || cellSortingOverride ? sortingIndex : STATIC_INDEX, STATIC_INDEX);

    public void SetSortingIndex(int baseIndex, int defaultIndex)
    {
        foreach ((ParticleEmitter emitter, int? modifier) in emitters)
            emitter.sortingOrder =
                modifier is { } above ? baseIndex + above
                : fxDesc is { drawUnderCharacter: true } ? baseIndex - 1
                : fxDesc is { drawOverCharacter: true } ? STATIC_INDEX
                : defaultIndex;
    }

    /// <summary>
    /// Stops a looping effect: no new particles come, and it is removed a little later. An effect that ends by itself is left alone.
    /// </summary>
    public void Stop()
    {
        if (!isLoop)
            return;
        foreach ((ParticleEmitter emitter, _) in emitters)
        {
            emitter.Stop();
            // A missile's particle lives as long as the flight, so it is hidden at once; only its trail may fade.
            if (emitter.recipe?.Life.Most > StopSeconds)
                emitter.sceneObject.active = false;
        }
        sceneObject.Destroy(StopSeconds);
    }

    public void ManuallyDestroy() => StartRoutine(WaitForManuallyDestroy());

    public IEnumerator WaitForManuallyDestroy()
    {
        yield return Wait.Seconds(fxDesc?.lifeTime ?? 0);
        Stop();
    }

    internal void Play(EffectTemplate template, Func<string, Viruzurive.Engine.Pictures.Sprite> pictures)
    {
        isLoop = template.loops;
        foreach (EffectLayer layer in template.layers)
        {
            ParticleEmitter emitter = new SceneObject(template.id, transform).Add<ParticleEmitter>();
            emitter.transform.localPosition = new(layer.at, 0);
            emitter.sortingLayer = SortingLayer;
            emitter.destroysItself = false;
            emitter.Play(layer.recipe, pictures);
            emitters.Add((emitter, layer.indexModifier));
        }
    }

    protected override void Frame()
    {
        if (isLoop)
            return;
        foreach ((ParticleEmitter emitter, _) in emitters)
            if (emitter.isAlive)
                return;
        sceneObject.Destroy();
    }

    protected override void Disabled() => ReportEnd();

    protected override void Destroyed()
    {
        ReportEnd();
        if (transform.parent is { } owner)
            owner.sceneObject.Destroy();
    }

    private void ReportEnd()
    {
        Action<ParticleDescription>? listener = onDestroy;
        onDestroy = null;
        listener?.Invoke(this);
    }
}
