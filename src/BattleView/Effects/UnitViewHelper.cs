using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Texts;

namespace Viruzurive.BattleView.Effects;

/// <summary>What an effect does besides its particles: the camera shakes, the fighter flashes, a word rises over it.</summary>
public static class UnitViewHelper
{
    /// <param name="target">None for an effect on a cell.</param>
    /// <param name="effect">What the spell has done to the target.</param>
    public static void ShowEffects(FxDesc fx, Unit? target, FxEffectType effect)
    {
        if (GroundView.Shown?.GetUnitById(target) is not { } view)
        {
            if (effect == FxEffectType.none)
                Shake(fx.type);
            return;
        }
        Shake(fx.type);
        if (fx.type == FxEffectType.poison || effect == FxEffectType.poison)
        {
            ShowPoisonEffect(view);
            return;
        }
        if (effect == FxEffectType.statFreeze)
            DropText(view, "notifications/spell_fx_freeze", "freeze");
        Shake(effect);
        view.ShowScenarioEffect(effect);
    }

    public static void ShowPoisonEffect(UnitView unitView)
    {
        DropText(unitView, "notifications/spell_fx_poison", "poison");
        unitView.ShowScenarioEffect(FxEffectType.poison);
    }

    /// <param name="armor">The armour that the target had when it was hit.</param>
    public static void ShowArmorEffect(Unit target, int armor)
    {
        if (armor == 0 || GroundView.Shown?.GetUnitById(target) is not { } view)
            return;
        LocalizationParams values = new();
        values.Add("armor", armor, LocalizationParams.DEFAULT_COLOR);
        view.dropText.DropText(Localization.Loc("notifications/spell_fx_armor", values), "freeze", Stat.None, 0, null);
    }

    /// <summary>Shows that a number is twice as high as the spell's because the caster was lucky.</summary>
    public static void ShowDoubled(Unit target)
    {
        if (GroundView.Shown?.GetUnitById(target) is { } view)
            DropText(view, "ui/number_doubled", "fire");
    }

    /// <summary>Shows that the unit was to be dragged or driven away, and couldn't move.</summary>
    public static void ShowHeld(Unit target)
    {
        if (GroundView.Shown?.GetUnitById(target) is { } view)
            DropText(view, "ui/unit_held", "freeze");
    }

    /// <summary>Shows that the unit may use its spells again.</summary>
    public static void ShowRefresh(Unit target)
    {
        if (GroundView.Shown?.GetUnitById(target) is { } view)
            DropText(view, "notifications/spell_fx_refresh", "heal");
    }

    /// <summary>The shakes that a spell has planned, each after its own delay.</summary>
    public static void ApplyScenarioEffects(IReadOnlyList<CommandEffect?>? effects)
    {
        foreach (CommandEffect? effect in effects ?? [])
            if (effect is not null && StrengthOf(effect.type) is { } strength)
                Shake(strength, effect.delay);
    }

    public static IEnumerator ShakeCoroutine(float delay, float duration, int magnitude)
    {
        yield return Wait.Seconds(delay);
        GroundView.Shown?.scene.gameCamera.cameraShaker.Shake(duration, magnitude);
    }

    private static void Shake(FxEffectType type)
    {
        CommandEffectType same = type switch
        {
            FxEffectType.shakeHi => CommandEffectType.shakeHi,
            FxEffectType.shakeMid => CommandEffectType.shakeMid,
            FxEffectType.shakeLo => CommandEffectType.shakeLo,
            _ => CommandEffectType.none,
        };
        if (StrengthOf(same) is { } strength)
            Shake(strength, delay: 0);
    }

    private static void Shake((float Duration, int Magnitude) strength, float delay) =>
        GroundView.Shown?.StartRoutine(ShakeCoroutine(delay, strength.Duration, strength.Magnitude));

    private static (float Duration, int Magnitude)? StrengthOf(CommandEffectType type) =>
        type switch
        {
            CommandEffectType.shakeHi => (1, 80),
            CommandEffectType.shakeMid => (.8f, 40),
            CommandEffectType.shakeLo => (.5f, 10),
            _ => null,
        };

    private static void DropText(UnitView view, string key, string color) =>
        view.dropText.DropText(Localization.Loc(key), color, Stat.None, 0, null);
}
