namespace Viruzurive.Music.Effects;

/// <summary>
/// The sounds that are heard now and then in a place. In the place's own loop they would repeat every half minute, which players would
/// notice.
/// </summary>
public static class PasserEffects
{
    public static IEnumerable<Effect> All =>
        [new("cuckoo", Cuckoo, Variations: 3, Quieter: 13), new("roofer", Roofer, Variations: 3, Quieter: 15)];

    /// <summary>A cuckoo, which sings the first two notes of the music's tune.</summary>
    private static void Cuckoo(Sketch sketch)
    {
        for (int call = 0; call < sketch.Take(2, 3, 1); call++)
        {
            sketch.Play("Recorder", 1.4 * call, "F#5", 0.28, 0.5);
            sketch.Play("Recorder", 1.4 * call + 0.42, "D5", 0.4, 0.45);
        }
        Far(sketch);
    }

    /// <summary>A roofer who works three streets away.</summary>
    private static void Roofer(Sketch sketch)
    {
        for (int blow = 0; blow < sketch.Take(3, 4, 2); blow++)
            sketch.Strike(0.6 * blow + sketch.Between(0, 0.04), Material.Plank, 420, 0.5, 0.4);
        Far(sketch);
    }

    private static void Far(Sketch sketch) => (sketch.Hall, sketch.Brightness, sketch.Seconds) = (60, 3200, 4.6);
}
