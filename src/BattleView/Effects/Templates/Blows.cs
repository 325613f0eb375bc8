/*
 * Builds the table of weapon hits and missiles, each entry a template name with the particle
 * layers that play under it. The recipes come from the Layers factories, and At lifts those that
 * belong on a body to chest height. Ground waves, roots and missiles are wrapped in a plain
 * EffectLayer and keep its default place.
 */
using static Viruzurive.BattleView.Effects.Templates.Layers;

namespace Viruzurive.BattleView.Effects.Templates;

/// <summary>Weapons, and what flies from a hand or a bow.</summary>
internal static class Blows
{
    private static readonly Vector2 chest = new(0, .9f);

    /// <summary>
    /// Static fields are filled in the order they are written, so chest must stay above this table,
    /// or At would read (0, 0). In "hit-twin" the second slash waits .12 s and lives .26 s, so it
    /// ends .38 s after the start.
    /// </summary>
    public static readonly EffectTemplate[] All =
    [
        new("hit-slash", At(Flash("slash", .28f, 1.3f) with { Turn = (-25, 25) }), At(Burst(6, (1.5f, 3), "sparkle", "blood drop"))),
        new(
            "hit-twin",
            At(Flash("slash", .26f, 1.2f) with { Turn = -20 }),
            At(Flash("slash", .26f, 1.2f, .12f) with { Turn = 150 }),
            At(Burst(7, (1.5f, 3), "sparkle", "leaf"))
        ),
        new(
            "hit-blunt",
            At(Flash("impact", .25f, 1.2f)),
            At(Burst(7, (2, 3.5f), "stone chip", "sparkle")),
            new EffectLayer(Wave("earth wave", .35f, .9f))
        ),
        new("hit-claws", At(Flash("claws", .35f, 1.3f)), At(Burst(5, (1, 2.4f), "blood drop"))),
        new("hit-pierce", At(Flash("impact", .2f, .8f)), At(Burst(6, (1.5f, 3), "sparkle", "blood drop"))),
        new("critical", At(Flash("critical", .4f, 1.9f)), At(Burst(12, (3, 5), "star", "sparkle"))),
        new("bullet-arrow", new EffectLayer(Missile("arrow", 1.1f))),
        new("bullet-axe", new EffectLayer(Missile("thrown axe", 1.1f, 900))),
        new("bullet-dagger", new EffectLayer(Missile("thrown dagger", 1.1f))),
        new("bullet-spear", new EffectLayer(Missile("thrown spear", 1.1f))),
        new("bullet-chain", new EffectLayer(Missile("chain", 1.2f)), new EffectLayer(Wake(20, "glint") with { Size = (.3f, .5f) })),
        new("net", At(Standing("vine", .9f, 1.2f)), new EffectLayer(Standing("roots", 1.1f, 1.1f)), At(Burst(5, (1, 2), "leaf"))),
    ];

    /// <summary>
    /// Sets the place on the layer and not in the recipe, since the Layers recipes carry no
    /// position.
    /// </summary>
    private static EffectLayer At(Viruzurive.Engine.Particles.ParticleRecipe recipe) => new(recipe) { at = chest };
}
