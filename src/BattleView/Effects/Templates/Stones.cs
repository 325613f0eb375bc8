/*
 * Builds the table of earth, plant and dust effects, each a name with its particle layers. Most
 * layers are Layers recipes used as they come; "step" and "shroud" rework Cloud almost wholly,
 * since one must be barely seen and the other must cover a wide patch.
 */
using static Viruzurive.BattleView.Effects.Templates.Layers;

namespace Viruzurive.BattleView.Effects.Templates;

internal static class Stones
{
    /// <summary>
    /// "step" swaps Cloud's colours for three, so its dust reaches only .6 opacity halfway through
    /// its life and never hides the feet. In "drum" the second wave starts .18 s after the first
    /// and both last .45 s, so the beat is over after .63 s.
    /// </summary>
    public static readonly EffectTemplate[] All =
    [
        new("cast-earth", new(Wave("earth wave", .5f, 1.2f)) { indexModifier = -2 }, new(Rising(8, .4f, "stone chip", "leaf"))),
        new("bullet-acorn", new EffectLayer(Wake(20, "leaf") with { Size = (.6f, 1) }), new EffectLayer(Missile("acorn", 1.3f, 300))),
        new(
            "hit-earth",
            new(Standing("stone spike", .7f, 1)),
            new(Standing("earth crack", 1.2f, 1)) { indexModifier = -4 },
            new(Burst(9, (2, 4), "stone chip")),
            new(Cloud(4, "dust"))
        ),
        new(
            "thorns",
            new(Standing("roots", .9f, 1.1f)),
            new(Standing("vine", .9f, 1.1f)),
            new(Burst(8, (1.5f, 3), "leaf")),
            new(Wave("earth wave", .4f, 1.2f))
        ),
        new(
            "drum",
            new(Wave("earth wave", .45f, 2)),
            new(Wave("bless wave", .45f, 2, .18f)),
            new(Burst(8, (1.5f, 2.5f), "stone chip", "dust"))
        ),
        new(
            "step",
            new EffectLayer(
                Cloud(2, "dust") with
                {
                    Life = (.3f, .5f),
                    Speed = (.2f, .6f),
                    Size = (.4f, .7f),
                    Area = new(.4f, .05f),
                    Colours = [new(1, 1, 1, 0), new(1, 1, 1, .6f), new(1, 1, 1, 0)],
                }
            )
            {
                // Far below the -4 of the earth crack, so footstep dust keeps clear of the other
                // layers' indices.
                indexModifier = -15,
            }
        ),
        new(
            "shroud",
            new EffectLayer(
                Cloud(32, "dust") with
                {
                    Life = (.48f, .62f),
                    Speed = (.1f, .6f),
                    Direction = (0, 360),
                    Area = new(1.45f, .42f),
                    Size = (.9f, 1.4f),
                    Growth = new(.5f, 1, 1.1f),
                }
            )
            {
                // All 32 clouds start at once and live at most .62 s, so the shroud closes and
                // clears quickly. They drift in every direction, where Cloud alone sends them only
                // sideways and up.
                at = new(0, -.04f),
            }
        ),
        new("ground", new EffectLayer(Cloud(6, "dust") with { Size = (.5f, .9f), Area = new(.7f, .15f) })),
    ];
}
