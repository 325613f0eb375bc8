/*
 * Draws three sounds for each of six elements: the gathering, the flight and the strike. All names
 * them for EffectMaker, which calls the method with a new sketch for each variation. Most methods
 * lay noise, drops, stones or sparks over one or more winds, and draw some values with Between or
 * Take so that the variations differ. The three pitches at the top are the only shared state and
 * don't change.
 */
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Effects;

/// <summary>
/// The sounds of fire, air, earth, water, thunder and poison, each when it is gathered, flies and strikes. Gathering rises and striking
/// falls. The wind in all of them sings D and A, which fit the music.
/// </summary>
public static class ElementEffects
{
    /// <summary>
    /// Doubling one of these gives the octave above, so 2 * a4 is A5.
    /// </summary>
    private static readonly double d3 = Pitch.Frequency("D3");
    private static readonly double a4 = Pitch.Frequency("A4");
    private static readonly double d5 = Pitch.Frequency("D5");

    /// <summary>
    /// The numbers are Variations and then Quieter. The flight of air has two variations and aims
    /// at -17 - 4 = -21.
    /// </summary>
    public static IEnumerable<Effect> All =>
        [
            new("cast-fire", FireCast, 2),
            new("flight-fire", FireFlight, 2, 3),
            new("hit-fire", FireHit, 3),
            new("cast-air", AirCast, 2),
            new("flight-air", AirFlight, 2, 4),
            new("hit-air", AirHit, 3),
            new("cast-earth", EarthCast, 2),
            new("flight-earth", EarthFlight, 2, 3),
            new("hit-earth", EarthHit, 3),
            new("cast-water", WaterCast, 2),
            new("flight-water", WaterFlight, 2, 4),
            new("hit-water", WaterHit, 3),
            new("cast-thunder", ThunderCast, 2),
            new("flight-thunder", ThunderFlight, 2, 3),
            new("hit-thunder", ThunderHit, 3),
            new("cast-poison", PoisonCast, 2),
            new("flight-poison", PoisonFlight, 2, 4),
            new("hit-poison", PoisonHit, 3),
        ];

    private static void FireCast(Sketch sketch)
    {
        sketch.Wind(0, 0.85, 130, 320, 0.8, 0.9, 0.7, 0.8);
        sketch.Wind(0, 0.8, 500, sketch.Between(1500, 1900), 0.8, 0.5, 0.75, 0.9);
        // Equal start and end pitches hold one note. The high fifth value, 16 against 0.8 above,
        // goes with the winds that sing a note.
        sketch.Wind(0.1, 0.7, a4, a4, 16, 0.25, 0.7);
        sketch.Crackle(0.1, 0.65, 34, 1200, 4200, 0.45);
        sketch.Hall = 18;
    }

    private static void FireFlight(Sketch sketch)
    {
        sketch.Wind(0, 0.5, sketch.Between(480, 600), 260, 0.9, 0.9, 0.45, 0.8);
        sketch.Crackle(0, 0.45, 18, 1200, 3600, 0.3);
        sketch.Hall = 12;
    }

    private static void FireHit(Sketch sketch)
    {
        sketch.Thump(0, 0.35, sketch.Between(58, 72), 1);
        sketch.Burst(0, 0.05, sketch.Between(600, 900), 0.5, 0.7);
        // Length, start and end are drawn separately, but the ranges don't meet, so the wind falls
        // in every variation.
        sketch.Wind(0, sketch.Between(0.6, 0.8), sketch.Between(1100, 1700), sketch.Between(200, 300), 0.7, 0.8, 0.05, 0.8);
        sketch.Crackle(0.05, 0.7, 34, 1000, 4000, 0.45);
        sketch.Hall = 20;
    }

    private static void AirCast(Sketch sketch)
    {
        // This wind and the next are on opposite sides and start 0.1 apart, which makes the air
        // wide.
        sketch.Wind(0, 0.8, 380, 1500, 1.2, 0.45, 0.6, 0.4, -0.5);
        sketch.Wind(0.1, 0.75, 500, 1900, 1.2, 0.4, 0.6, 0.4, 0.5);
        sketch.Wind(0.1, 0.75, a4, d5, 22, 0.4, 0.6);
        // Takes over at D5, where the wind before it is heading, and carries the rise on to A5.
        sketch.Wind(0.25, 0.6, d5, 2 * a4, 22, 0.25, 0.5);
        sketch.Hall = 32;
    }

    private static void AirFlight(Sketch sketch)
    {
        sketch.Wind(0, 0.45, 900, sketch.Between(1500, 1900), 2.2, 0.7, 0.5, 0.5);
        sketch.Wind(0.05, 0.35, d5, a4, 16, 0.25, 0.4);
        sketch.Hall = 20;
    }

    private static void AirHit(Sketch sketch)
    {
        sketch.Burst(0, 0.03, 900, 0.6, 0.5);
        sketch.Wind(0, sketch.Between(0.4, 0.55), sketch.Between(1900, 2600), sketch.Between(320, 480), 1, 0.8, 0.08, 0.5);
        (double from, double to) = sketch.Take((2 * a4, d5), (d5, a4), (2 * d5, 2 * a4));
        // The pitches were taken as a pair, so the start is above the end whichever is chosen: A5
        // to D5, D5 to A4, or D6 to A5.
        sketch.Wind(0.02, 0.5, from, to, 20, 0.35, 0.15);
        sketch.Thump(0, 0.12, 110, 0.4);
        sketch.Hall = 25;
    }

    private static void EarthCast(Sketch sketch)
    {
        sketch.Wind(0, 0.85, 80, 170, 1.2, 1, 0.75, 0.6);
        sketch.Wind(0.1, 0.7, d3, d3, 14, 0.4, 0.7);
        // Twelve stones fall from 0.1 to about 0.7 at an even pace. The level grows from 0.1 to
        // 0.485, so the gathering swells without getting faster.
        for (int stone = 0; stone < 12; stone++)
            sketch.Strike(0.1 + 0.055 * stone, Material.Stone, sketch.Between(260, 620), 0.1 + 0.035 * stone, sketch.Between(-0.6, 0.6));
        sketch.Hall = 14;
    }

    private static void EarthFlight(Sketch sketch)
    {
        sketch.Wind(0, 0.45, sketch.Between(260, 330), 170, 1.1, 1, 0.5, 0.7);
        sketch.Scatter(0.05, 0.4, 5, Material.Stone, 400, 900, 0.3);
        sketch.Hall = 10;
    }

    private static void EarthHit(Sketch sketch)
    {
        sketch.Thump(0, 0.4, sketch.Between(52, 64), 1);
        sketch.Burst(0, 0.035, 500, 0.5, 0.9);
        sketch.Wind(0, 0.5, 700, 160, 0.7, 0.7, 0.04, 0.7);
        // Starts just after the blow, so that the rubble is heard to come from it.
        sketch.Scatter(0.03, 0.6, 14, Material.Stone, 260, 950, 0.75);
        sketch.Hall = 15;
    }

    private static void WaterCast(Sketch sketch)
    {
        // Each drop slides from below its note to slightly above it; A4 goes from about 317 to 466
        // Hz. The seven drops are 0.085 apart and move from -0.45 on one side to 0.45 on the
        // other. Another note in the list would go further out and start later.
        foreach ((int index, string note) in new[] { "D4", "F#4", "A4", "B4", "D5", "F#5", "A5" }.Index())
        {
            double frequency = Pitch.Frequency(note);
            sketch.Slide(0.085 * index, 0.13, frequency * 0.72, frequency * 1.06, 0.3, 0.15 * index - 0.45);
        }
        sketch.Drip(0.05, 0.7, 16, 450, 1500, 0.3);
        sketch.Wind(0, 0.85, 400, 1300, 0.8, 0.3, 0.7, 0.6);
        sketch.Hall = 26;
    }

    private static void WaterFlight(Sketch sketch)
    {
        sketch.Wind(0, 0.4, 1100, sketch.Between(600, 800), 0.9, 0.6, 0.5, 0.6);
        sketch.Drip(0.05, 0.35, 7, 600, 1500, 0.3);
        sketch.Hall = 14;
    }

    private static void WaterHit(Sketch sketch)
    {
        sketch.Thump(0, 0.16, sketch.Between(95, 120), 0.7);
        sketch.Burst(0, 0.04, 1100, 0.5, 0.7);
        sketch.Wind(0, sketch.Between(0.45, 0.6), sketch.Between(2000, 2800), sketch.Between(600, 800), 0.6, 0.6, 0.06, 0.6);
        sketch.Drip(0.08, 0.6, 18, 380, 1500, 0.45);
        sketch.Hall = 18;
    }

    private static void ThunderCast(Sketch sketch)
    {
        // The gap shrinks as time goes on: its factor is 1.2 at the start and 0.45 near the end,
        // so the sparks crowd together. Their level rises meanwhile from 0.2 to almost 0.58.
        for (double at = 0; at < 0.75; at += sketch.Between(0.012, 0.06) * (1.2 - at))
            sketch.Burst(at, 0.004, sketch.Between(1800, 4200), 1.2, 0.2 + 0.5 * at, sketch.Between(-0.8, 0.8));
        sketch.Wind(0, 0.8, 220, 587.3, 6, 0.5, 0.9, 0.5);
        sketch.Hall = 18;
    }

    private static void ThunderFlight(Sketch sketch)
    {
        // The gaps don't shrink here, as the bolt is already under way. They average 0.013, which
        // gives about twenty sparks.
        for (double at = 0; at < 0.28; at += sketch.Between(0.006, 0.02))
            sketch.Burst(at, 0.004, sketch.Between(2000, 4500), 1.1, 0.5, sketch.Between(-0.8, 0.8));
        sketch.Wind(0, 0.3, 600, 1500, 2, 0.45, 0.4, 0.8);
        sketch.Brightness = 6000;
        sketch.Hall = 12;
    }

    private static void ThunderHit(Sketch sketch)
    {
        // The first crack is at full level and the later ones are weaker the later they come: 0.8
        // at 0.04, and 0.5 at 0.1. The times must stay below 0.2, where the level would reach
        // zero.
        foreach (double at in new[] { 0, sketch.Between(0.03, 0.05), sketch.Between(0.08, 0.12) })
            sketch.Burst(at, 0.022, sketch.Between(1300, 2300), 0.5, 1 - 5 * at, sketch.Between(-0.5, 0.5));
        sketch.Thump(0, 0.5, 50, 0.9);
        sketch.Wind(0.04, 2.6, sketch.Between(260, 340), 90, 0.7, 2.5, 0.06, 0.95); // it rolls away
        sketch.Hall = 28;
        // The roll ends at 0.04 + 2.6 = 2.64, so a longer roll needs more seconds here.
        sketch.Seconds = 2.8;
    }

    private static void PoisonCast(Sketch sketch)
    {
        sketch.Drip(0, 0.8, 22, 180, 520, 0.6);
        sketch.Wind(0.1, 0.75, 1900, 2800, 1, 0.25, 0.7, 0.6);
        // Climbs from A#3 to D4. The start lies outside the D and A of the other singing winds,
        // and the end returns to them.
        sketch.Wind(0, 0.8, 233.1, 293.7, 10, 0.4, 0.7);
        sketch.Hall = 16;
    }

    private static void PoisonFlight(Sketch sketch)
    {
        sketch.Wind(0, 0.4, 1500, sketch.Between(800, 1000), 1.5, 0.5, 0.5, 0.8);
        sketch.Drip(0, 0.35, 8, 260, 700, 0.45);
        sketch.Hall = 10;
    }

    private static void PoisonHit(Sketch sketch)
    {
        sketch.Thump(0, 0.14, sketch.Between(100, 125), 0.6);
        sketch.Burst(0, 0.03, 650, 0.7, 0.7);
        // The bubbles are low, from 170 to 620 Hz, and the hiss below is far above them, so both
        // stay audible.
        sketch.Drip(0.03, 0.55, 18, 170, 620, 0.6);
        sketch.Wind(0.02, 0.7, 3000, 2000, 0.9, 0.3, 0.1, 0.5);
        sketch.Hall = 12;
    }
}
