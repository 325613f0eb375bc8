/*
 * Holds the scenes of healing, strengthening and moving spells, and the helper for pictures of a
 * stat that changes. SpellBook collects the list and runs an entry's action when its picture is
 * drawn. Most of the stat spells here differ only in the icon they pass to Raise, which
 * HarmingSpells calls as well with a falling arrow. Whatever an action draws first ends up at the
 * back.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Effects;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Spells;

/// <summary>The pictures of spells that help: healing, strengthening, moving.</summary>
internal static class HelpingSpells
{
    /// <summary>
    /// These stand above All because initialisers run in the order of the text and the entries
    /// store the colours by value.
    /// </summary>
    private static readonly SKColor green = SKColor.Parse("#3E8062"),
        gold = SKColor.Parse("#B07A30"),
        blue = SKColor.Parse("#3F5FA8");

    // csharpier-ignore
    public static readonly SpellPicture[] All =
    [
        new("heal", green, pen =>
        {
            pen.Put(ElementIcons.Health, 0, 4, 1.7f);
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-28, -24, 1), (26, -28, 1.2f), (32, 18, .8f)])
                pen.Put("heal cross", x, y, size);
        }),
        new("heal all", green, pen =>
        {
            // The three signs leave a gap around the middle, where the cross is laid over their
            // inner edges.
            foreach ((float x, float y) in ((float, float)[])[(0, -20), (-22, 14), (22, 14)])
                pen.Put(ElementIcons.Health, x, y, .95f);
            pen.Put("heal cross", 0, 4, 1);
        }),
        new("regeneration", green, pen => pen.Put(StatIcons.DrawRegeneration, 0, 0, 2.1f)),
        new("holy light", gold, pen =>
        {
            pen.Put("bless light", 0, 40, .5f);
            pen.Put("sparkle", 0, -4, 2.4f);
        }),
        new("revive", gold, pen =>
        {
            // Light, helmet, halo: the halo must follow the helmet to lie in front of it where
            // they meet.
            pen.Put("bless light", 0, 44, .48f);
            pen.Put(ThingIcons.DrawHelmet, 0, 10, 1.4f);
            pen.Put("halo", 0, -26, .84f);
        }),
        new("cleanse", blue, pen =>
        {
            pen.Put("drop", 0, 4, 3);
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-26, -12, 1.2f), (26, -20, 1), (24, 20, 1.3f)])
                pen.Put("sparkle", x, y, size);
        }),
        new("strength", gold, pen => Raise(pen, StatIcons.DrawMight, up: true)),
        new("armour", blue, pen => Raise(pen, StatIcons.DrawArmor, up: true)),
        new("luck", green, pen => Raise(pen, StatIcons.DrawLuck, up: true)),
        new("wisdom", blue, pen => Raise(pen, StatIcons.DrawIntelligence, up: true)),
        new("speed", gold, pen => Raise(pen, StatIcons.DrawSpeed, up: true)),
        new("war horn", gold, pen => pen.Put(PeopleIcons.DrawHorn, -2, 2, 2)),
        new("guard", blue, pen =>
        {
            // The helmet goes first, so the guard piece stands before it like a cover.
            pen.Put(ThingIcons.DrawHelmet, 0, 8, 1.4f);
            pen.Put("guard", 0, 42, .54f);
        }),
        new("teleport", SKColor.Parse("#5A4A9E"), pen =>
        {
            // The lower wave is drawn first, then the one 14 above it, and the helmet covers both.
            foreach (float y in (float[])[30, 16])
                pen.Put("curse wave", 0, y, .46f);
            pen.Put(ThingIcons.DrawHelmet, 0, -4, 1.3f);
            foreach ((float x, float y) in ((float, float)[])[(-28, -16), (28, -22), (30, 8)])
                pen.Put("sparkle", x, y, .9f);
        }),
        new("swap", blue, pen => pen.Put(ActionIcons.DrawSwap, 0, 0, 2)),
        new("soup", green, pen =>
        {
            // The steam precedes the bowl, which hides whatever of it reaches below the rim.
            foreach ((float x, float size) in ((float, float)[])[(-14, .5f), (12, .62f)])
                pen.Put("breeze", x, -22, size, 76);
            pen.Inked(
                ink =>
                {
                    // The bowl's upper edge runs from -32 to 32 at y = 2. The soup's oval has the
                    // same middle and half width, so the two meet at the rim; change them
                    // together.
                    ink.Surface("-32,2! 32,2! 26,26 10,34! -10,34! -26,26", "#B98452", 6, 3, 0);
                    ink.Surface(Shapes.Oval(0, 2, 32, 9), "#F2B84A", 3, 0, 0);
                },
                2.6f
            );
            // The cross and the mushroom sit close to y = 2, the level of the soup, and are drawn
            // after it to float on top.
            pen.Put("heal cross", -10, 1, .8f);
            pen.Put(inner => SignEffects.Mushroom(inner), 12, 6, .42f, 14);
        }),
        new("potion", blue, pen =>
        {
            pen.Put(ThingIcons.DrawPotion, 0, 2, 2.1f, 10);
            pen.Put("heal cross", 28, -22, 1);
        }),
        new("banner", gold, pen =>
        {
            pen.Put("bless wave", 0, 30, .5f);
            pen.Put(ThingIcons.DrawFlag, 0, 0, 2.1f);
        }),
        new("gather", SKColor.Parse("#6A5A4A"), pen =>
        {
            // One element in each quarter, about 16 from both axes, so that signs of size .8 share
            // the field evenly.
            pen.Put(ElementIcons.Fire, -16, -14, .8f);
            pen.Put(ElementIcons.Air, 17, -16, .8f);
            pen.Put(ElementIcons.Earth, -17, 17, .8f);
            pen.Put(ElementIcons.Water, 16, 16, .8f);
        }),
    ];

    /// <summary>The sign of a stat, and an arrow that says whether it rises or falls.</summary>
    public static void Raise(Pen pen, Action<Pen> stat, bool up)
    {
        // The sign is moved 6 to the left to make room for the arrow at 28.
        pen.Put(stat, -6, 2, 1.7f);
        // A rising arrow stands high, at -16, and a falling one low, at 18, so the place tells the
        // direction as well as the shape.
        pen.Put(up ? "chevron up" : "chevron down", 28, up ? -16 : 18, .84f);
    }
}
