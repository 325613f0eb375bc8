/*
 * Describes effects purely as data: each template joins an id to layers, and each layer wraps a
 * particle recipe with an optional offset and drawing order modifier. Nothing is played here.
 * EffectBook merges All with its other tables, and ParticleManager loads a template by id and has
 * ParticleDescription make one emitter per layer. Around and Sign build layers that several
 * entries share. Picture names are plain strings, so a misspelt one still compiles; EffectsCheck
 * compares them with the drawn pieces.
 */
using Viruzurive.Engine.Particles;
using static Viruzurive.BattleView.Effects.Templates.Layers;

namespace Viruzurive.BattleView.Effects.Templates;

/// <summary>
/// The effects of everything that helps a unit: healing, strength, luck, armour, elements, and the signs of the five peoples.
/// </summary>
internal static class Blessings
{
    /// <summary>The place in the drawing order just behind the unit that gets the effect.</summary>
    private const int Behind = 0;

    /// <summary>
    /// These must stay declared before All: static fields are initialised in textual order, and All
    /// copies both values into its layers, so below it they would still be (0, 0). Offsets are in
    /// the effect's units, so 2.2 means 220 world units at size 1.
    /// </summary>
    private static readonly Vector2 above = new(0, 2.2f),
        chest = new(0, .9f);

    /// <summary>
    /// Ids must be unique across all the tables that EffectBook merges. A modifier is added to the
    /// unit's drawing order less one: for a unit at 500 on a cell, Behind gives 499, -2 gives 497
    /// and -4 gives 495, which puts circles and cracks on the ground below waves and lights. A
    /// layer without a modifier goes to the fixed front index 30000, unless the spell's description
    /// asks for it to be drawn under the character.
    /// </summary>
    public static readonly EffectTemplate[] All =
    [
        new("cast-light", new(Standing("bless circle", .8f, 1)) { indexModifier = -2 }, new(Rising(8, .5f, "sparkle", "glint"))),
        new(
            "heal",
            [
                new(Standing("heal light", .7f, 1)) { indexModifier = Behind },
                new(Wave("heal wave", .5f, 1.3f)) { indexModifier = -2 },
                .. Around(9, "heal cross", "heart"),
            ]
        ),
        new("heal-wave", [new(Wave("heal wave", .6f, 1.8f)) { indexModifier = -2 }, .. Around(6, "heal cross")]),
        new(
            "bless",
            [
                new(Standing("bless light", .7f, 1)) { indexModifier = Behind },
                new(Standing("bless circle", .8f, 1)) { indexModifier = -4 },
                .. Around(7, "star", "sparkle"),
            ]
        ),
        new("might", [new(Wave("bless wave", .5f, 1.4f)) { indexModifier = -2 }, .. Around(8, "chevron up")]),
        new("moves", [new(Cloud(4, "dust")) { indexModifier = -2 }, .. Around(7, "chevron up", "feather")]),
        new("guard", [new(Standing("guard", .7f, 1)), .. Around(6, "glint", "sparkle")]),
        new(
            "hit-light",
            new(Standing("bless light", .5f, .9f)),
            new(Flash("impact", .25f, 1)) { at = chest },
            new(Burst(9, (2, 3.5f), "star", "sparkle")) { at = chest }
        ),
        new("stars", new(Wave("bless wave", .6f, 1.6f)) { indexModifier = -2 }, new(Rising(10, .5f, "star", "sparkle"))),
        new("bullet-star", new EffectLayer(Wake(45, "sparkle", "star") with { Size = (.4f, .9f) }), new EffectLayer(Missile("comet"))),
        new(
            "star-hit",
            new(Standing("bless light", .5f, 1.1f)),
            new(Flash("glint", .4f, 3)) { at = chest },
            new(Burst(14, (2.5f, 5), "star", "sparkle")) { at = chest },
            new(Wave("bless wave", .5f, 2)),
            new(Standing("scorch", 1, .7f)) { indexModifier = -4 }
        ),
        new(
            "token",
            new EffectLayer(Burst(7, (.8f, 1.6f), "sparkle") with { Size = (.18f, .34f), Gravity = default }) { at = new(0, .5f) }
        ),
        new(
            "elements",
            [new(Flash("glint", .5f, 2)) { at = new(0, 1), indexModifier = Behind }, .. Around(9, "ember", "drop", "leaf", "feather")]
        ),
        new(
            "stone-hug",
            [
                new(Standing("guard", .8f, 1.1f)),
                new(Standing("earth crack", 1, .9f)) { indexModifier = -4 },
                .. Around(9, "stone chip", "leaf", "heal cross"),
            ]
        ),
        new(
            "spring",
            [
                new(Standing("heal light", .8f, 1.1f)) { indexModifier = Behind },
                new(Standing("splash", .6f, 1)) { indexModifier = Behind },
                new(Wave("water wave", .6f, 1.6f)) { indexModifier = -2 },
                .. Around(12, "drop", "heal cross", "heart"),
            ]
        ),
        new(
            "mushrooms",
            [
                new(Standing("mushrooms", 1.1f, 1.1f)) { indexModifier = Behind },
                new(Wave("heal wave", .6f, 1.6f)) { indexModifier = -2 },
                .. Around(9, "heal cross", "heart"),
            ]
        ),
        new(
            "banner",
            [
                new(Standing("banner", 1.1f, 1)) { at = new(.7f, 0), indexModifier = Behind },
                new(Standing("bless circle", 1, 1.2f)) { indexModifier = -4 },
                .. Around(8, "star", "sparkle"),
            ]
        ),
        new("tailwind", [new(Standing("whirlwind", .7f, .9f)) { indexModifier = Behind }, .. Around(9, "feather", "chevron up")]),
        new("INTERNAL_LUCK", new(Burst(9, (1.5f, 3), "star", "sparkle")) { at = above }, new(Flash("halo", .8f, 1.4f)) { at = above }),
        new("INTERNAL_AVOID", new(Flash("miss", .45f, 1.6f)) { at = new(0, 1) }, new(Cloud(4, "dust"))),
        new("INTERNAL_REFILL", [new(Wave("bless wave", .5f, 1.3f)) { indexModifier = -2 }, .. Around(9, "chevron up", "feather")]),
        new("INTERNAL_FEAT", Sign("leaf"), new(Wave("heal wave", .6f, 1.8f)), new(Rising(10, .6f, "leaf", "sparkle"))),
        new("INTERNAL_NOMADS", Sign("feather"), new(Wave("bless wave", .6f, 1.8f)), new(Rising(10, .6f, "feather", "note"))),
        new(
            "INTERNAL_DAMNED",
            Sign("curse eye"),
            new(Wave("curse wave", .6f, 1.8f)),
            new(Rising(10, .6f, "blood drop", "curse flame") with { Size = (.5f, .9f) })
        ),
        new("INTERNAL_CHAMPIONS", Sign("star"), new(Wave("fire wave", .6f, 1.8f)), new(Rising(10, .6f, "star", "glint"))),
        new("INTERNAL_WISE", Sign("halo"), new(Wave("water wave", .6f, 1.8f)), new(Rising(10, .6f, "sparkle", "snowflake"))),
    ];

    /// <summary>
    /// Pictures that rise first behind the unit and then, smaller, in front of it. They end before the next gift comes and never hide the
    /// unit.
    /// </summary>
    private static EffectLayer[] Around(int count, params string[] pictures)
    {
        // Used both for the recipe and for the front layer's rate below, so the two stay in step.
        // The front layer's Delay is a separate literal with the same value and doesn't follow a
        // change here.
        const float Seconds = .25f;
        // The front layer copies this recipe, so it shares Life and Speed, and then replaces rate,
        // delay, size and area. Its rate is a third of count / Seconds: a count of 9 gives 9 / .25
        // / 3 = 12 a second. It has no modifier, which is what brings it in front of the unit.
        ParticleRecipe behind = Rising(count, Seconds, pictures) with { Life = (.45f, .65f), Speed = (2, 3), Area = new(.85f, .3f) };
        return
        [
            new(behind) { indexModifier = Behind },
            new(behind with { PerSecond = count / Seconds / 3, Delay = .25f, Size = (.45f, .75f), Area = new(.8f, .1f) }),
        ];
    }

    /// <summary>
    /// Builds the emblem that opens each of the five peoples' effects. The changes apply to a copy
    /// of the Flash recipe, so other flashes keep their own movement and growth. It sits at the
    /// same height as the luck effect and, having no modifier, is normally drawn in front of the
    /// unit.
    /// </summary>
    private static EffectLayer Sign(string picture) =>
        new(Flash(picture, .9f, 2.4f) with { Speed = .5f, Direction = 90, Growth = new(.3f, 1, 1.1f) }) { at = above };
}
