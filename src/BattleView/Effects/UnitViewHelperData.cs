using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleView.Effects;

/// <summary>How fighters flash when something happens to them.</summary>
public sealed class UnitViewHelperData : ComponentUnderProfiler
{
    public Vector4 damage { get; init; } = new(1, 0, 0, 1);
    public Vector4 heal { get; init; } = new(0, 0, 1, 1);
    public Vector4 poison { get; init; } = new(0, 1, 0, 1);
    public Vector4 freeze { get; init; } = new(1, .92156863f, .015686275f, 1);
    public float duration { get; init; } = .8f;

    /// <summary>Seconds between two flashes.</summary>
    public float pause { get; init; } = .2f;

    /// <summary>The strongest share of the flash's colour, from 0 to 1.</summary>
    public float maxW { get; init; } = .6f;
    public int Loops { get; init; } = 1;
    public Easing ease { get; init; } = Easing.OutQuad;

    /// <summary>The colour of the flash for an effect; none for effects that don't flash.</summary>
    public Vector4? GetColor(FxEffectType effectType) =>
        effectType switch
        {
            FxEffectType.damage => damage,
            FxEffectType.heal => heal,
            FxEffectType.poison => poison,
            FxEffectType.statFreeze => freeze,
            _ => null,
        };
}
