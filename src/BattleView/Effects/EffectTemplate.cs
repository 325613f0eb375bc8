namespace Viruzurive.BattleView.Effects;

/// <summary>An effect as it was made up, ready to be played anywhere.</summary>
public sealed record EffectTemplate(string id, params EffectLayer[] layers)
{
    public bool loops => layers.Any(layer => layer.recipe.Loops);
}
