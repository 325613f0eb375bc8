namespace Viruzurive.BattleView.Effects;

/// <summary>The description of an effect, from which it can be played anywhere.</summary>
public sealed record EffectTemplate(string id, params EffectLayer[] layers)
{
    public bool loops => layers.Any(layer => layer.recipe.Loops);
}
