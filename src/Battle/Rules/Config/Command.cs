using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>How one spell looks: the caster's animation and the effects. The effect editor changes it in place.</summary>
public sealed class Command : ObjectUnderProfiler
{
    /// <summary>The id of the spell.</summary>
    public string id = "";

    /// <summary>The caster's animation; empty for its usual one.</summary>
    public string? animation = "";
    public bool playTargetAnimation;
    public CommandPlayScenario scenario;
    public FxDesc? chooseTargetFx;
    public FxDesc? casterFx;
    public FxDesc? targetFx;
    public FxDesc? bulletFx;

    /// <summary>The visual effects, one for each row of the spell.</summary>
    public List<FxDesc?>? operationFxs;
    public List<CommandEffect?>? effects;
    public float bulletDelayMin;
    public float bulletDelayMax;

    /// <summary>The chance, in percent, that a bullet flies to an empty cell of the spell's zone; drawn for each cell.</summary>
    public float flyToEmptyCellChance;

    /// <param name="usualAnimation">What the caster's animator plays for any action.</param>
    public string GetSpellAnimation(string usualAnimation) => string.IsNullOrEmpty(animation) ? usualAnimation : animation;

    public FxDesc GetFxByIndex(int index) =>
        operationFxs is not null && index >= 0 && index < operationFxs.Count ? operationFxs[index] ?? new() : new();

    public bool HasFx(int operationIndex) => operationIndex < (operationFxs?.Count ?? 0);

    public Command Clone()
    {
        Command copy = (Command)MemberwiseClone();
        copy.chooseTargetFx = chooseTargetFx?.Clone();
        copy.casterFx = casterFx?.Clone();
        copy.targetFx = targetFx?.Clone();
        copy.bulletFx = bulletFx?.Clone();
        copy.operationFxs = operationFxs?.ConvertAll(fx => fx?.Clone());
        copy.effects = effects?.ConvertAll(effect => effect?.Clone());
        return copy;
    }

    /// <summary>Takes over how another spell looks; delays and chances of bullets stay.</summary>
    public void ImportFxSettings(Command src)
    {
        (animation, playTargetAnimation, scenario) = (src.animation, src.playTargetAnimation, src.scenario);
        (chooseTargetFx, casterFx, targetFx, bulletFx) = (src.chooseTargetFx, src.casterFx, src.targetFx, src.bulletFx);
        (operationFxs, effects) = (src.operationFxs, src.effects);
    }

    public bool Compare(Command? d) =>
        d is not null
        && id == d.id
        && FxDesc.CompareStrings(animation, d.animation)
        && playTargetAnimation == d.playTargetAnimation
        && scenario == d.scenario
        && bulletDelayMin.IsEqual(d.bulletDelayMin)
        && bulletDelayMax.IsEqual(d.bulletDelayMax)
        && flyToEmptyCellChance.IsEqual(d.flyToEmptyCellChance)
        && Same(chooseTargetFx, d.chooseTargetFx)
        && Same(casterFx, d.casterFx)
        && Same(bulletFx, d.bulletFx)
        && SameAll(operationFxs, d.operationFxs, Same)
        && SameAll(effects, d.effects, (own, other) => own is null || own.Compare(other));

    private static bool Same(FxDesc? own, FxDesc? other) => own is null || own.Compare(other);

    private static bool SameAll<T>(List<T>? own, List<T>? other, Func<T, T, bool> same)
    {
        if ((own?.Count ?? 0) != (other?.Count ?? 0))
            return false;
        for (int i = 0; i < (own?.Count ?? 0); i++)
            if (!same(own![i], other![i]))
                return false;
        return true;
    }
}
