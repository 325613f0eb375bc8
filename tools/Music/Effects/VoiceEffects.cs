/*
 * Builds three calls, joy, neutral and pain, for each entry in races, with names such as
 * voice-orc-joy. Each recipe sets the Room, then lets the entry's Throat sing the one phrase that
 * belongs to the sketch's variation.
 */
namespace Viruzurive.Music.Effects;

/// <summary>The calls of the heroes. They have no words, so that they fit every language.</summary>
public static class VoiceEffects
{
    /// <summary>
    /// The numbers are pitch, size, breath and roughness. With a roughness of 0 all pulses are
    /// equally strong; with 0.6 every second one drops to between 0.4 and 0.64.
    /// </summary>
    private static readonly (string Race, Throat Throat)[] races =
    [
        ("orc", new(84, 1.22, 0.15, 0.6)),
        ("orc-f", new(150, 1.05, 0.2, 0.35)),
        ("human", new(136, 1, 0.16, 0.04)),
        ("human-f", new(215, 0.87, 0.18, 0.02)),
        ("elf", new(226, 0.86, 0.2, 0)),
        ("elf-m", new(140, 0.97, 0.2, 0)),
        ("undead", new(118, 0.94, 1.1, 0.12)),
    ];

    public static IEnumerable<Effect> All => races.SelectMany(Calls);

    /// <summary>
    /// The 3 after each recipe must match the variations 0 to 2 that it handles, as any other
    /// number would draw nothing.
    /// </summary>
    private static IEnumerable<Effect> Calls((string Race, Throat Throat) singer) =>
        [
            new($"voice-{singer.Race}-joy", sketch => Joy(sketch, singer.Throat), 3, 3),
            new($"voice-{singer.Race}-neutral", sketch => Neutral(sketch, singer.Throat), 3, 5),
            new($"voice-{singer.Race}-pain", sketch => Pain(sketch, singer.Throat), 3, 4),
        ];

    private static void Joy(Sketch sketch, Throat throat)
    {
        Room(sketch);
        // The letters must be among the mouths that Throat knows, or the lookup throws. The
        // numbers after the level multiply the middle pitch: 84 hertz moves from 96.6 over 134.4
        // to 109.2.
        if (sketch.Variation == 0)
            throat.Call(sketch, 0, 0.34, "ya", 1, 1.15, 1.6, 1.3);
        if (sketch.Variation == 1)
        {
            throat.Call(sketch, 0, 0.15, "ya", 0.8, 1.2, 1.35);
            throat.Call(sketch, 0.18, 0.32, "aa", 1, 1.45, 1.7, 1.2);
        }
        if (sketch.Variation == 2)
            throat.Call(sketch, 0, 0.42, "eia", 1, 1.1, 1.3, 1.65, 1.3);
    }

    private static void Neutral(Sketch sketch, Throat throat)
    {
        Room(sketch);
        if (sketch.Variation == 0)
            throat.Call(sketch, 0, 0.32, "ym", 0.9, 0.95, 1, 1.3);
        if (sketch.Variation == 1)
        {
            // A single letter holds the mouth still, so only the pitch moves: down a little, then
            // up after a pause of 0.06.
            throat.Call(sketch, 0, 0.14, "m", 0.8, 1.05, 1);
            throat.Call(sketch, 0.2, 0.24, "m", 0.9, 1, 1.25);
        }
        if (sketch.Variation == 2)
            throat.Call(sketch, 0, 0.3, "eo", 0.9, 1.2, 1.05, 0.95);
    }

    private static void Pain(Sketch sketch, Throat throat)
    {
        Room(sketch);
        // In every variation the pitch falls from well above the middle register to below it.
        if (sketch.Variation == 0)
            throat.Call(sketch, 0, 0.26, "yu", 1, 1.3, 1, 0.85);
        if (sketch.Variation == 1)
            throat.Call(sketch, 0, 0.3, "ay", 1, 1.5, 1.2, 0.9);
        if (sketch.Variation == 2)
            throat.Call(sketch, 0, 0.24, "ou", 1, 1.25, 1, 0.8);
    }

    /// <summary>
    /// The longest phrase ends at 0.5 seconds, which leaves a quarter of a second for the hall.
    /// </summary>
    private static void Room(Sketch sketch) => (sketch.Hall, sketch.Brightness, sketch.Seconds) = (10, 6500, 0.75);
}
