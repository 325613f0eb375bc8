using static Viruzurive.BattleView.Effects.Templates.Layers;

namespace Viruzurive.BattleView.Effects.Templates;

/// <summary>All that helps: healing, strength, luck, armour, elements, and the signs of the five peoples.</summary>
internal static class Blessings
{
    private static readonly Vector2 above = new(0, 2.2f),
        chest = new(0, .9f);

    public static readonly EffectTemplate[] All =
    [
        new("cast-light", new(Standing("bless circle", .8f, 1)) { indexModifier = -2 }, new(Rising(8, .5f, "sparkle", "glint"))),
        new(
            "heal",
            new(Standing("heal light", .9f, 1)),
            new(Wave("heal wave", .6f, 1.3f)) { indexModifier = -2 },
            new(Rising(9, .7f, "heal cross", "heart"))
        ),
        new("heal-wave", new(Wave("heal wave", .6f, 1.8f)), new(Rising(6, .6f, "heal cross"))),
        new(
            "bless",
            new(Standing("bless light", .8f, 1)),
            new(Standing("bless circle", 1, 1)) { indexModifier = -4 },
            new(Rising(7, .6f, "star", "sparkle"))
        ),
        new("might", new(Wave("bless wave", .5f, 1.4f)), new(Rising(8, .6f, "chevron up"))),
        new("moves", new(Cloud(4, "dust")), new(Rising(7, .5f, "chevron up", "feather"))),
        new("guard", new(Standing("guard", .9f, 1)), new(Rising(6, .5f, "glint", "sparkle"))),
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
            new(Rising(10, .7f, "ember", "drop", "leaf", "feather") with { Size = (1, 1.6f) }),
            new(Flash("glint", .5f, 2)) { at = new(0, 1) }
        ),
        new(
            "stone-hug",
            new(Standing("guard", 1, 1.1f)),
            new(Standing("earth crack", 1.2f, .9f)) { indexModifier = -4 },
            new(Rising(9, .7f, "stone chip", "leaf", "heal cross"))
        ),
        new(
            "spring",
            new(Standing("heal light", 1, 1.1f)),
            new(Standing("splash", .6f, 1)),
            new(Wave("water wave", .6f, 1.6f)),
            new(Rising(12, .8f, "drop", "heal cross", "heart"))
        ),
        new(
            "mushrooms",
            new(Standing("mushrooms", 1.2f, 1.1f)),
            new(Wave("heal wave", .6f, 1.6f)) { indexModifier = -2 },
            new(Rising(9, .7f, "heal cross", "heart"))
        ),
        new(
            "banner",
            new(Standing("banner", 1.2f, 1)) { at = new(.7f, 0) },
            new(Standing("bless circle", 1, 1.2f)) { indexModifier = -4 },
            new(Rising(8, .6f, "star", "sparkle"))
        ),
        new("tailwind", new(Standing("whirlwind", .8f, .9f)), new(Rising(9, .6f, "feather", "chevron up"))),
        new("INTERNAL_LUCK", new(Burst(9, (1.5f, 3), "star", "sparkle")) { at = above }, new(Flash("halo", .8f, 1.4f)) { at = above }),
        new("INTERNAL_AVOID", new(Flash("miss", .45f, 1.6f)) { at = new(0, 1) }, new(Cloud(4, "dust"))),
        new("INTERNAL_REFILL", new(Wave("bless wave", .5f, 1.3f)), new(Rising(9, .5f, "chevron up", "feather"))),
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

    private static EffectLayer Sign(string picture) =>
        new(Flash(picture, .9f, 2.4f) with { Speed = .5f, Direction = 90, Growth = new(.3f, 1, 1.1f) }) { at = above };
}
