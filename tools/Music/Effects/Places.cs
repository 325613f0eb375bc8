/*
 * Draws the background loop of each land and brings it to a common loudness. Make runs a scene
 * from All on a sketch that is longer than the loop, and FinishLoop joins it. A scene places its
 * own sounds by the clock and calls Breeze, Birds, Dove or Cicada for those that lands share.
 * Sounds may run past the loop's end, but must be over before the sheet's.
 */
using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Effects;

/// <summary>The background sounds of the lands: loops of half a minute without an audible seam.</summary>
public static class Places
{
    /// <summary>
    /// Breeze and Birds follow this value, but the scenes have their times written out for 28
    /// seconds, such as 5 gusts 5.6 apart or 8 howls 3.5 apart. A longer loop would leave a gap at
    /// their end.
    /// </summary>
    public const double LoopSeconds = 28;

    /// <summary>The seconds that are recorded. They are longer than the loop, so that late sounds can ring on over its beginning.</summary>
    public const double SheetSeconds = LoopSeconds + 10;

    /// <summary>
    /// This is 9 below the common loudness of the effects. It hides the Loudness class in here,
    /// which is why Make writes Mixing.Loudness.
    /// </summary>
    public const double Loudness = -26;

    public static readonly IReadOnlyList<(string Name, Action<Sketch> Draw)> All =
    [
        ("town", Town),
        ("plain", Plain),
        ("desert", Desert),
        ("pass", Pass),
        ("embers", Embers),
        ("evening", Evening),
    ];

    public static Clip Make(string name, Action<Sketch> draw, Hall hall)
    {
        Sketch sketch = new(name, 0, SheetSeconds);
        draw(sketch);
        Clip clip = sketch.FinishLoop(hall, LoopSeconds);
        // Measures the loop as a whole, where EffectMaker goes by the loudest part, because a
        // background is heard throughout.
        clip.Scale(Decibels.ToGain(Loudness - Mixing.Loudness.Integrated(clip)));
        Limiter.Apply(clip, -6);
        return clip;
    }

    private static void Town(Sketch sketch)
    {
        Breeze(sketch, 500, 0.03);
        foreach (double at in (double[])[5.2, 14.8, 24])
            Dove(sketch, at, -0.5);
        Birds(sketch, 9, 2600, 3600, 0.1);
        sketch.Hall = 40;
        sketch.Brightness = 5200;
    }

    private static void Plain(Sketch sketch)
    {
        Breeze(sketch, 900, 0.035);
        Birds(sketch, 26, 2800, 4600, 0.16);
        sketch.Hall = 35;
        sketch.Brightness = 6500;
    }

    private static void Desert(Sketch sketch)
    {
        Breeze(sketch, 420, 0.04);
        // The last gust starts between 22.4 and 24.4 and lasts 5, so it can run past 28 and over
        // the beginning.
        for (int gust = 0; gust < 5; gust++)
            sketch.Wind(gust * 5.6 + sketch.Between(0, 2), 5, 620, 900, 9, 0.06, 0.5, 0.3, sketch.Between(-0.7, 0.7));
        // Cicadas.
        foreach ((double at, double place) in ((double, double)[])[(1.5, -0.6), (9, 0.5), (15.5, -0.2), (22.5, 0.7)])
            Cicada(sketch, at, 4.2, 4100, 0.045, place);
        foreach (double at in (double[])[7.2, 8.1, 26])
            sketch.Strike(at, Material.Coin, 1180, 0.03, 0.5);
        sketch.Hall = 18;
        sketch.Brightness = 5600;
    }

    private static void Pass(Sketch sketch)
    {
        Breeze(sketch, 260, 0.07);
        for (int howl = 0; howl < 8; howl++)
        {
            // Kept for both ends of the howl, so that it rises by 15 to 50% from wherever it
            // starts. Two separate draws could make it fall.
            double from = sketch.Between(300, 460);
            sketch.Wind(
                howl * 3.5 + sketch.Between(0, 1.5),
                sketch.Between(5, 8),
                from,
                from * sketch.Between(1.15, 1.5),
                14,
                0.09,
                sketch.Between(0.4, 0.6),
                0.2,
                sketch.Between(-0.8, 0.8)
            );
        }
        // Only the third time is above 20, so the last icicle gives the lower B6.
        foreach (double at in (double[])[6.5, 17.2, 25.1])
            sketch.Play("Celesta", at, at > 20 ? "B6" : "F#7", 1.2, 0.16); // an icicle
        sketch.Crackle(12, 0.8, 10, 300, 1500, 0.07); // and the ice beneath
        sketch.Hall = 45;
        sketch.Brightness = 4800;
    }

    private static void Embers(Sketch sketch)
    {
        // A rumble lasts 7 and the next starts after 2.8, so two or three sound at once and the
        // ground never falls silent.
        for (int rumble = 0; rumble < 10; rumble++)
            sketch.Wind(rumble * 2.8, 7, 70, sketch.Between(60, 95), 1.2, 0.34, 0.5, 0.25, sketch.Between(-0.4, 0.4));
        Breeze(sketch, 380, 0.05);
        for (int fire = 0; fire < 9; fire++)
            sketch.Crackle(fire * 3.1, 3.6, 26, 700, 4200, 0.09);
        for (int pool = 0; pool < 6; pool++)
            sketch.Drip(pool * 4.7 + 1, 2, 5, 110, 260, 0.09);
        foreach (double at in (double[])[8, 21])
            sketch.Wind(at, 2.4, 3200, 2200, 0.7, 0.05, 0.15, 0.3, 0.4); // steam
        sketch.Hall = 30;
        sketch.Brightness = 5200;
    }

    /// <summary>The land before the capital, with the sounds of an evening at supper time.</summary>
    private static void Evening(Sketch sketch)
    {
        Breeze(sketch, 420, 0.03);
        // Even crickets are higher and on one side, odd ones lower and on the other, so two seem
        // to answer each other.
        for (int cricket = 0; cricket < 8; cricket++)
            Cicada(sketch, cricket * 3.4 + sketch.Between(0, 1), 2.6, cricket % 2 == 0 ? 3900 : 3650, 0.04, cricket % 2 == 0 ? -0.5 : 0.6);
        foreach (double at in (double[])[6, 19.5])
        {
            sketch.Play("Recorder", at, "A4", 0.5, 0.16); // an owl
            sketch.Play("Recorder", at + 0.9, "A4", 0.9, 0.2);
        }
        sketch.Hall = 40;
        sketch.Brightness = 5600;
    }

    // The gusts overlap, so that the wind never stops and is never twice as strong.
    private static void Breeze(Sketch sketch, double frequency, double level)
    {
        // Fourteen gusts start 2 seconds apart and last 8, so four sound at any time. The last
        // ends at 34, within the 38 of the sheet, and the late ones fill the first seconds of the
        // loop, where few have begun.
        for (double at = 0; at < LoopSeconds; at += 2)
            sketch.Wind(
                at,
                8,
                frequency * sketch.Between(0.8, 1.1),
                frequency * sketch.Between(0.9, 1.3),
                0.7,
                level * sketch.Between(0.6, 1),
                0.5,
                0.35,
                sketch.Between(-0.7, 0.7)
            );
    }

    private static void Birds(Sketch sketch, int songs, double low, double high, double level)
    {
        // Place, pitch, loudness and pace are drawn once for each song, so its notes come from one
        // bird.
        for (int song = 0; song < songs; song++)
        {
            double at = sketch.Between(0, LoopSeconds),
                place = sketch.Between(-0.9, 0.9),
                pitch = sketch.Between(low, high),
                loud = level * sketch.Between(0.3, 1),
                step = sketch.Between(0.07, 0.16);
            // The upper bound isn't reached, so a song has 2 to 8 notes. Each fills 90% of its
            // step, which leaves a small gap. The longest song, begun at 28, is over before 29.3.
            for (int note = sketch.Chance.Next(2, 9); note > 0; note--, at += step)
                sketch.Slide(at, step * 0.9, pitch * sketch.Between(0.9, 1.1), pitch * sketch.Between(0.85, 1.25), loud, place);
        }
    }

    /// <summary>
    /// The four notes take 2.15 seconds from the given time, and each sinks by 4%, for example from
    /// 430 to about 413.
    /// </summary>
    private static void Dove(Sketch sketch, double at, double place)
    {
        foreach (
            (double after, double seconds, double pitch) in ((double, double, double)[])
                [(0, 0.35, 430), (0.45, 0.7, 510), (1.25, 0.4, 430), (1.75, 0.4, 425)]
        )
            sketch.Slide(at + after, seconds, pitch, pitch * 0.96, 0.022, place);
    }

    /// <summary>
    /// Multiplies three waves. The first is half a sine over the whole length, so the sound starts
    /// and ends at zero, without a click, and is loudest in the middle. The second beats 23 times a
    /// second, and its square makes the pulses narrower. The third is the tone itself.
    /// </summary>
    private static void Cicada(Sketch sketch, double at, double seconds, double pitch, double level, double place) =>
        sketch.Draw(
            at,
            seconds,
            time =>
                level
                * Math.Sin(Math.PI * time / seconds)
                * Math.Pow(0.5 + 0.5 * Math.Sin(2 * Math.PI * 23 * time), 2)
                * Math.Sin(2 * Math.PI * pitch * time),
            place
        );
}
