/*
 * Draws the sounds of tokens. Six of the seven recipes call Ring first, which strikes the
 * variation's note and sets a short length, and then lay a stroke or a short run of their own over
 * it. Everything does without Ring and plays a fixed run instead.
 */
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Effects;

/// <summary>
/// The sounds of tokens that are picked up: one short bright note, coloured by what the token gives. Nearly every step of a battle brings
/// one, so it is quieter than the step, and each kind has four notes.
/// </summary>
public static class TokenEffects
{
    public static IEnumerable<Effect> All =>
        [
            new("token-fire", Fire, 4, 6),
            new("token-air", Wind, 4, 6),
            new("token-earth", Earth, 4, 6),
            new("token-water", Water, 4, 6),
            new("token-health", Health, 4, 6),
            new("token-move", Move, 4, 6),
            new("token-all", Everything, 1, 5),
        ];

    /// <summary>
    /// Sets Hall and Seconds too, so a recipe that wants other values must set them after this
    /// call. What its callers add has to fit into half a second, or it is cut off.
    /// </summary>
    private static void Ring(Sketch sketch, params ReadOnlySpan<string> notes)
    {
        string note = sketch.Take(notes);
        sketch.Strike(0, Material.Wood, Pitch.Frequency(note), 0.12);
        sketch.Play("Celesta", 0, note, 0.5, 0.75);
        sketch.Play("Marimba", 0, note, 0.3, 0.6);
        sketch.Hall = 12;
        sketch.Seconds = 0.5;
    }

    private static void Fire(Sketch sketch)
    {
        Ring(sketch, "F#5", "A5", "E5", "B5");
        sketch.Crackle(0, 0.25, 14, 1200, 4000, 0.3);
        sketch.Wind(0, 0.25, 500, 1100, 0.8, 0.3, 0.3, 0.7);
    }

    private static void Wind(Sketch sketch)
    {
        Ring(sketch, "A5", "B5", "F#5", "D6");
        sketch.Wind(0, 0.35, 900, 2400, 2.5, 0.4, 0.4);
    }

    private static void Earth(Sketch sketch)
    {
        Ring(sketch, "D5", "E5", "B4", "F#5");
        sketch.Scatter(0, 0.16, 5, Material.Stone, 400, 900, 0.6);
    }

    private static void Water(Sketch sketch)
    {
        Ring(sketch, "E5", "F#5", "D5", "A5");
        sketch.Drip(0, 0.2, 6, 600, 1500, 0.5);
    }

    private static void Health(Sketch sketch)
    {
        Ring(sketch, "D5", "F#5", "A5", "E5");
        // The two lists are read by column together with Ring's notes: variation 0 plays D5, F#5,
        // A5 and variation 3 plays E5, F#5, B5. Changing the order of one list breaks these
        // figures. The last note ends at 0.12 + 0.3 = 0.42, within Ring's length.
        sketch.Run("Harp", 0.06, 0.06, 0.3, 0.55, sketch.Take("F#5", "A5", "D6", "F#5"), sketch.Take("A5", "D6", "F#6", "B5"));
    }

    private static void Move(Sketch sketch)
    {
        Ring(sketch, "A4", "B4", "D5", "F#4");
        sketch.Run("Pizzicato", 0.06, 0.06, 0.2, 0.6, sketch.Take("E5", "D5", "F#5", "B4"), sketch.Take("A5", "F#5", "A5", "E5"));
        // Sounds at 0.06, with the first plucked note.
        sketch.Burst(0.06, 0.015, 1800, 0.9, 0.2);
    }

    private static void Everything(Sketch sketch)
    {
        // Without Ring the sketch keeps its usual 1.1 seconds, which this run needs: its sixth
        // note starts at 0.25 and ends at 0.75.
        sketch.Run("Celesta", 0, 0.05, 0.5, 0.6, "D5", "E5", "F#5", "A5", "B5", "D6");
        sketch.Run("Marimba", 0, 0.05, 0.3, 0.4, "D5", "E5", "F#5", "A5", "B5", "D6");
        sketch.Hall = 22;
    }
}
