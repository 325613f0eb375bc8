/*
 * Finds a named effect in a configured list and shows its template on a fighter's model. The
 * constructor loads the list, so lookups work at once. A played effect hangs under a wrapper
 * object that carries its size and mirroring, and the caller gets the effect component back, or
 * null.
 */
using Viruzurive.BattleView.Units;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleView.Effects;

/// <summary>Plays animated effects, which are small scenes with a name, beside fighters.</summary>
public sealed class AnimatedEffectsManager : ObjectUnderProfiler
{
    private const string Location = "Configs/AnimatedEffectsConfig";
    private const float Size = .07f;

    /// <summary>The model size for which animated effects are made. They are scaled for other fighters.</summary>
    private const float UsualModel = 40;

    private readonly ResourceLibrary resources;
    private IReadOnlyList<AnimatedEffectsConfig.Effect> effects = [];

    public AnimatedEffectsManager(ResourceLibrary resources)
    {
        this.resources = resources;
        Load();
    }

    public void Load() => effects = resources.Load<AnimatedEffectsConfig>(Location)?.effects ?? [];

    public ITemplate? GetById(string id)
    {
        // The first entry with the name wins, and the comparison is exact, so case matters.
        foreach (AnimatedEffectsConfig.Effect effect in effects)
            if (effect.name == id)
                return resources.Load<ITemplate>(effect.go);
        return null;
    }

    public bool IsExist(string id) => GetById(id) is not null;

    /// <returns>None for a name that isn't known.</returns>
    public AnimatedEffectDesc? Play(UnitView unitView, string name)
    {
        if (GetById(name) is not { } template)
            return null;
        if (template is not IViewTemplate<AnimatedEffectDesc> effects)
        {
            Log.Error("GetEffectDescription ~ animation effect object does not contain AnimatedEffectDesc");
            return null;
        }
        UnitAnimator animator = unitView.animator;
        SceneObject wrapper = new(name, animator.Model);
        AnimatedEffectDesc effect = effects.Instantiate(wrapper.transform);
        effect.unitView = unitView;
        // The wrapper inherits the model's scale, so dividing by it cancels the model's size: at
        // scale 80 the factor is .07 * 40 / 80 = .035. Titans skip this, so their effects grow
        // with the model.
        float size = unitView.unit.hero.titan ? Size : Size * UsualModel / animator.Model.localScale.X;
        wrapper.transform.localScale = new(effect.disableFlip && animator.flipX ? -size : size, size, size);
        // Must follow the scaling, because it measures world positions.
        effect.CenterEffectPosition(unitView.groundView.scene.gameCamera.GetUpperLimit());
        return effect;
    }
}
