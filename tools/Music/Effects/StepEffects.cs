namespace Viruzurive.Music.Effects;

/// <summary>Feet on the ground: heard most of all, so they are the quietest.</summary>
public static class StepEffects
{
    public static IEnumerable<Effect> All =>
        [
            new("step-grass", Grass, Variations: 4, Quieter: 7),
            new("step-sand", Sand, Variations: 4, Quieter: 7),
            new("step-snow", Snow, Variations: 4, Quieter: 7),
            new("step-stone", Stone, Variations: 4, Quieter: 7),
        ];

    private static void Grass(Sketch sketch)
    {
        sketch.Thump(0, 0.07, sketch.Between(85, 100), 0.25);
        sketch.Wind(0, 0.11, 1100, 1900, 0.8, 0.16, 0.25, 0.5);
        sketch.Crackle(0, 0.12, 44, 1200, 4200, 0.16);
        sketch.Hall = 3;
    }

    private static void Sand(Sketch sketch)
    {
        sketch.Thump(0, 0.06, sketch.Between(90, 105), 0.25);
        sketch.Wind(0, 0.16, sketch.Between(1500, 1800), 1000, 0.8, 0.3, 0.25, 0.4);
        sketch.Crackle(0.03, 0.13, 30, 1500, 3600, 0.08);
        sketch.Brightness = 5500;
        sketch.Hall = 3;
    }

    // Snow gives way in small breaks, each a little higher than the one before.
    private static void Snow(Sketch sketch)
    {
        double grain = sketch.Between(560, 700);
        for (int crunch = 0; crunch < 9; crunch++)
            sketch.Burst(0.012 * crunch + sketch.Between(0, 0.004), 0.004, grain * (1 + 0.09 * crunch), 2.2, 0.5 - 0.035 * crunch);
        sketch.Wind(0, 0.13, 1500, 2300, 0.8, 0.14, 0.4);
        sketch.Hall = 3;
    }

    private static void Stone(Sketch sketch)
    {
        double frequency = sketch.Between(560, 680);
        sketch.Thump(0, 0.05, 120, 0.4);
        sketch.Strike(0, Material.Stone, frequency, 0.4);
        sketch.Strike(0.028, Material.Stone, frequency * 1.4, 0.16);
        sketch.Crackle(0.01, 0.06, 7, 1500, 3800, 0.16);
        sketch.Hall = 8;
    }
}
