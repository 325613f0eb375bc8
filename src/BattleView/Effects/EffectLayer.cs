using Viruzurive.Engine.Particles;

namespace Viruzurive.BattleView.Effects;

/// <summary>One kind of particles of an effect.</summary>
public sealed record EffectLayer(ParticleRecipe recipe)
{
    /// <summary>From the effect's own place, in its units: at size 1 one unit is a hundred of the world.</summary>
    public Vector2 at { get; init; }

    /// <summary>Drawn so much above its owner; without it the layer lies where the effect's description says.</summary>
    public int? indexModifier { get; init; }
}
