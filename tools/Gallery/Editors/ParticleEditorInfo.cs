/*
 * Writes one line for each effect of the selected spell into the label, under the same names as
 * the toggles, and empties it when there is nothing to show.
 */
using Viruzurive.BattleView.Effects;

namespace Viruzurive.Gallery.Editors;

/// <summary>Says which effects the selected spell consists of.</summary>
public sealed class ParticleEditorInfo : Component
{
    public required Label label { get; init; }

    public void Show(EffectTemplate? chooseTargetFx, EffectTemplate? casterFx, EffectTemplate? bulletFx, EffectTemplate?[] operationFx) =>
        label.text = string.Join(
            '\n',
            (IEnumerable<string>)
                [
                    $"Choose Target: {NameOf(chooseTargetFx)}",
                    $"Caster: {NameOf(casterFx)}",
                    $"Bullet: {NameOf(bulletFx)}",
                    .. operationFx.Select(static (effect, index) => FormattableString.Invariant($"Target{index}: {NameOf(effect)}")),
                ]
        );

    public void Clear() => label.text = "";

    /// <summary>
    /// An effect without a template gives a dash, so its line stays and the others keep their
    /// places.
    /// </summary>
    private static string NameOf(EffectTemplate? effect) => effect?.id ?? "-";
}
