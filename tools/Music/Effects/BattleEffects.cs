/*
 * Composes the battle sounds from instrument notes and synthetic noises. All pairs each name with
 * a private method that draws on the Sketch it is given. Times are seconds from the start of the
 * sketch, so the order of the calls in a method is not the order in which things are heard. Many
 * sounds let a rush of air swell towards a later hit or let a run lead into a longer note; these
 * times depend on each other and must be moved together.
 */
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Effects;

/// <summary>The sounds for events of a battle: whose turn it is, who was lucky, who fell.</summary>
public static class BattleEffects
{
    /// <summary>
    /// The list is built anew at each access. Entries with Variations are those whose methods call
    /// Take, and the number matches the options offered there: Experience has 3 and chooses among
    /// three notes. Change both together.
    /// </summary>
    public static IEnumerable<Effect> All =>
        [
            new("turn", Turn, Quieter: 2),
            new("round", Round),
            new("versus", Versus),
            new("portrait", Portrait, Variations: 2, Quieter: 5),
            new("portraits", Portraits, Quieter: 6),
            new("powerless", Powerless, Quieter: 3),
            new("luck", Luck),
            new("evade", Evade, Variations: 2),
            new("second-wind", SecondWind),
            new("critical", Critical),
            new("death", Death, Variations: 3),
            new("grave", Grave, Variations: 2, Quieter: 2),
            new("experience", Experience, Variations: 3, Quieter: 2),
            new("feat", Feat),
            new("nomads", Nomads),
            new("damned", Damned),
            new("champions", Champions),
            new("wise", Wise),
        ];

    private static void Turn(Sketch sketch)
    {
        sketch.Play("Taiko", 0, "D3", 0.4, 0.36);
        sketch.Play("Vibraphone", 0, "A4", 0.6, 0.6);
        sketch.Play("Vibraphone", 0.14, "D5", 0.8, 0.7);
        sketch.Play("Vibraphone", 0.14, "F#5", 0.8, 0.5);
        sketch.Hall = 25;
    }

    private static void Round(Sketch sketch)
    {
        foreach ((double at, double level) in new[] { (0, 0.6), (0.16, 0.5), (0.32, 0.8) })
            sketch.Play("Taiko", at, "D3", 0.5, level);
        sketch.Play("Horn", 0.32, "B3", 0.5, 0.8);
        sketch.Play("Horn", 0.32, "F#4", 0.5, 0.7);
        sketch.Hall = 28;
        sketch.Seconds = 1.5;
    }

    /// <summary>
    /// The wind is loudest after 90 % of its 0.42 s, at about 0.38 s, and so leads straight into
    /// the blow at 0.4. The two blades ring at D6 and F#6 in opposite places, 0.02 s apart, so that
    /// they are heard as two.
    /// </summary>
    private static void Versus(Sketch sketch)
    {
        sketch.Wind(0, 0.42, 500, 2400, 1, 0.5, 0.9);
        sketch.Strike(0.4, Material.Blade, 1174.7, 0.12, -0.5);
        sketch.Strike(0.42, Material.Blade, 1480, 0.12, 0.5);
        sketch.Thump(0.4, 0.5, 62, 1);
        sketch.Play("Cymbal", 0.4, "D4", 1, 0.5);
        foreach (string note in new[] { "B2", "F#3", "B3" })
            sketch.Play("Brass", 0.4, note, 0.5, 0.8);
        sketch.Hall = 35;
        sketch.Seconds = 2.2;
    }

    /// <summary>
    /// The air peaks at 0.11 s and the wooden tap follows at 0.17, while it is dying away.
    /// </summary>
    private static void Portrait(Sketch sketch)
    {
        sketch.Wind(0, 0.22, 500, 1300, 0.9, 0.5, 0.5);
        sketch.Strike(0.17, Material.Wood, sketch.Take(440, 494), 0.35);
    }

    private static void Portraits(Sketch sketch)
    {
        // Four short bursts, 0.055 s apart, rise from 1500 to 1950 Hz and move in place from -0.45
        // to 0.45, evenly around the middle.
        for (int card = 0; card < 4; card++)
            sketch.Burst(0.055 * card, 0.012, 1500 + 150 * card, 1, 0.4, 0.3 * card - 0.45);
        sketch.Wind(0, 0.25, 900, 1600, 0.9, 0.15, 0.5);
    }

    private static void Powerless(Sketch sketch)
    {
        sketch.Play("Pizzicato", 0, "F3", 0.1, 0.7);
        // Slides downwards from 190 to 120 Hz, which makes it a dull thump under the plucked note.
        sketch.Slide(0, 0.14, 190, 120, 0.5);
        sketch.Strike(0, Material.Wood, 260, 0.4);
        sketch.Hall = 6;
    }

    private static void Luck(Sketch sketch)
    {
        sketch.Run("Celesta", 0, 0.055, 0.6, 0.55, "D6", "F#6", "A6", "D7");
        sketch.Play("Triangle", 0.16, "D4", 0.6, 0.35);
        sketch.Hall = 30;
        sketch.Seconds = 1.3;
    }

    /// <summary>
    /// One breath rises while the other falls, and both are loudest at about 0.1 s: 0.35 of 0.3 s,
    /// and 0.05 plus 0.2 of 0.25 s. The 0 before the last 0.6 is the flutter, given only to reach
    /// the place.
    /// </summary>
    private static void Evade(Sketch sketch)
    {
        sketch.Wind(0, 0.3, sketch.Take(700, 850), 2600, 1.4, 0.7, 0.35);
        sketch.Wind(0.05, 0.25, 1900, 600, 1, 0.3, 0.2, 0, 0.6);
        sketch.Run("Pizzicato", 0.08, 0.06, 0.2, 0.5, "A4", "E5");
    }

    private static void SecondWind(Sketch sketch)
    {
        sketch.Wind(0, 0.5, 400, 1600, 1.1, 0.45, 0.6);
        sketch.Run("Flute", 0.05, 0.08, 0.1, 0.7, "D5", "F#5", "A5");
        // Continues the run, whose three notes start at 0.05, 0.13 and 0.21: the next step is
        // 0.29. It is played separately to be longer and louder. The fourth plucked note falls on
        // the same moment.
        sketch.Play("Flute", 0.29, "D6", 0.3, 0.8);
        sketch.Run("Pizzicato", 0.05, 0.08, 0.2, 0.6, "D4", "F#4", "A4", "D5");
        sketch.Hall = 25;
    }

    /// <summary>
    /// The wind swells for 95 % of its half second, to 0.475 s, and everything else strikes at
    /// 0.48. If the hit is moved, the wind's length or crest has to follow.
    /// </summary>
    private static void Critical(Sketch sketch)
    {
        sketch.Wind(0, 0.5, 200, 2800, 1, 0.6, 0.95);
        sketch.Thump(0.48, 0.6, 55, 1);
        sketch.Burst(0.48, 0.05, 1200, 0.5, 0.7);
        sketch.Play("Timpani", 0.48, "B2", 0.8, 0.8);
        foreach (string note in new[] { "B3", "D4", "F#4" })
            sketch.Play("Brass", 0.48, note, 0.4, 0.85);
        sketch.Hall = 35;
        sketch.Seconds = 2;
    }

    private static void Death(Sketch sketch)
    {
        sketch.Wind(0, 0.35, 900, 250, 0.9, 0.35, 0.2);
        sketch.Thump(0.25, 0.22, sketch.Between(72, 88), 0.9);
        sketch.Strike(0.27, Material.Plate, sketch.Between(420, 560), 0.13);
        // Options at the same position form a falling phrase with the long note below: F#4 D4 B3,
        // D4 B3 F#3, or E4 C#4 A3. Keep the three lists in the same order.
        sketch.Run("Clarinet", 0.02, 0.16, 0.17, 0.6, sketch.Take("F#4", "D4", "E4"), sketch.Take("D4", "B3", "C#4"));
        sketch.Play("Clarinet", 0.34, sketch.Take("B3", "F#3", "A3"), 0.5, 0.55);
        sketch.Hall = 25;
        sketch.Seconds = 1.5;
    }

    private static void Grave(Sketch sketch)
    {
        // With a flutter of 0.9 the gusts may sink towards a tenth of full strength, so the low
        // wind sounds ragged. The stones are spread over 0.4 s and some may still fall after the
        // thump at 0.33.
        sketch.Wind(0, 0.35, 300, 170, 1, 0.8, 0.4, 0.9);
        sketch.Scatter(0, 0.4, 9, Material.Stone, 260, 700, 0.5);
        sketch.Thump(0.33, 0.25, 68, 0.9);
        sketch.Play("Bells", 0.35, sketch.Take("D4", "E4"), 0.9, 0.3);
        sketch.Hall = 28;
        sketch.Seconds = 1.5;
    }

    /// <summary>One note for each hero who gains experience; together they are a chord.</summary>
    private static void Experience(Sketch sketch)
    {
        // Chosen once and kept, so that bell, harp and wooden tap agree. Strike wants hertz where
        // Play takes a name, hence the conversion below.
        string note = sketch.Take("D5", "F#5", "A5");
        sketch.Play("Glockenspiel", 0, note, 0.5, 0.5);
        sketch.Play("Harp", 0, note, 0.6, 0.6);
        sketch.Strike(0, Material.Wood, Pitch.Frequency(note), 0.2);
        sketch.Seconds = 0.75;
    }

    // Each people answers with its own instrument; their pieces of music are led by the same ones.
    private static void Nomads(Sketch sketch)
    {
        sketch.Run("Taiko", 0, 0.1, 0.3, 0.6, "D3", "D3", "D3");
        sketch.Run("Trombone", 0.1, 0.1, 0.1, 0.8, "D3", "F#3");
        // Falls on the next step after the run's notes at 0.1 and 0.2, just as the drums have
        // finished.
        sketch.Play("Trombone", 0.3, "A3", 0.4, 0.9);
        sketch.Hall = 25;
        sketch.Seconds = 1.4;
    }

    private static void Feat(Sketch sketch)
    {
        sketch.Run("Tambourine", 0, 0.11, 0.2, 0.5, "D4", "D4", "D4", "D4");
        sketch.Run("Recorder", 0, 0.11, 0.12, 0.75, "D5", "E5", "F5");
        // The recorder's run ends at 0.22 s, so this long note comes one step later, together with
        // the fourth beat of the tambourine.
        sketch.Play("Recorder", 0.33, "A5", 0.4, 0.85);
        sketch.Hall = 25;
        sketch.Seconds = 1.4;
    }

    private static void Damned(Sketch sketch)
    {
        // A quality of 6 makes the air sing instead of whoosh, and its pitch falls to a third,
        // from 700 to 233 Hz. The choir below holds B, D and F, a diminished chord that sounds
        // unresolved.
        sketch.Wind(0, 0.9, 700, 233, 6, 0.5, 0.4, 0.4);
        foreach (string note in new[] { "B2", "D3", "F3" })
            sketch.Play("Choir", 0, note, 0.8, 0.75);
        sketch.Play("Bells", 0.1, "B4", 0.9, 0.3);
        sketch.Hall = 45;
        sketch.Seconds = 1.8;
    }

    private static void Champions(Sketch sketch)
    {
        sketch.Run("Trumpet", 0, 0.1, 0.09, 0.75, "D5", "D5");
        sketch.Play("Trumpet", 0.2, "A5", 0.5, 0.85);
        // Five strokes, 0.05 s apart, end at 0.2 s, exactly where the long trumpet note enters.
        sketch.Run("Snare", 0, 0.05, 0.1, 0.4, "D4", "D4", "D4", "D4", "D4");
        sketch.Hall = 28;
        sketch.Seconds = 1.4;
    }

    private static void Wise(Sketch sketch)
    {
        sketch.Run("Celesta", 0, 0.09, 0.8, 0.55, "F#5", "B5", "E6", "D6");
        // Steps twice as long as those of the celesta, so its two notes meet the celesta's first
        // and third; the E5 sounds an octave below the E6.
        sketch.Run("Vibraphone", 0, 0.18, 0.8, 0.5, "B4", "E5");
        sketch.Hall = 40;
        sketch.Seconds = 1.7;
    }
}
