namespace Viruzurive.Music.Effects;

/// <summary>The sounds of steps on the ground, a heel and a toe. They are heard most of all, so they are the quietest.</summary>
public static class StepEffects
{
    private const double Toe = 0.08; // after the heel

    public static IEnumerable<Effect> All =>
        [
            new("step-grass", Grass, Variations: 4, Quieter: 7),
            new("step-sand", Sand, Variations: 4, Quieter: 7),
            new("step-snow", Snow, Variations: 4, Quieter: 7),
            new("step-stone", Stone, Variations: 4, Quieter: 5),
        ];

    private static void Grass(Sketch sketch)
    {
        sketch.Thump(0, 0.12, sketch.Between(95, 120), 0.4);
        sketch.Wind(0, 0.11, 1500, 2600, 0.8, 0.1, 0.25, 0.5);
        sketch.Crackle(0, 0.1, 24, 1800, 5200, 0.13);
        sketch.Crackle(Toe, 0.1, 24, 1800, 5200, 0.13);
        sketch.Hall = 3;
    }

    private static void Sand(Sketch sketch)
    {
        sketch.Thump(0, 0.09, sketch.Between(70, 85), 0.3);
        sketch.Wind(0, 0.1, sketch.Between(1300, 1600), 900, 0.8, 0.2, 0.25, 0.4);
        sketch.Wind(Toe, 0.17, sketch.Between(2200, 2700), 1500, 0.9, 0.3, 0.3, 0.5); // what trickles back
        sketch.Brightness = 5500;
        sketch.Hall = 3;
    }

    // Snow gives way in small breaks, each a little higher than the one before.
    private static void Snow(Sketch sketch)
    {
        double grain = sketch.Between(380, 460);
        sketch.Thump(0, 0.1, sketch.Between(105, 125), 0.3);
        for (int crunch = 0; crunch < 13; crunch++)
            sketch.Burst(0.014 * crunch + sketch.Between(0, 0.004), 0.005, grain * (1 + 0.09 * crunch), 2.6, 0.6 - 0.035 * crunch);
        sketch.Hall = 3;
    }

    private static void Stone(Sketch sketch)
    {
        double frequency = sketch.Between(900, 1100);
        sketch.Thump(0, 0.08, 130, 0.5);
        sketch.Burst(0, 0.008, 3600, 0.7, 0.5);
        sketch.Strike(0, Material.Stone, frequency, 0.25);
        sketch.Strike(Toe, Material.Stone, frequency * 1.4, 0.16);
        sketch.Crackle(0.01, 0.06, 7, 1500, 3800, 0.16);
        sketch.Hall = 8;
    }
}
