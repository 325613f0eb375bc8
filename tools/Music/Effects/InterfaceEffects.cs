using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Effects;

/// <summary>The sounds of windows, buttons and messages. All notes are from the scale that the pieces of music share.</summary>
public static class InterfaceEffects
{
    public static IEnumerable<Effect> All =>
        [
            new("button", Button, Variations: 3, Quieter: 4),
            new("window", Window, Quieter: 2),
            new("window-close", WindowClose, Variations: 2, Quieter: 7),
            new("page", Page, Variations: 2, Quieter: 2),
            new("parchment", Parchment, Quieter: 2),
            new("refuse", Refuse, Quieter: 2),
            new("accept", Accept, Quieter: 1),
            new("danger", Danger),
            new("loss", Loss),
            new("chest", Chest),
            new("thing", Thing, Variations: 3, Quieter: 3),
            new("treasure", Treasure, Quieter: 2),
        ];

    private static void Button(Sketch sketch)
    {
        sketch.Strike(0, Material.Wood, Pitch.Frequency(sketch.Take("A5", "B5", "F#5")), 0.8);
        sketch.Slide(0, 0.05, 260, 160, 0.5);
        sketch.Hall = 5;
    }

    private static void Window(Sketch sketch)
    {
        sketch.Wind(0, 0.28, 500, 1500, 0.9, 0.16, 0.45);
        sketch.Crackle(0.02, 0.16, 9, 900, 2600, 0.1);
        sketch.Run("Harp", 0.05, 0.08, 0.6, 0.6, "A4", "D5");
    }

    /// <summary>The sound of a closing window: the two notes of an opening one, downwards and without their ring.</summary>
    private static void WindowClose(Sketch sketch)
    {
        sketch.Wind(0, 0.16, 1300, 500, 0.9, 0.16, 0.3);
        sketch.Run("Pizzicato", 0, 0.06, 0.2, 0.5, sketch.Take("D5", "E5"), "A4");
        sketch.Strike(0.1, Material.Wood, 300, 0.2);
        sketch.Seconds = 0.5;
    }

    private static void Page(Sketch sketch)
    {
        Rustle(sketch, 0, 0.24, 0.5);
        sketch.Run("Pizzicato", 0.16, 0.09, 0.2, 0.5, sketch.Take("D5", "E5"), sketch.Take("F#5", "A5"));
    }

    private static void Parchment(Sketch sketch)
    {
        Rustle(sketch, 0, 0.5, 0.6);
        sketch.Burst(0.5, 0.01, 700, 0.8, 0.3);
        sketch.Run("Harp", 0.12, 0.055, 0.7, 0.42, "D4", "A4", "D5", "E5", "F#5", "A5");
        sketch.Hall = 25;
        sketch.Seconds = 1.5;
    }

    // These are the only notes from outside the scale, so that one hears that something doesn't fit.
    private static void Refuse(Sketch sketch)
    {
        sketch.Play("Marimba", 0, "A3", 0.2, 0.8);
        sketch.Play("Marimba", 0.13, "F3", 0.3, 0.85);
        sketch.Strike(0.13, Material.Wood, 230, 0.3);
    }

    private static void Accept(Sketch sketch)
    {
        sketch.Run("Harp", 0, 0.09, 0.8, 0.6, "A4", "D5", "F#5");
        sketch.Run("Glockenspiel", 0.18, 0.09, 0.6, 0.4, "F#6", "A6");
        sketch.Hall = 22;
    }

    private static void Danger(Sketch sketch)
    {
        sketch.Run("Horn", 0, 0.2, 0.17, 0.8, "B3", "B3");
        sketch.Play("Horn", 0.4, "F#4", 0.6, 0.95);
        sketch.Play("Timpani", 0, "B2", 0.5, 0.6);
        sketch.Play("Timpani", 0.4, "F#2", 0.6, 0.7);
        sketch.Hall = 30;
        sketch.Seconds = 1.7;
    }

    private static void Loss(Sketch sketch)
    {
        sketch.Run("Bassoon", 0, 0.22, 0.24, 0.7, "F#3", "E3");
        sketch.Play("Bassoon", 0.44, "B2", 0.7, 0.75);
        sketch.Play("Timpani", 0.44, "B2", 0.6, 0.5);
        sketch.Hall = 30;
        sketch.Seconds = 1.7;
    }

    private static void Chest(Sketch sketch)
    {
        // The sound follows the picture: the chest lands, hops, rattles, and bursts open after a second.
        sketch.Thump(0.18, 0.22, 110, 0.5);
        sketch.Strike(0.19, Material.Plank, 240, 0.3);
        foreach ((double at, double level) in ((double, double)[])[(0.42, 0.12), (0.5, 0.16), (0.7, 0.16), (0.78, 0.2)])
            sketch.Strike(at, Material.Plate, 700 + 500 * level, level);
        foreach (double at in (double[])[0.6, 0.86])
            sketch.Strike(at, Material.Plank, 210, 0.24);
        for (int creak = 0; creak < 5; creak++)
            sketch.Strike(0.88 + 0.028 * creak, Material.Plank, 300 + 26 * creak, 0.1);
        sketch.Thump(1.01, 0.26, 90, 0.6);
        sketch.Run("Harp", 1, 0.05, 1, 0.55, "D4", "F#4", "A4", "D5", "F#5", "A5", "D6");
        sketch.Run("Celesta", 1.34, 0.09, 0.9, 0.5, "A5", "D6", "F#6");
        sketch.Hall = 35;
        sketch.Seconds = 3.1;
    }

    /// <summary>The sound when something drops out of a chest.</summary>
    private static void Thing(Sketch sketch)
    {
        sketch.Slide(0, 0.12, 300, 760, 0.3);
        sketch.Strike(0.28, Material.Wood, 520, 0.3);
        sketch.Run("Celesta", 0.26, 0.07, 0.6, 0.55, sketch.Take("D5", "F#5", "A5"), sketch.Take("A5", "D6", "F#6"));
        sketch.Hall = 20;
    }

    /// <summary>The sound when a rare item drops out of a chest.</summary>
    private static void Treasure(Sketch sketch)
    {
        sketch.Slide(0, 0.2, 260, 980, 0.3);
        sketch.Thump(0.28, 0.2, 120, 0.4);
        sketch.Run("Celesta", 0.26, 0.06, 1, 0.55, "D5", "A5", "D6", "F#6", "A6");
        sketch.Run("Harp", 0.26, 0.05, 1, 0.45, "D4", "A4", "D5", "F#5");
        sketch.Hall = 40;
    }

    /// <summary>Draws the rustle of paper: many small folds, and the air that it moves.</summary>
    private static void Rustle(Sketch sketch, double at, double seconds, double level)
    {
        sketch.Wind(at, seconds, 1400, 2600, 0.7, 0.3 * level, 0.5, 0.9);
        sketch.Crackle(at, seconds, (int)(110 * seconds), 1500, 5000, 0.5 * level);
    }
}
