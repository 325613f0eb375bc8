/*
 * Builds the table of wind, lightning and music effects, each a name with its particle layers.
 * Gusts and hits are placed at chest height, while waves, dust and standing pictures keep the
 * layer's default place.
 */
using static Viruzurive.BattleView.Effects.Templates.Layers;

namespace Viruzurive.BattleView.Effects.Templates;

internal static class Winds
{
    /// <summary>
    /// Must stay above All, whose layers copy it as the table is filled.
    /// </summary>
    private static readonly Vector2 chest = new(0, .9f);

    /// <summary>
    /// The sparks of the first entry clear Burst's gravity, so they fly straight out and don't
    /// drop. "leap-away" squeezes 7 pictures into .25 s, a rate of 28 a second, and more than
    /// doubles their lowest speed to follow the jump. In "storm" the scorch stays 1.1 s, long after
    /// the lightning's .35 s.
    /// </summary>
    public static readonly EffectTemplate[] All =
    [
        new(
            "Internal/electric/electic_01",
            new(Flash("glint", .25f, .5f)),
            new(Burst(3, (.8f, 1.6f), "spark bolt", "sparkle") with { Size = (.4f, .7f), Gravity = default })
        ),
        new("cast-air", new(Flash("gust", .5f, 1.2f)) { at = chest }, new(Rising(7, .4f, "feather", "breeze"))),
        new("hit-air", new(Flash("gust", .45f, 1.5f)) { at = chest }, new(Burst(7, (2, 4), "feather", "leaf")) { at = chest }),
        new("gust", new(Standing("whirlwind", .8f, 1)), new(Burst(9, (2, 4), "leaf", "feather", "dust")), new(Wave("ripple", .6f, 2))),
        new(
            "storm",
            new(Standing("lightning", .35f, 1.1f)),
            new(Flash("glint", .3f, 3)) { at = chest },
            new(Burst(8, (2, 4), "spark bolt", "sparkle")),
            new(Standing("scorch", 1.1f, .6f)) { indexModifier = -4 }
        ),
        new("notes", new EffectLayer(Rising(8, .7f, "note", "sparkle"))),
        new(
            "hit-note",
            new(Flash("impact", .25f, .9f)) { at = chest },
            new(Burst(8, (1.5f, 3), "note", "sparkle")) { at = chest },
            new(Wave("ripple", .5f, 1.6f))
        ),
        new("horn", new(Wave("bless wave", .6f, 2)), new(Rising(9, .6f, "note", "chevron up"))),
        new("leap-away", new(Cloud(6, "dust")), new(Rising(7, .25f, "leaf", "feather") with { Speed = (2, 3) })),
        new("leap-here", new(Cloud(6, "dust")), new(Wave("earth wave", .4f, 1.2f)), new(Burst(7, (1.5f, 3), "leaf", "feather"))),
    ];
}
