using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleView.Effects;

/// <summary>Turns the effects that spells name into running ones, each at its place, size and turn.</summary>
/// <param name="pictures">Finds a picture by its name in the battle, such as "effect/flame".</param>
public sealed partial class ParticleManager(ResourceLibrary resources, Func<string, Sprite> pictures) : ObjectUnderProfiler
{
    private readonly Dictionary<string, EffectTemplate?> _cache = new(StringComparer.Ordinal);

    public EffectTemplate? GetPrefab(FxDesc fxDesc)
    {
        if (!fxDesc.IsValid())
            return null;
        if (_cache.TryGetValue(fxDesc.id!, out EffectTemplate? known))
            return known;
        return _cache[fxDesc.id!] = resources.Load<EffectTemplate>(EffectBook.Folder + fxDesc.id);
    }

    /// <param name="front">Whether the owner is seen from the front.</param>
    /// <param name="flip">Whether the owner is mirrored.</param>
    /// <param name="height">The owner's height, for effects whose place depends on it.</param>
    public ParticleDescription? SetUpParticle(
        FxDesc fxDesc,
        Transform particleParent,
        GroundCellView? cell,
        int sortingIndex,
        bool front,
        bool flip,
        float height,
        bool manuallyDestroy,
        float additionScale
    )
    {
        if (GetPrefab(fxDesc) is not { } template)
            return null;
        Transform wrapper = new SceneObject(template.id, particleParent).transform;
        ParticleDescription description = new SceneObject(template.id, wrapper).Add<ParticleDescription>();
        description.Play(template, pictures);
        description.Init(cell, sortingIndex, fxDesc);
        wrapper.localPosition = new(fxDesc.GetOffset(height, front), 0);
        wrapper.localScale = GetOffsetOrientationScale(front, flip, fxDesc) * fxDesc.GetFxScale() * additionScale;
        wrapper.localRotation = fxDesc.GetOrientation(front, flip).Z;
        if (fxDesc.destroyAfterTime && manuallyDestroy)
            description.ManuallyDestroy();
        return description;
    }

    /// <summary>The factors that mirror the effect as its description asks: 1 or -1 for each axis.</summary>
    public static Vector3 GetOffsetOrientationScale(bool front, bool flip, FxDesc fxDesc)
    {
        if (fxDesc.flips)
            return new(Sign(front ? fxDesc.xFlipFront : fxDesc.xFlipBack), Sign(front ? fxDesc.yFlipFront : fxDesc.yFlipBack), 1);
        float x = Sign(fxDesc.flipAllowed ? !front : flip);
        return new(fxDesc.rotationFlip ? 1 : x, 1, 1);

        static float Sign(bool mirrored) => mirrored ? -1 : 1;
    }

    /// <summary>Loads the effects of all of a unit's spells, one a frame, so that the first cast doesn't stall.</summary>
    public IEnumerator PreloadParticlesYield(Unit unit, CommandManager commands)
    {
        foreach (Viruzurive.Battle.Rules.Spells.Spell spell in unit.spells)
        {
            if (commands.GetById(spell.id) is not { } command)
                continue;
            foreach (
                FxDesc? effect in (FxDesc?[])
                    [command.chooseTargetFx, command.targetFx, command.casterFx, command.bulletFx, .. command.operationFxs ?? []]
            )
                if (effect is not null && PreloadParticle(effect))
                    yield return null;
        }
    }

    /// <returns>Whether there was something to load.</returns>
    public bool PreloadParticle(FxDesc fxDesc)
    {
        if (!fxDesc.IsValid() || _cache.ContainsKey(fxDesc.id!))
            return false;
        if (GetPrefab(fxDesc) is not { } template)
        {
            Log.Error($"PreloadParticle ~ Fx not found [{fxDesc.id}]");
            return false;
        }
        foreach (string picture in template.layers.SelectMany(layer => layer.recipe.Pictures))
            pictures(picture); // drawn now, not at the first blow
        return true;
    }
}
