/*
 * Bakes a land's standing things, ground and distant ridges, and composes them into one picture on
 * a PictureBoard. The first Save builds a sample map from the letters in Map and hands it to the
 * second, which MapSheet also calls with maps of the game. The second fits the map into a 16:9
 * picture, then draws from back to front: distance, ground, and the things sorted by depth.
 * Lengths are in board units, which the board multiplies by its scale to get pixels.
 */
using System.Diagnostics;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Fields;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws a map of a land as a battle shows it, without fighters, and prints how long that took.</summary>
internal static class FieldSheet
{
    /// <summary>
    /// Width of a ridge picture, and how far its upper edge lies above its crest line, both for a
    /// screen 720 high.
    /// </summary>
    private const float Ridge = 1900,
        Crest = 130;

    /// <summary>The room above the farthest cells, for tall objects that stand on them.</summary>
    private const float Air = 160;

    // The farthest row comes first. - is no land, . is a free cell, ~ is water, and * belongs to the thing to its lower left. The letters
    // are explained below.
    private const string Map = """
        --.fW**.et
        -l.oe.wf.b
        ~~~.wm..ac
        r.~~#~.e.w
        ba.wf~f.h.
        f...e~~~~~
        **.fa.!w.t
        O*..a.waeb
        cf.e..fsw-
        ew.r.bha--
        """;

    private static readonly Dictionary<char, string> tokens = new()
    {
        ['f'] = "fire",
        ['a'] = "air",
        ['e'] = "earth",
        ['w'] = "water",
        ['h'] = "health",
        ['m'] = "moves",
    };
    private static readonly Dictionary<char, string> everywhere = new()
    {
        ['r'] = "boulder",
        ['s'] = "standing stone",
        ['l'] = "flat rock",
        ['W'] = "long wall x",
        ['o'] = "spring",
        ['!'] = "fire",
        ['#'] = "bridge y",
    };
    /// <summary>
    /// The order within a land matters: the letters b, c, t and O in Map pick the entries 0 to 3.
    /// </summary>
    private static readonly Dictionary<string, string[]> own = new()
    {
        ["plain"] = ["round bush", "wide bush", "tall bush", "oak"],
        ["desert"] = ["cactus", "dry bush", "palm", "colossus"],
        ["pass"] = ["fir", "snow drift", "crystals", "ice crag"],
        ["embers"] = ["burnt tree", "horned skull", "obsidian", "basalt"],
    };

    /// <summary>
    /// The land must be a key of own, since the map uses letters that are looked up there.
    /// </summary>
    public static void Save(string file, string land, int height)
    {
        string[] rows = Map.ReplaceLineEndings("\n").Split('\n');
        FieldMap map = new(rows[0].Length, rows.Length);
        List<(string Picture, int X, int Y)> things = [];
        for (int x = 0; x < map.Columns; x++)
        for (int y = 0; y < map.Rows; y++)
        {
            // Rows are counted from the last line of the text, so y = 0 is the nearest row and y =
            // 9 the first line.
            char sign = rows[^(y + 1)][x];
            // In the desert, c has index 1 in "bctO" and becomes "dry bush". A letter that is in
            // neither table has index -1 and gives no thing.
            string? thing = everywhere.GetValueOrDefault(sign) ?? ("bctO".IndexOf(sign) is >= 0 and var i ? own[land][i] : null);
            // The values are land, water, free cell and thing. A bridge counts as water with a
            // thing on it, and a cell with a token counts as free, while * is land that is neither
            // free nor has a thing of its own.
            map[x, y] = new(sign != '-', sign is '~' or '#', sign == '.' || tokens.ContainsKey(sign), thing);
            if (thing is not null)
                things.Add(($"thing/{thing}", x, y));
            if (tokens.TryGetValue(sign, out string? token))
                things.Add(($"token/{token}", x, y));
        }

        Save(file, land, map, things, height);
    }

    /// <summary>Saves a picture of the whole map, as large as the picture's size allows.</summary>
    public static void Save(string file, string land, FieldMap map, IEnumerable<(string Picture, int X, int Y)> things, int height)
    {
        int width = height * 16 / 9;
        // Takes the smaller of the two scales, so that the map fits both ways. A map of 10 x 10 at
        // height 1080 gives 1080 / 2020 = 0.53 and 1920 / 3020 = 0.64, so the height decides.
        float across = map.Columns + map.Rows,
            scale = MathF.Min(height / (93 * across + Air), width / (143 * across + Air));
        // Measures the three bakes alone, since the time is read before anything is laid on the
        // board.
        Stopwatch watch = Stopwatch.StartNew();
        using Atlas standing = Baker.Bake("field", FieldPictures.Standing(land), scale),
            ground = FieldPictures.BakeGround(land, map, scale),
            distance = Baker.Bake("distance", FieldPictures.Distance(land), height / 720f);
        Console.WriteLine(
            $"{land}: {watch.Elapsed.TotalMilliseconds:0} ms; things {standing.Sheet.Width} x {standing.Sheet.Height}, ground {ground.Sheet.Width} x {ground.Sheet.Height}, distance {distance.Sheet.Width} x {distance.Sheet.Height}"
        );

        using PictureBoard board = new(width / scale, height / scale, scale, "#000000");
        board.Add(standing);
        board.Add(ground);
        board.Add(distance, smooth: true);
        // The distance comes first because later pictures cover earlier ones. At, below, then
        // turns cells into board units: a step in x goes 143 right and 93 down, a step in y 143
        // right and 93 up.
        DrawDistance(board, distance, width / scale, height / scale);
        (float X, float Y) At(float x, float y) =>
            (
                width / scale / 2 + 143 * (x + y + 1 - (map.Columns + map.Rows) / 2f),
                height / scale / 2 + Air / 4 + 93 * (x - y - (map.Columns - map.Rows) / 2f)
            );
        (float originX, float originY) = At(0, 0);
        board.Stand("ground", originX, originY);
        // A small x - y lies high on the picture and thus far away, so it is drawn first and
        // nearer things cover it. The sort is stable: things of one cell keep the order in which
        // the caller listed them.
        foreach ((string picture, int x, int y) in things.OrderBy(thing => thing.X - thing.Y))
        {
            (float left, float top) = At(x, y);
            if (picture.StartsWith("token/", StringComparison.Ordinal))
            {
                // The shadow stays near the ground while the token itself is raised by 20, so that
                // it seems to float.
                board.Stand("token/shadow", left + 5, top + 14);
                top -= 20;
            }
            board.Stand(picture, left, top);
        }
        board.Save(file);
    }

    /// <summary>
    /// Lays the ridges from the farthest to the nearest, with numbers for a screen 720 high that
    /// unit turns into board units. The board's scale then leads back to height / 720 in pixels,
    /// the scale at which this atlas was baked.
    /// </summary>
    private static void DrawDistance(PictureBoard board, Atlas distance, float width, float height)
    {
        float unit = height / 720;
        // Height of each crest line from the top, farthest first. Neighbours are at most 152 apart
        // and the pictures 290 high, so they overlap without a gap.
        float[] crests = [46, 134, 240, 376, 528];
        for (int i = 0; i < crests.Length; i++)
        {
            if (i == 0)
                board.Fill(0, 0, width, height, LowestColour(distance, "ridge/0"));
            board.Place($"ridge/{i}", (width - Ridge * unit) / 2, (crests[i] - Crest) * unit, Ridge * unit, 290 * unit);
            // Drawn after ridge 2, so that the ridges 3 and 4 cover the light. On a 16:9 board its
            // centre falls on the upper left corner.
            if (i == 2)
                board.Place("ridge/light", -900 * unit + (width - 1280 * unit) / 2, -740 * unit, 1800 * unit, 1480 * unit);
        }
        // Continues the nearest ridge to the lower edge in its own colour. It starts at 289 of the
        // picture's 290 units, and this overlap of one unit hides the seam.
        board.Fill(0, (crests[^1] - Crest + 289) * unit, width, height, LowestColour(distance, "ridge/4"));
    }

    /// <summary>
    /// Reads the pixel in the middle of the picture's second row from below, straight from the
    /// bytes of the sheet. The picture has to be at least two pixels high, and its alpha is
    /// ignored.
    /// </summary>
    private static Tint LowestColour(Atlas atlas, string name)
    {
        PixelArea area = atlas.Get(name).Area;
        ReadOnlySpan<byte> at = atlas.Sheet.Bytes[
            ((area.Y + area.Height - 2) * atlas.Sheet.Stride + (area.X + area.Width / 2) * PixelSheet.BytesPerPixel)..
        ];
        return new(at[0], at[1], at[2]);
    }
}
