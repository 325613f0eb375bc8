using Viruzurive.Engine.Particles;

namespace Viruzurive.BattleView.Effects;

/// <summary>One kind of particles of an effect.</summary>
public sealed record EffectLayer(ParticleRecipe recipe)
{
    /// <summary>
    /// The layer's distance from the effect's own place, in the effect's units: at size 1, one unit is 100 units of the world.
    /// </summary>
    public Vector2 at { get; init; }

    /// <summary>How far above its owner the layer is drawn. Without a value it lies where the effect's description says.</summary>
    public int? indexModifier { get; init; }
}
