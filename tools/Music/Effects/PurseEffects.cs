/*
 * Draws the sounds of money and materials, each with a recipe that All lists by name and that
 * fills the Sketch it is given. Silver and Gold go through Coins, which picks a pair of notes by
 * variation and has Coin strike each; Purchase calls Coin directly with random pitches. The other
 * recipes strike their own materials and often add an instrument. Brightness and Hall apply to the
 * whole sketch when it is finished, not just to the strokes after them.
 */
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Effects;

/// <summary>The sounds of currencies and materials that the player receives, each after what it is made of.</summary>
public static class PurseEffects
{
    /// <summary>
    /// How far a coin's main ring lies above its note: a note of 1480 hertz rings at 3848.
    /// </summary>
    private const double CoinRise = 2.6;
    /// <summary>
    /// Replaces the sketch's usual limit of 9000 hertz, which would take more of the shimmer above
    /// the raised ring.
    /// </summary>
    private const double CoinBrightness = 12000;

    public static IEnumerable<Effect> All =>
        [
            new("silver", Silver, Variations: 3, Quieter: 3),
            new("gold", Gold, Variations: 3, Quieter: 2),
            new("purchase", Purchase, Quieter: 1),
            new("glory", Glory, Quieter: 2),
            new("wood", Wood, Variations: 2, Quieter: 2),
            new("ore", Ore, Variations: 2, Quieter: 2),
            new("powder", Powder, Variations: 2, Quieter: 3),
            new("quicksilver", Quicksilver, Variations: 2, Quieter: 3),
            new("ingot", Ingot, Variations: 2, Quieter: 3),
            new("crystal", Crystal, Variations: 2, Quieter: 3),
        ];

    private static void Silver(Sketch sketch) => Coins(sketch, ("F#6", "B6"), ("E6", "A6"), ("F#6", "A6"));

    private static void Gold(Sketch sketch)
    {
        Coins(sketch, ("D6", "F#6"), ("B5", "E6"), ("D6", "A6"));
        // The range is raised by the same factor as the coins' main ring, to 3120 and 5200 hertz,
        // so that these extra coins lie in its region.
        sketch.Scatter(0.1, 0.2, 4, Material.Coin, 1200 * CoinRise, 2000 * CoinRise, 0.2);
    }

    private static void Coins(Sketch sketch, params ReadOnlySpan<(string First, string Second)> pairs)
    {
        (string first, string second) = sketch.Take(pairs);
        Coin(sketch, 0, Pitch.Frequency(first), 0.3, -0.2);
        // The second coin follows 55 to 75 milliseconds later, louder and on the other side, so
        // the two are heard apart.
        Coin(sketch, sketch.Between(0.055, 0.075), Pitch.Frequency(second), 0.4, 0.2);
        sketch.Brightness = CoinBrightness;
    }

    /// <summary>Draws a coin. A real one rings far above the note by which it is recognised.</summary>
    private static void Coin(Sketch sketch, double at, double note, double level, double place = 0)
    {
        // The high ring carries the full level and the note itself only a quarter: at level 0.4
        // they are 0.4 and 0.1.
        sketch.Strike(at, Material.Coin, CoinRise * note, level, place);
        sketch.Strike(at, Material.Coin, note, level / 4, place);
    }

    private static void Purchase(Sketch sketch)
    {
        // Each coin draws its time, pitch, level and place in this order, so they fall in no
        // sequence within the first 0.22 seconds. The level lies between 0.2 and 0.4.
        for (int coin = 0; coin < 7; coin++)
            Coin(sketch, sketch.Between(0, 0.22), sketch.Between(1100, 2300), 0.4 * sketch.Between(0.5, 1), sketch.Between(-0.5, 0.5));
        sketch.Thump(0.2, 0.08, 130, 0.4);
        sketch.Strike(0.26, Material.Glass, 2349.3, 0.2);
        sketch.Run("Harp", 0.22, 0.07, 0.7, 0.5, "A4", "D5", "F#5");
        sketch.Brightness = CoinBrightness;
        sketch.Hall = 16;
    }

    private static void Glory(Sketch sketch)
    {
        sketch.Play("Trumpet", 0, "A4", 0.1, 0.6);
        sketch.Play("Trumpet", 0.12, "D5", 0.3, 0.7);
        // Falls together with the second trumpet note, at 0.12.
        sketch.Strike(0.12, Material.Coin, 1480, 0.2);
        sketch.Hall = 25;
    }

    private static void Wood(Sketch sketch)
    {
        // The planks are 0.07 apart and stray by at most 0.015, so they can't change places; their
        // levels fall from 0.7 to 0.55 and 0.4.
        for (int plank = 0; plank < 3; plank++)
            sketch.Strike(0.07 * plank + sketch.Between(0, 0.015), Material.Plank, sketch.Between(300, 480), 0.7 - 0.15 * plank);
        sketch.Play("Marimba", 0.02, sketch.Take("D4", "E4"), 0.3, 0.5);
    }

    private static void Ore(Sketch sketch)
    {
        sketch.Scatter(0, 0.22, 7, Material.Stone, 420, 1100, 0.9);
        sketch.Strike(0.03, Material.Anvil, sketch.Take(1480, 1318.5), 0.12);
        sketch.Thump(0, 0.08, 120, 0.4);
    }

    private static void Powder(Sketch sketch)
    {
        sketch.Wind(0, 0.4, 1900, 1200, 0.9, 0.5, 0.2, 0.5);
        sketch.Crackle(0, 0.35, 40, 1500, 3800, 0.2);
        // Dulls the marimba below as well, since the limit holds for the finished sound.
        sketch.Brightness = 5500;
        sketch.Play("Marimba", 0.02, sketch.Take("F#4", "A4"), 0.3, 0.55);
    }

    private static void Quicksilver(Sketch sketch)
    {
        sketch.Drip(0, 0.25, 7, 600, 1600, 0.7);
        sketch.Strike(0.05, Material.Coin, sketch.Take(1760, 1975.5), 0.15);
    }

    private static void Ingot(Sketch sketch)
    {
        double frequency = Pitch.Frequency(sketch.Take("B5", "D6"));
        sketch.Strike(0, Material.Anvil, frequency, 0.35);
        // A factor of 1.335 is about a fourth up.
        sketch.Strike(0.09, Material.Anvil, frequency * 1.335, 0.3);
        sketch.Hall = 18;
    }

    private static void Crystal(Sketch sketch)
    {
        // The three notes go from place -0.4 over 0 to 0.4. In the second variation 1.1225 lifts
        // them all by about a whole tone, which leaves the chord as it is.
        foreach ((int index, string note) in new[] { "A5", "D6", "F#6" }.Index())
            sketch.Strike(0.06 * index, Material.Glass, Pitch.Frequency(note) * sketch.Take(1, 1.1225), 0.3, 0.4 * index - 0.4);
        sketch.Hall = 30;
    }
}
