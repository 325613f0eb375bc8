/*
 * Draws the sounds of the town's buildings, such as knocks, hammer blows, bells and short horn
 * calls. All pairs each name with a private method, and EffectMaker calls that method with a new
 * Sketch. The methods share no state: each writes layers to its sketch at times in seconds, then
 * may set Hall and Seconds for the result. Levels only balance the layers within one sound,
 * because EffectMaker scales the finished clip.
 */
namespace Viruzurive.Music.Effects;

/// <summary>The sounds of the town's buildings. Each has one of its own, short enough to be heard fifty times a day.</summary>
public static class CityEffects
{
    /// <summary>
    /// Quieter is taken from the common loudness of -17, so the knock with 3 aims at -20 and the
    /// forge with none at -17. Each read builds a new list; EffectMaker reads it once and keeps the
    /// effects.
    /// </summary>
    public static IEnumerable<Effect> All =>
        [
            new("knock", Knock, Variations: 3, Quieter: 3),
            new("build-start", BuildStart),
            new("build-end", BuildEnd),
            new("speed-up", SpeedUp),
            new("arena", Arena, Quieter: 1),
            new("workshop", Workshop, Quieter: 2),
            new("infirmary", Infirmary, Quieter: 2),
            new("heroes", Heroes, Quieter: 1),
            new("statue", Statue, Quieter: 1),
            new("obelisk", Obelisk, Quieter: 1),
            new("shop", Shop, Quieter: 2),
            new("store", Store, Quieter: 2),
            new("telescope", Telescope, Quieter: 2),
            new("tower", Tower, Quieter: 1),
            new("cloakroom", Cloakroom, Quieter: 2),
            new("tavern", Tavern, Quieter: 2),
            new("forge", Forge),
            new("town-level", TownLevel),
            new("flag", Flag, Quieter: 1),
            new("place-hero", PlaceHero, Variations: 2, Quieter: 2),
            new("roll-call-bell", RollCallBell, Quieter: 2),
        ];

    /// <summary>
    /// The church bell's tones are ratios of 220, so its lowest, at 0.5, sounds at 110 Hz. The
    /// burst, the faint anvil and the thump share time 0 and are heard as one blow. The 7 seconds
    /// leave room for the long ring and must stay within EffectMaker's limit of 10.
    /// </summary>
    private static void RollCallBell(Sketch sketch)
    {
        sketch.Strike(0, Material.ChurchBell, 220, 0.9);
        sketch.Burst(0, 0.01, 2600, 0.7, 0.2);
        sketch.Strike(0, Material.Anvil, 1320, 0.05);
        sketch.Thump(0, 0.12, 90, 0.2);
        sketch.Hall = 45;
        sketch.Seconds = 7;
    }

    /// <summary>The sound when the town reaches a new level: bells.</summary>
    private static void TownLevel(Sketch sketch)
    {
        // The bells enter at 0, 0.16 and 0.32, so the harp's D5 at 0.5 comes about one step later
        // and closes the figure.
        sketch.Run("Bells", 0, 0.16, 1.2, 0.5, "D5", "F#5", "A5");
        sketch.Run("Horn", 0.1, 0.2, 0.5, 0.6, "D4", "A4");
        sketch.Play("Harp", 0.5, "D5", 1, 0.6);
        sketch.Hall = 35;
        sketch.Seconds = 2.2;
    }

    /// <summary>The sound of a flag that runs up its pole and is taken by the wind.</summary>
    private static void Flag(Sketch sketch)
    {
        // Four pulls start at 0, 0.11, 0.22 and 0.33. Each lasts 0.1 and begins 150 Hz above the
        // one before, so they stay apart and climb with the flag. The last ends at 0.43, just
        // before the cloth snaps open at 0.48.
        for (int pull = 0; pull < 4; pull++)
            sketch.Wind(0.11 * pull, 0.1, 900 + 150 * pull, 1500 + 150 * pull, 2, 0.25, 0.4);
        sketch.Burst(0.48, 0.03, 500, 0.8, 0.6);
        sketch.Wind(0.48, 0.6, 700, 350, 1, 0.5, 0.1, 0.5);
        sketch.Run("Horn", 0.46, 0.12, 0.5, 0.65, "A3", "D4");
        sketch.Hall = 25;
        sketch.Seconds = 1.5;
    }

    /// <summary>The sound of the cloakroom: name tags that are pushed along a rail.</summary>
    private static void Cloakroom(Sketch sketch)
    {
        sketch.Slide(0, 0.3, 900, 1300, 0.12);
        // The tags clink from 0.04 to 0.38, so the blade at 0.4 sounds as the last one stops. The
        // second plucked note, at 0.28 + 0.12, falls on that same moment.
        sketch.Scatter(0.04, 0.34, 7, Material.Coin, 1500, 2700, 0.4);
        sketch.Strike(0.4, Material.Blade, 1174, 0.35);
        sketch.Run("Pizzicato", 0.28, 0.12, 0.4, 0.6, "D4", "A4", "F#4");
        sketch.Hall = 18;
        sketch.Seconds = 1.3;
    }

    /// <summary>The sound of the tavern: a latch, and two mugs that meet.</summary>
    private static void Tavern(Sketch sketch)
    {
        sketch.Strike(0, Material.Plank, 170, 0.6);
        sketch.Strike(0.09, Material.Wood, 520, 0.4);
        // The mugs are 0.01 apart and on opposite sides, which makes one clink of two things. The
        // first plucked note starts with them at 0.3.
        sketch.Strike(0.3, Material.Stone, 840, 0.5, -0.2);
        sketch.Strike(0.31, Material.Glass, 1180, 0.16, 0.2);
        sketch.Run("Pizzicato", 0.3, 0.11, 0.35, 0.65, "D4", "F#4", "B4");
        sketch.Hall = 16;
        sketch.Seconds = 1.2;
    }

    private static void Knock(Sketch sketch)
    {
        // Drawn once and used for both raps, so that they fall on the same door while the
        // variations differ. The second rap is 4% higher, for example 208 after 200.
        double frequency = sketch.Between(190, 235);
        sketch.Strike(0, Material.Plank, frequency, 0.7);
        sketch.Strike(0.11, Material.Plank, frequency * 1.04, 0.9);
        sketch.Thump(0.11, 0.08, 110, 0.3);
        sketch.Hall = 8;
    }

    private static void BuildStart(Sketch sketch)
    {
        // The time also sets the pitch: the three blows are at 260, 272 and 284 Hz, like a nail
        // that goes in. Change the times and the pitches move too.
        foreach (double at in new[] { 0, 0.24, 0.48 })
        {
            sketch.Strike(at, Material.Plank, 260 + 50 * at, 0.6);
            sketch.Strike(at, Material.Anvil, 1480, 0.07);
            sketch.Thump(at, 0.1, 100, 0.4);
        }
        // The first note falls on the third blow at 0.48, so a change to the blows must move it as
        // well.
        sketch.Run("Pizzicato", 0.48, 0.12, 0.3, 0.7, "D4", "A4");
        sketch.Hall = 14;
    }

    private static void BuildEnd(Sketch sketch)
    {
        sketch.Strike(0, Material.Plank, 300, 0.6);
        sketch.Thump(0, 0.12, 90, 0.5);
        // The two short notes start at 0.12 and 0.26. The next step would be 0.4, which is where
        // the long F#4 and the glockenspiel come in, so these times belong together.
        sketch.Run("Horn", 0.12, 0.14, 0.14, 0.7, "A3", "D4");
        sketch.Play("Horn", 0.4, "F#4", 0.7, 0.85);
        sketch.Run("Glockenspiel", 0.4, 0.08, 0.7, 0.45, "D6", "F#6", "A6");
        sketch.Run("Harp", 0.3, 0.05, 0.9, 0.5, "D4", "F#4", "A4", "D5");
        sketch.Hall = 30;
        sketch.Seconds = 2;
    }

    private static void SpeedUp(Sketch sketch)
    {
        // The tooth is counted up before the time is advanced, so the first gap is 0.065 * 0.93,
        // about 0.06, and each later one is 7% shorter. The eighteenth tooth falls at about 0.61,
        // close to the celesta's entry at 0.6.
        double at = 0;
        for (int tooth = 0; tooth < 18; tooth++, at += 0.065 * Math.Pow(0.93, tooth))
            sketch.Strike(at, Material.Wood, 700 + 45 * tooth, 0.4 + 0.02 * tooth);
        sketch.Wind(0, 0.7, 300, 1800, 1.2, 0.25, 0.9);
        sketch.Run("Celesta", 0.6, 0.07, 0.6, 0.6, "A5", "D6");
        sketch.Hall = 18;
        sketch.Seconds = 1.4;
    }

    private static void Arena(Sketch sketch)
    {
        // The first note ends at 0.16, a breath before the second at 0.18, where the plate and the
        // drum add their weight.
        sketch.Play("Horn", 0, "D4", 0.16, 0.8);
        sketch.Play("Horn", 0.18, "A4", 0.5, 0.9);
        sketch.Strike(0.18, Material.Plate, 370, 0.2);
        sketch.Play("Taiko", 0.18, "D3", 0.4, 0.6);
        sketch.Hall = 30;
        sketch.Seconds = 1.5;
    }

    /// <summary>
    /// Hall and Seconds aren't set here, so the sketch's own values hold. The first plucked note
    /// falls on the second blow at 0.12.
    /// </summary>
    private static void Workshop(Sketch sketch)
    {
        sketch.Strike(0, Material.Plank, 320, 0.5);
        sketch.Strike(0.12, Material.Plank, 380, 0.6);
        sketch.Run("Pizzicato", 0.12, 0.1, 0.3, 0.6, "D4", "F#4", "A4");
    }

    private static void Infirmary(Sketch sketch)
    {
        sketch.Drip(0, 0.4, 6, 700, 1500, 0.25);
        sketch.Run("Celesta", 0.05, 0.12, 0.9, 0.5, "D5", "A5", "F#5");
        sketch.Hall = 35;
        sketch.Seconds = 1.6;
    }

    private static void Heroes(Sketch sketch)
    {
        sketch.Strike(0, Material.Plate, 520, 0.12);
        // The notes at 0.03 and 0.19 lead in steps of 0.16 to the held E4 at 0.35.
        sketch.Run("Horn", 0.03, 0.16, 0.16, 0.75, "A3", "D4");
        sketch.Play("Horn", 0.35, "E4", 0.5, 0.8);
        sketch.Hall = 25;
        sketch.Seconds = 1.5;
    }

    private static void Statue(Sketch sketch)
    {
        sketch.Wind(0, 0.4, 260, 190, 1.4, 0.6, 0.5, 0.9);
        sketch.Scatter(0.05, 0.4, 7, Material.Stone, 300, 800, 0.4);
        // The block comes to rest as the scraping wind ends at 0.4.
        sketch.Thump(0.4, 0.25, 70, 0.8);
        // The three voices start together, slightly before the thump, and are already sounding
        // when it lands.
        foreach (string note in new[] { "D3", "A3", "D4" })
            sketch.Play("Choir", 0.3, note, 0.8, 0.6);
        sketch.Hall = 35;
        sketch.Seconds = 1.8;
    }

    private static void Obelisk(Sketch sketch)
    {
        sketch.Play("Bells", 0, "D4", 1.2, 0.6);
        sketch.Strike(0.08, Material.Glass, 1174.7, 0.08, -0.5);
        sketch.Strike(0.22, Material.Glass, 1760, 0.07, 0.5);
        // It glides from A5 down to D5, the same two notes, an octave lower, that the glass
        // strikes give in reverse order.
        sketch.Wind(0, 1, 880, 587.3, 24, 0.3, 0.5);
        sketch.Hall = 45;
        sketch.Seconds = 2;
    }

    private static void Shop(Sketch sketch)
    {
        sketch.Strike(0, Material.Glass, 2349.3, 0.22, -0.2);
        sketch.Strike(0.09, Material.Glass, 1864.7, 0.2, 0.2);
        sketch.Scatter(0.2, 0.25, 5, Material.Coin, 1300, 2300, 0.35);
        sketch.Play("Pizzicato", 0.09, "D4", 0.3, 0.5);
        sketch.Hall = 16;
    }

    private static void Store(Sketch sketch)
    {
        // Six weak blows 0.035 apart run together into one creak, because the plank's longest tone
        // lasts 0.07. They rise from 240 to 320 Hz and stop at 0.175, before the lid falls at
        // 0.25.
        for (int creak = 0; creak < 6; creak++)
            sketch.Strike(0.035 * creak, Material.Plank, 240 + 16 * creak, 0.14);
        sketch.Thump(0.25, 0.2, 85, 0.9);
        sketch.Crackle(0.25, 0.15, 16, 900, 2500, 0.2);
        sketch.Run("Marimba", 0.25, 0.1, 0.3, 0.6, "D4", "A4");
    }

    private static void Telescope(Sketch sketch)
    {
        // Each tube slides for 0.13 and clicks 0.01 before its end, at 0.12, 0.25 and 0.38. The
        // celesta starts on the last click. The tubes get higher, as narrower ones would.
        foreach (int tube in new[] { 0, 1, 2 })
        {
            sketch.Wind(0.13 * tube, 0.13, 900 + 300 * tube, 1300 + 400 * tube, 3, 0.25, 0.8);
            sketch.Strike(0.13 * tube + 0.12, Material.Plate, 900 + 180 * tube, 0.16);
        }
        sketch.Run("Celesta", 0.38, 0.08, 0.8, 0.5, "D6", "A6");
        sketch.Hall = 25;
        sketch.Seconds = 1.4;
    }

    private static void Tower(Sketch sketch)
    {
        sketch.Wind(0, 1.1, 420, 700, 3, 0.5, 0.4, 0.6);
        sketch.Play("Bells", 0.1, "A4", 1, 0.45);
        sketch.Play("Contrabass", 0.1, "D2", 0.8, 0.6);
        sketch.Hall = 40;
        sketch.Seconds = 1.9;
    }

    private static void Forge(Sketch sketch)
    {
        // The third blow comes after a longer gap and is louder. The sparks start with it at 0.46,
        // and the harp follows at 0.5 and climbs to D6, the pitch of the anvil.
        foreach ((double at, double level) in new[] { (0, 0.3), (0.2, 0.3), (0.46, 0.5) })
        {
            sketch.Strike(at, Material.Anvil, 1174.7, level);
            sketch.Thump(at, 0.08, 120, level);
        }
        sketch.Crackle(0.46, 0.4, 24, 2500, 6000, 0.2);
        sketch.Run("Harp", 0.5, 0.06, 0.9, 0.55, "D5", "F#5", "A5", "D6");
        sketch.Hall = 22;
        sketch.Seconds = 1.7;
    }

    private static void PlaceHero(Sketch sketch)
    {
        sketch.Thump(0, 0.12, 110, 0.8);
        // The armour and the harp note are each picked from two values, which lets the two
        // variations differ.
        sketch.Strike(0.01, Material.Plate, sketch.Take(620, 700), 0.12);
        sketch.Play("Harp", 0.03, sketch.Take("D5", "A4"), 0.6, 0.6);
        sketch.Hall = 10;
    }
}
