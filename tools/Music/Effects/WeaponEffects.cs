/*
 * Lists weapon sounds by name and lays out each one as a few layers on a Sketch. Reading All only
 * pairs names with methods; a layout is made when the delegate in an Effect is called with a
 * sketch. The methods keep no state of their own, and what varies comes from draws on the sketch.
 * Swing and Flight take their figures from the list, so one layout serves several names.
 */
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Effects;

/// <summary>The sounds of steel, wood and bows. They are clear but never cruel, as in a storybook.</summary>
public static class WeaponEffects
{
    /// <summary>
    /// Each read builds the list again, so two reads don't give the same Effect objects.
    /// </summary>
    public static IEnumerable<Effect> All =>
        [
            new("swing", sketch => Swing(sketch, 0.24, 700, 2500), Variations: 3, Quieter: 3),
            new("swing-heavy", sketch => Swing(sketch, 0.36, 300, 1300), Variations: 3, Quieter: 2),
            new("bow", Bow, Variations: 3, Quieter: 2),
            new(
                "throw",
                sketch =>
                {
                    Swing(sketch, 0.3, 420, 1500);
                    sketch.Burst(0.02, 0.02, 500, 0.8, 0.25);
                },
                Variations: 2,
                Quieter: 3
            ),
            new("flight-arrow", sketch => Flight(sketch, 0.3, 2400, 1500, 3), Variations: 2, Quieter: 5),
            new("flight-heavy", sketch => Flight(sketch, 0.4, 800, 450, 1.6), Variations: 2, Quieter: 4),
            new("hit-plain", Plain, Variations: 3),
            new("hit-sword", Sword, Variations: 3),
            new("hit-axe", Axe, Variations: 3),
            new("hit-hammer", Hammer, Variations: 3),
            new("hit-spear", Spear, Variations: 3),
            new("hit-claw", Claw, Variations: 3),
            new("hit-arrow", Arrow, Variations: 3),
            new("hit-stone", Stone, Variations: 3),
        ];

    private static void Swing(Sketch sketch, double seconds, double from, double to)
    {
        // One draw rules both time and height: at 1.1 a swing of 0.24 seconds lasts 0.264 and
        // climbs to 2273 instead of 2500, so a slower swing is also a lower one.
        double pace = sketch.Between(0.9, 1.1);
        sketch.Wind(0, seconds * pace, from, to / pace, 1.4, 0.6, 0.6);
        // Runs back from the top while the first wind still blows. At pace 1 and 0.24 seconds it
        // lasts from 0.144 to 0.264, a little beyond the end of the first.
        sketch.Wind(0.6 * seconds * pace, 0.5 * seconds, to, from, 1, 0.25, 0.1);
        sketch.Hall = 6;
    }

    private static void Bow(Sketch sketch)
    {
        sketch.Crackle(0, 0.1, 6, 500, 1200, 0.2); // the wood bends
        // Pluck, slide and burst share the time 0.1, where the crackle ends; shift them together
        // or the release falls apart.
        sketch.Play("Pizzicato", 0.1, sketch.Take("D3", "E3", "B2"), 0.06, 0.5);
        sketch.Slide(0.1, 0.06, 330, 140, 0.4);
        sketch.Burst(0.1, 0.02, 1500, 0.7, 0.3);
        sketch.Wind(0.11, 0.16, 1800, 2600, 2.5, 0.35, 0.2);
        sketch.Hall = 6;
    }

    private static void Flight(Sketch sketch, double seconds, double from, double to, double quality)
    {
        // Both ends get the same factor, so the glide keeps its ratio: 2400 to 1500 stays a fall
        // to 0.625.
        double pitch = sketch.Between(0.92, 1.08);
        sketch.Wind(0, seconds, from * pitch, to * pitch, quality, 0.7, 0.5, 0.3);
        sketch.Hall = 8;
    }

    private static void Plain(Sketch sketch)
    {
        sketch.Thump(0, 0.14, sketch.Between(95, 120), 0.9);
        sketch.Burst(0, 0.014, sketch.Between(500, 750), 0.7, 0.7);
        sketch.Hall = 8;
    }

    private static void Sword(Sketch sketch)
    {
        // Drawn once for both blades, so the second rings 1.26 times higher, four semitones,
        // whichever note is taken.
        double frequency = Pitch.Frequency(sketch.Take("D6", "E6", "B5"));
        sketch.Burst(0, 0.012, 2400, 0.8, 0.6);
        sketch.Strike(0, Material.Blade, frequency, 0.16, -0.2);
        sketch.Strike(0.018, Material.Blade, frequency * 1.26, 0.08, 0.2);
        sketch.Thump(0, 0.1, 130, 0.45);
        sketch.Wind(0.01, 0.16, 3000, 1200, 1.2, 0.3, 0.05);
        sketch.Hall = 12;
    }

    private static void Axe(Sketch sketch)
    {
        sketch.Thump(0, 0.16, sketch.Between(85, 100), 0.9);
        sketch.Strike(0, Material.Plank, sketch.Between(230, 290), 0.7);
        sketch.Strike(0.003, Material.Anvil, sketch.Between(1100, 1400), 0.1);
        sketch.Crackle(0.01, 0.12, 9, 900, 2800, 0.35);
        sketch.Hall = 9;
    }

    private static void Hammer(Sketch sketch)
    {
        sketch.Thump(0, 0.26, sketch.Between(62, 74), 1);
        sketch.Strike(0.002, Material.Plate, Pitch.Frequency(sketch.Take("F#4", "A4", "E4")), 0.2);
        sketch.Burst(0, 0.02, 700, 0.6, 0.6);
        sketch.Scatter(0.05, 0.2, 4, Material.Stone, 500, 1200, 0.2);
        sketch.Hall = 12;
    }

    private static void Spear(Sketch sketch)
    {
        // The rush of air ends at 0.07, just after the hit begins at 0.06; the three layers of the
        // hit must move with it.
        sketch.Wind(0, 0.07, 1600, 3000, 1.6, 0.4, 0.9);
        sketch.Burst(0.06, 0.01, 1500, 1, 0.7);
        sketch.Thump(0.06, 0.1, sketch.Between(120, 150), 0.7);
        sketch.Strike(0.062, Material.Plank, sketch.Between(420, 520), 0.35);
        sketch.Hall = 8;
    }

    private static void Claw(Sketch sketch)
    {
        // The scratches start at 0, 0.028 and 0.056, and their last argument goes from -0.5
        // through 0 to 0.5.
        for (int claw = 0; claw < 3; claw++)
            sketch.Wind(0.028 * claw, 0.11, sketch.Between(1500, 1900), 3200, 1.8, 0.5, 0.3, 0.5, 0.5 * claw - 0.5);
        sketch.Thump(0.05, 0.1, 115, 0.6);
        sketch.Crackle(0.03, 0.1, 12, 1200, 3500, 0.25);
        sketch.Hall = 8;
    }

    private static void Arrow(Sketch sketch)
    {
        sketch.Strike(0, Material.Plank, sketch.Between(330, 410), 0.7);
        sketch.Thump(0, 0.08, 140, 0.6);
        // The last argument falls from 0.16 to 0.04 over five strikes; a seventh would make it
        // negative, so change count and step together.
        for (int quiver = 0; quiver < 5; quiver++)
            sketch.Strike(0.03 + 0.022 * quiver, Material.Wood, 250, 0.16 - 0.03 * quiver);
        sketch.Hall = 7;
    }

    private static void Stone(Sketch sketch)
    {
        sketch.Thump(0, 0.18, sketch.Between(75, 95), 0.9);
        sketch.Strike(0, Material.Stone, sketch.Between(300, 380), 0.9);
        sketch.Scatter(0.03, 0.35, 8, Material.Stone, 380, 1100, 0.5);
        sketch.Hall = 11;
    }
}
