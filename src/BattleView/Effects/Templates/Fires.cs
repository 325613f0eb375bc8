/*
 * Builds the table of fire and meteor effects, from casting through flight to impact. Flames,
 * embers and smoke are shared recipes, and an entry that needs another size, area or time takes a
 * changed copy through "with", which leaves the shared one as it is. Other layers come straight
 * from the Layers factories. The shared recipes must be declared before the table, because it
 * reads them while it is being filled.
 */
using Viruzurive.Engine.Particles;
using static Viruzurive.BattleView.Effects.Templates.Layers;

namespace Viruzurive.BattleView.Effects.Templates;

internal static class Fires
{
    /// <summary>
    /// Three flames at once and 14 a second for .5 s make about ten. The last ones live up to .6 s
    /// more, so the fire is out after about 1.1 s. "cast-fire" cuts the time to .35 s, which leaves
    /// about five after the first three.
    /// </summary>
    private static readonly ParticleRecipe flames = new("effect/flame")
    {
        Burst = 3,
        PerSecond = 14,
        Seconds = .5f,
        Life = (.35f, .6f),
        Speed = (.4f, 1.1f),
        Direction = (80, 100),
        Area = new(.6f, .25f),
        Size = (.6f, 1.2f),
        Growth = new(.4f, 1, .3f),
        Billboard = Billboard.Vertical,
        Colours = [Vector4.One, Vector4.One, new(1, 1, 1, 0)],
    };

    /// <summary>
    /// Heavier pieces of Burst fall with a gravity of -6; here it is -2, and the life is longer, so
    /// the embers hang in the air.
    /// </summary>
    private static readonly ParticleRecipe embers = Burst(14, (1.5f, 3.5f), "ember") with
    {
        Size = (1, 2),
        Gravity = new(0, -2),
        Life = (.5f, 1.1f),
    };

    /// <summary>The smoke after a fire. It rises off the units that stand there, so that they are seen again.</summary>
    private static readonly ParticleRecipe smoke = Cloud(4, "smoke") with
    {
        Delay = .2f,
        Gravity = new(0, 3.5f),
        Size = (.4f, .8f),
        Life = (.5f, .8f),
    };

    /// <summary>
    /// Scorch marks outlast what made them: in "fire-pillar" the pillar stands .7 s and the mark
    /// 1.4 s. Smoke comes late so that it doesn't cover the first flames, after .25 s in "hit-fire"
    /// and .4 s in "fire-pillar". "meteor-hit" changes only the count and area of the shared smoke,
    /// so its delay of .2 s and its upward pull remain.
    /// </summary>
    public static readonly EffectTemplate[] All =
    [
        new(
            "Internal/lava/lavaFireFx",
            new EffectLayer(Burst(2, (.4f, 1), "ember", "flame") with { Size = (.25f, .5f), Gravity = new(0, 2), Life = (.3f, .6f) })
        ),
        new("cast-fire", new(flames with { Seconds = .35f, Size = (.4f, .7f) }), new(Wave("fire wave", .5f, 1.2f)) { indexModifier = -2 }),
        new("bullet-fire", new EffectLayer(Wake(45, "flame", "ember")), new EffectLayer(Missile("fireball", 1.2f))),
        new(
            "hit-fire",
            new(Flash("fire light", .5f, 1.5f)),
            new(flames),
            new(embers) { at = new(0, .5f) },
            new(Cloud(4, "smoke") with { Delay = .25f }) { at = new(0, .8f) }
        ),
        new(
            "fire-pillar",
            new(Standing("scorch", 1.4f, 1)) { indexModifier = -4 },
            new(Standing("fire pillar", .7f, 1.2f)),
            new(Wave("fire wave", .5f, 2)),
            new(embers),
            new(Cloud(5, "smoke") with { Delay = .4f }) { at = new(0, .6f) }
        ),
        new(
            "ash-rain",
            new(Standing("scorch", 1.4f, 1)) { indexModifier = -4 },
            new(Light("fire light", .6f, 3)),
            new(Wave("fire wave", .4f, 1.6f)),
            new(flames with { Area = new(.8f, .35f) }),
            new(Burst(9, (2, 4.5f), "lava drop", "ember", "stone chip")),
            new(smoke)
        ),
        new("meteor", new EffectLayer(Wake(60, "flame", "smoke", "ember") with { Life = (.4f, .8f) }), new EffectLayer(Missile("meteor"))),
        new(
            "meteor-hit",
            new(Standing("scorch", 2, 1.3f)) { indexModifier = -4 },
            new(Light("fire light", .8f, 5)),
            new(Wave("fire wave", .6f, 2.6f)),
            new(flames with { Area = new(1, .5f) }),
            new(Burst(12, (3, 6), "stone chip", "ember")),
            new(smoke with { Burst = 6, Area = new(.8f, .3f) })
        ),
    ];
}
