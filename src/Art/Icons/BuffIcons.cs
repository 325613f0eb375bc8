/*
 * Puts signs from the other icon classes on a coloured tile, so that a state looks like the stat
 * or element it concerns. All makes an "up" and a "down" icon from each entry of stats and adds
 * the states that have no direction. Each of them ends in Draw, which paints the tile, the
 * shrunken sign and, for a stat, an arrow over its right side.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Effects;

namespace Viruzurive.Art.Icons;

/// <summary>What a fighter is under: a stat with an arrow, up on cream and down on violet, or what holds and hurts him.</summary>
internal static class BuffIcons
{
    private static readonly SKColor more = SKColor.Parse("#F6E0AE"), less = SKColor.Parse("#8E62C4"), harm = SKColor.Parse("#A8404A"),
        help = SKColor.Parse("#4A86C4");

    /// <summary>
    /// All reads this array while the class is being set up, so it must stand above All. A new
    /// entry yields two icons, such as "luck up" and "luck down".
    /// </summary>
    private static readonly (string Name, Action<Pen> Draw)[] stats =
    [
        ("health", ElementIcons.Health), ("might", StatIcons.DrawMight), ("armor", StatIcons.DrawArmor), ("luck", StatIcons.DrawLuck),
        ("dexterity", StatIcons.DrawDexterity),
        ("speed", StatIcons.DrawSpeed), ("regeneration", StatIcons.DrawRegeneration), ("intelligence", StatIcons.DrawIntelligence),
        ("moves", ElementIcons.Moves),
    ];

    public static readonly Icon[] All =
    [
        .. stats.SelectMany(stat => (Icon[])[new($"{stat.Name} up", pen => Draw(pen, more, stat.Draw, 1)),
            new($"{stat.Name} down", pen => Draw(pen, less, stat.Draw, -1))]),
        new("poisoned", pen => Draw(pen, SKColor.Parse("#6E9A34"), PoisonEffects.Skull)), new("burning", pen => Draw(pen, harm, ElementIcons.Fire)),
        new("frozen", pen => Draw(pen, help, WaterEffects.Snowflake)),
        new("asleep", pen => Draw(pen, SKColor.Parse("#4A5590"), PoisonEffects.Sleep)),
        new("rooted", pen => Draw(pen, SKColor.Parse("#6E5A3E"), ElementIcons.Earth)), new("guarded", pen => Draw(pen, help, StatIcons.DrawArmor)),
        new("cursed", pen => Draw(pen, less, inner => inner.Placed(0, 0, () => PoisonEffects.Eye(inner), .62f))),
        new("bleeding", pen => Draw(pen, harm, inner => inner.Placed(0, 0, () => PoisonEffects.Blood(inner), 1.2f))),
    ];

    /// <summary>
    /// The sign of way chooses the arrow: 1 is up, -1 down, and 0 leaves it out. It also serves as
    /// the vertical scale that turns the arrow over, so other values would stretch it.
    /// </summary>
    private static void Draw(Pen pen, SKColor ground, Action<Pen> sign, int way = 0)
    {
        pen.Pieces((Shapes.Box(-15.4f, -15.4f, 30.8f, 30.8f, 7), ground));
        // With an arrow the sign moves 2.6 to the left and shrinks from .7 to .66 to make room.
        pen.Placed(way == 0 ? 0 : -2.6f, way == 0 ? 0 : 1, () => sign(pen), way == 0 ? .7f : .66f);
        if (way == 0) return;
        Shape arrow = ((Shape)"0,-8! 8,.6! 3.6,.6! 3.6,8! -3.6,8! -3.6,.6! -8,.6!").Scaled(1, way);
        pen.Placed(10, way > 0 ? -7 : 8, () => pen.Inked(ink => ink.Surface(arrow, way > 0 ? "#4FB06A" : "#E4D0FF", 2, line: 0), 2.2f));
    }
}
