/*
 * Builds the table of water and ice effects, each a name with layers from the Layers factories,
 * adjusted in place where a movement, height or start time must differ.
 */
using static Viruzurive.BattleView.Effects.Templates.Layers;

namespace Viruzurive.BattleView.Effects.Templates;

internal static class Waters
{
    /// <summary>
    /// "rain" is timed by its fall: drops start 3 up and sink at 4 to 5 a second, so they need .6
    /// to .75 s to come down. The ripple and the healing crosses therefore wait .5 s, or they would
    /// show before the rain arrives.
    /// </summary>
    public static readonly EffectTemplate[] All =
    [
        new("cast-water", new(Wave("water wave", .5f, 1.2f)) { indexModifier = -2 }, new(Rising(9, .4f, "drop"))),
        new("wave-swap", new(Standing("breaker", .7f, 1.1f)), new(Burst(10, (2, 4), "drop", "spray")), new(Wave("water wave", .6f, 1.8f))),
        new(
            "anchor",
            new(Standing("anchor", .9f, 1)),
            new(Standing("splash", .5f, 1)),
            new(Burst(10, (2, 4), "drop")),
            new(Wave("water wave", .5f, 1.7f)) { indexModifier = -2 }
        ),
        new("held-breath", new(Standing("air bubble", 1.3f, 1.1f)), new(Wave("ripple", .6f, 1.6f)), new(Rising(8, .8f, "drop"))),
        new(
            "rain",
            new(Sinking(26, .8f, "drop") with { Speed = (4, 5), Area = new(1, .5f), Size = (.6f, .9f) }) { at = new(0, 3) },
            new(Wave("ripple", .5f, 1.2f, .5f)),
            new(Rising(5, .6f, "heal cross") with { Delay = .5f })
        ),
        new(
            "frost",
            new(Standing("ice block", 1, .9f)),
            new(Standing("frost", 1.2f, 1)) { indexModifier = -4 },
            new(Burst(9, (1, 2.5f), "snowflake", "ice shard")) { at = new(0, .8f) }
        ),
    ];
}
