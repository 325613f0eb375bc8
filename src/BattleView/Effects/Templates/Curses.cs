/*
 * Builds the table of dark, poison and misfortune effects, each a name with one or more particle
 * layers. Every layer takes a recipe from the Layers factories, changes single values through
 * "with" where the standard movement doesn't suit, and may add a place or an index modifier. The
 * order of the static fields matters, because the table reads chest while it is being filled.
 */
using Viruzurive.Engine.Particles;
using static Viruzurive.BattleView.Effects.Templates.Layers;

namespace Viruzurive.BattleView.Effects.Templates;

internal static class Curses
{
    /// <summary>
    /// Height for pictures that belong on the body; it must be declared before All, which would
    /// otherwise copy (0, 0) into its layers.
    /// </summary>
    private static readonly Vector2 chest = new(0, .9f);

    /// <summary>
    /// Rising turns a count and a time into a rate: "cast-dark" asks for 7 in .4 s, which gives
    /// 17.5 a second besides one at the start. "poison" replaces that rate with 2.2 a second, drops
    /// the first picture and loops, so it goes on as a slow trickle. The sinking pictures of
    /// "unlucky" and "tired" start at 2 and 1.8, because they move downwards from there. In
    /// "chained" the second chain is turned by 90 degrees and comes .08 s later, so the two cross.
    /// </summary>
    public static readonly EffectTemplate[] All =
    [
        new(
            "cast-dark",
            new(Wave("curse wave", .5f, 1.2f)) { indexModifier = -2 },
            new(Rising(7, .4f, "curse flame") with { Size = (.3f, .6f) })
        ),
        new(
            "bullet-dark",
            new EffectLayer(Wake(35, "curse flame", "curse cloud") with { Size = (.25f, .5f) }),
            new EffectLayer(Missile("curse orb", 1.2f))
        ),
        new(
            "hit-dark",
            new(Flash("curse eye", .6f, 1.5f)) { at = chest },
            new(Wave("curse wave", .5f, 1.7f)),
            new(Cloud(5, "curse cloud")) { at = chest }
        ),
        new("hit-ink", new(Burst(12, (2, 4), "blood drop")) { at = chest }, new(Flash("claws", .35f, 1.2f)) { at = chest }),
        new(
            "drained",
            new(Rising(9, .5f, "blood drop") with { Speed = (1.4f, 2.4f) }) { at = new(0, .4f) },
            new(Wave("curse wave", .4f, 1.2f))
        ),
        new(
            "soul-flame",
            new(Rising(8, .6f, "curse flame") with { Billboard = Billboard.Vertical, Size = (.5f, 1) }),
            new(Cloud(4, "curse cloud")) { at = chest }
        ),
        new("bullet-flask", new EffectLayer(Missile("poison flask", 1.2f, 500)), new EffectLayer(Wake(12, "bubble"))),
        new(
            "hit-poison",
            new(Cloud(7, "poison cloud")) { at = new(0, .5f) },
            new(Rising(8, .6f, "bubble")),
            new(Wave("poison wave", .5f, 1.5f))
        ),
        new(
            "poison",
            new EffectLayer(Rising(1, .5f, "bubble", "skull") with { Burst = 0, PerSecond = 2.2f, Loops = true, Size = (.5f, .8f) })
        ),
        new(
            "unlucky",
            new EffectLayer(Sinking(7, .6f, "chevron down")) { at = new(0, 2) },
            new(Cloud(4, "curse cloud")) { at = new(0, 1.8f) }
        ),
        new("tired", new EffectLayer(Sinking(6, .6f, "chevron down", "sleep")) { at = new(0, 1.8f) }),
        new(
            "chained",
            new(Flash("chain", .8f, 1.5f)) { at = chest },
            new(Flash("chain", .8f, 1.5f) with { Turn = 90, Delay = .08f }) { at = chest }
        ),
        new(
            "last-candle",
            new(Standing("curse flame", 1, 1.7f)),
            new(Wave("curse wave", .7f, 2.2f)),
            new(Rising(6, .7f, "skull", "curse flame") with { Size = (.5f, .9f) })
        ),
        new(
            "bell",
            new(Wave("curse wave", .5f, 2)),
            new(Wave("bless wave", .5f, 2, .2f)),
            new(Rising(5, .6f, "note")),
            new(Flash("bell", .9f, 1.1f) with { Turn = (-14, 14) }) { at = new(0, 2) }
        ),
    ];
}
