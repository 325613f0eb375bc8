/*
 * Draws the sounds of spells as recipes: All pairs each name with a static method, which puts
 * instrument notes and synthetic strokes on the Sketch it is given. Hall and Seconds are read only
 * when the sketch is finished, so a recipe may set them after its strokes. Variety comes from two
 * sources: Take picks by the number of the variation, while Between draws from a random source
 * seeded with the sketch's name and variation. The same sketch therefore repeats its values, as
 * long as the order of the draws stays the same.
 */
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Effects;

/// <summary>The sounds of spells that don't belong to an element: they heal, bless, curse, harden, and move things about.</summary>
public static class PowerEffects
{
    /// <summary>
    /// The first number after a method is its count of variations, and it matches the choices that
    /// the recipe hands to Take. Take wraps round by remainder: with a count of 3 and two choices,
    /// variation 2 would repeat the pick of variation 0.
    /// </summary>
    public static IEnumerable<Effect> All =>
        [
            new("cast-life", LifeCast, 2, 1),
            new("hit-life", Heal, 3),
            new("cast-light", LightCast, 2, 1),
            new("hit-light", LightHit, 3),
            new("flight-light", LightFlight, 2, 4),
            new("cast-dark", DarkCast, 2),
            new("flight-dark", DarkFlight, 2, 3),
            new("hit-dark", DarkHit, 3),
            new("cast-steel", SteelCast, 2, 1),
            new("hit-steel", SteelHit, 2),
            new("cast-arcane", ArcaneCast, 2),
            new("flight-arcane", ArcaneFlight, 2, 4),
            new("hit-arcane", ArcaneHit, 3),
            new("cast-plain", Plain, 2, 2),
        ];

    private static void LifeCast(Sketch sketch)
    {
        sketch.Run("Harp", 0, 0.07, 1, 0.5, "D4", sketch.Take("F#4", "A4"), "B4", "D5", "F#5");
        sketch.Wind(0, 0.8, 500, 1200, 1.2, 0.2, 0.7);
        sketch.Hall = 35;
        // The fifth harp note starts at 4 * 0.07 = 0.28 and lasts a second, so it ends at 1.28,
        // just before the cut.
        sketch.Seconds = 1.3;
    }

    private static void Heal(Sketch sketch)
    {
        // Take has to be given its type here, because a bare collection expression has none from
        // which it could be inferred.
        sketch.Run(
            "Harp",
            0,
            0.06,
            1.2,
            0.5,
            sketch.Take<string[]>(
                ["D4", "A4", "D5", "E5", "F#5", "A5", "D6"],
                ["B3", "F#4", "B4", "D5", "E5", "F#5", "B5"],
                ["A3", "E4", "A4", "B4", "E5", "F#5", "A5"]
            )
        );
        // Harp, choir and celesta pick by the same variation, so the three lists must keep the
        // same order: variation 1 joins the harp run from B3 to the chord B3, D4, F#4 and to the
        // celesta's F#6.
        foreach (string note in sketch.Take<string[]>(["D4", "F#4", "A4"], ["B3", "D4", "F#4"], ["A3", "E4", "B4"]))
            sketch.Play("Choir", 0.05, note, 0.8, 0.45);
        // The seventh harp note starts at 6 * 0.06 = 0.36, so this one crowns the run instead of
        // covering it.
        sketch.Play("Celesta", 0.45, sketch.Take("A6", "F#6", "E6"), 0.8, 0.4);
        sketch.Hall = 40;
        sketch.Seconds = 2.3;
    }

    private static void LightCast(Sketch sketch)
    {
        foreach (string note in new[] { "A4", "D5", "F#5" })
            sketch.Play("Choir", 0, note, 0.8, 0.55);
        sketch.Run("Celesta", 0.1, 0.1, 0.7, 0.4, "F#5", "A5", sketch.Take("D6", "E6"));
        sketch.Hall = 40;
        sketch.Seconds = 1.4;
    }

    private static void LightFlight(Sketch sketch)
    {
        // Six sparks cross from place -0.75 to 0.75 while their pitch climbs from 1 to 1.625 times
        // the chosen note.
        for (int spark = 0; spark < 6; spark++)
            sketch.Strike(
                0.05 * spark,
                Material.Glass,
                Pitch.Frequency(sketch.Take("D6", "E6")) * (1 + 0.125 * spark),
                0.1,
                0.3 * spark - 0.75
            );
        sketch.Wind(0, 0.4, 1200, 2400, 2, 0.3, 0.5);
        sketch.Hall = 25;
    }

    private static void LightHit(Sketch sketch)
    {
        sketch.Run("Glockenspiel", 0, 0.05, 0.9, 0.5, sketch.Take<string[]>(["D6", "A6", "D7"], ["E6", "B6", "E7"], ["F#6", "A6", "B6"]));
        foreach (string note in sketch.Take<string[]>(["D4", "A4", "F#5"], ["E4", "B4", "D5"], ["B3", "F#4", "D5"]))
            sketch.Play("Choir", 0, note, 0.6, 0.55);
        sketch.Play("Harp", 0, sketch.Take("D4", "E4", "B3"), 1, 0.7);
        sketch.Hall = 40;
        sketch.Seconds = 1.8;
    }

    private static void DarkCast(Sketch sketch)
    {
        sketch.Wind(0, 0.9, 120, 466.2, 4, 0.9, 0.9, 0.3);
        sketch.Wind(0, 0.9, 900, 300, 2, 0.25, 0.8, 0.7);
        // Over B2 the first variation sets a tritone, F3, and the second a minor third, D3.
        foreach (string note in new[] { "B2", sketch.Take("F3", "D3") })
            sketch.Play("Choir", 0, note, 0.8, 0.7);
        sketch.Hall = 35;
        sketch.Seconds = 1.3;
    }

    private static void DarkFlight(Sketch sketch)
    {
        sketch.Wind(0, 0.5, 700, sketch.Between(280, 340), 3.5, 0.8, 0.5, 0.5);
        sketch.Wind(0, 0.5, 1800, 900, 1.2, 0.2, 0.5, 0.9);
        sketch.Hall = 25;
    }

    private static void DarkHit(Sketch sketch)
    {
        // Between is called first for the thump and then for the wind; swapping these lines would
        // give both other pitches.
        sketch.Thump(0, 0.45, sketch.Between(50, 60), 1);
        sketch.Wind(0, 0.8, sketch.Between(600, 800), 140, 2.5, 0.8, 0.06, 0.6);
        sketch.Slide(0, 0.7, 311.1, 116.5, 0.25);
        sketch.Play("Bells", 0, sketch.Take("C4", "F4", "D4"), 0.8, 0.25);
        sketch.Hall = 32;
        sketch.Seconds = 1.5;
    }

    private static void SteelCast(Sketch sketch)
    {
        double frequency = sketch.Take(440, 493.9);
        // The plates rise in pitch and level from left to right: from 440 they ring at 440, 528,
        // 616 and 704, with levels from 0.1 to 0.25 and places from -0.45 to 0.45.
        for (int plate = 0; plate < 4; plate++)
            sketch.Strike(0.09 * plate, Material.Plate, frequency * (1 + 0.2 * plate), 0.1 + 0.05 * plate, 0.3 * plate - 0.45);
        sketch.Wind(0, 0.45, 1500, 3200, 3, 0.25, 0.8);
        sketch.Hall = 16;
    }

    private static void SteelHit(Sketch sketch)
    {
        // Chosen once, so that the second plate stays a fifth (1.5) above the first; the horn
        // below picks the note that belongs to it, D4 with F#4 and A3 with A4.
        double frequency = Pitch.Frequency(sketch.Take("F#4", "A4"));
        sketch.Thump(0, 0.12, 90, 0.8);
        sketch.Strike(0.002, Material.Plate, frequency, 0.3);
        sketch.Strike(0.06, Material.Plate, frequency * 1.5, 0.16);
        sketch.Play("Horn", 0.02, sketch.Take("D4", "A3"), 0.3, 0.6);
        sketch.Hall = 18;
    }

    private static void ArcaneCast(Sketch sketch)
    {
        for (int turn = 0; turn < 7; turn++)
        {
            // Each turn starts about a minor third higher, from 440 up to some 1250 at the
            // seventh. A slide lasts 0.16 seconds but the next starts after 0.09, so they overlap.
            double frequency = 440 * Math.Pow(1.19, turn);
            sketch.Slide(0.09 * turn, 0.16, frequency, frequency * sketch.Take(1.5, 1.335), 0.2 + 0.02 * turn, turn % 2 - 0.5);
        }
        sketch.Wind(0, 0.8, 587.3, 1174.7, 12, 0.4, 0.8);
        sketch.Hall = 32;
    }

    private static void ArcaneFlight(Sketch sketch)
    {
        sketch.Wind(0, 0.4, 587.3, sketch.Take(1174.7, 880), 9, 0.7, 0.5, 0.3);
        sketch.Hall = 25;
    }

    private static void ArcaneHit(Sketch sketch)
    {
        (double from, double to) = sketch.Take((1320d, 330d), (330d, 1320d), (990d, 247d));
        // Slide and wind share one pair and so move the same way: down two octaves in the first
        // variation, up in the second, down again in the third.
        sketch.Slide(0, 0.3, from, to, 0.5);
        sketch.Wind(0, 0.4, from, to, 5, 0.6, 0.3);
        sketch.Burst(0, 0.02, 1200, 0.8, 0.35);
        sketch.Strike(0.16, Material.Glass, 1174.7, 0.1);
        sketch.Hall = 28;
    }

    private static void Plain(Sketch sketch)
    {
        sketch.Wind(0, 0.6, 350, sketch.Take(1100, 1300), 1.1, 0.6, 0.75);
        sketch.Wind(0.05, 0.55, 440, 587.3, 16, 0.3, 0.7);
        sketch.Hall = 22;
    }
}
