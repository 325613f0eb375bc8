using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Chapters.Landmarks;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Effects;
using Viruzurive.Art.Fields.Ground;
using Viruzurive.Art.Fields.Signs;
using Viruzurive.Art.Fields.Things;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Fields;

/// <summary>
/// Everything that a battlefield shows, drawn when a battle needs it. Sizes are units of the battle's world, in which a cell is 286 x 186.
/// </summary>
public static class FieldPictures
{
    /// <summary>
    /// The most pixels that a ground may have. A larger map is drawn coarser, which is hardly seen, since it has no fine details.
    /// </summary>
    private const float MostGroundPixels = 9_000_000;

    public static IReadOnlyList<string> Lands { get; } = [.. Landscapes.All.Select(land => land.Name)];

    /// <summary>The things that a map of the land can place, and how many cells each fills.</summary>
    public static IEnumerable<(string Name, int Columns, int Rows)> ThingsOf(string land) =>
        FieldThings.Of(Landscapes.Get(land)).Select(thing => (thing.Name, thing.Columns, thing.Rows));

    /// <summary>
    /// The pictures of all that stands or lies on a field, named like "thing/boulder", "decal/flowers" (small things on the floor),
    /// "token/fire", "cell/ours" (marks on cells), "pointer/swords", "number/loss/7" and "blades". The one named "missing" stands in for
    /// whatever has no picture.
    /// </summary>
    /// <param name="things">The things that the map has on it; all that the land knows if none are given.</param>
    public static IReadOnlyList<Artwork> Standing(string land, IReadOnlyCollection<string>? things = null)
    {
        Landscape here = Landscapes.Get(land);
        return
        [
            .. FieldThings
                .Of(here)
                .Where(thing => things is null || things.Contains(thing.Name))
                .Select(thing => Make($"thing/{thing.Name}", pen => pen.At(thing.Middle, () => thing.Draw(pen, here.Palette)))),
            .. Decals.All.Select(decal => Make($"decal/{decal.Name}", pen => decal.Draw(pen, here.Palette))),
            .. Tokens.All.Select(token => Make($"token/{token.Name}", token.Draw)),
            .. Cells(),
            .. Pointers.All.Select(sign => Make($"pointer/{sign.Name}", sign.Draw)),
            .. Digits.All.Select(digit => Make($"number/{digit.Name}", digit.Draw)),
            Make("blades", pen => here.Blades(pen, here.Palette)),
            Make("missing", StandIn.Draw),
        ];
    }

    /// <summary>
    /// The gravestones of fallen fighters by their names, such as "grave/slab". Nobody needs them before the first fighter falls.
    /// </summary>
    public static IReadOnlyList<Artwork> Graves(string land) =>
        [
            .. Signs.Graves.Stones.Select(stone =>
                Make($"grave/{stone.Name}", pen => Signs.Graves.Draw(pen, Landscapes.Get(land).Palette, stone.Draw))
            ),
            Make("grave/shadow", Signs.Graves.Floor),
        ];

    public static IReadOnlyList<string> GraveStones { get; } = [.. Signs.Graves.Stones.Select(stone => $"grave/{stone.Name}")];

    /// <summary>
    /// The marks on cells, named like "cell/ours"; those for a titan on more than one cell are named like "cell 2x2/ours".
    /// </summary>
    public static IReadOnlyList<Artwork> Cells(int columns = 1, int rows = 1)
    {
        string place = columns == 1 && rows == 1 ? "cell" : $"cell {columns}x{rows}";
        Vector2 middle = Grid.Paper((columns - 1) / 2f, (rows - 1) / 2f);
        return
        [
            .. new CellMarks(columns, rows).All.Select(mark => Make($"{place}/{mark.Name}", pen => pen.At(middle, () => mark.Draw(pen)))),
        ];
    }

    /// <summary>The pieces of effects, named like "effect/flame". They are the same in every land.</summary>
    public static IReadOnlyList<Artwork> Effects { get; } =
    [
        .. (
            (EffectPiece[])
                [
                    .. FireEffects.All,
                    .. WaterEffects.All,
                    .. AirEffects.All,
                    .. EarthEffects.All,
                    .. HealingEffects.All,
                    .. PoisonEffects.All,
                    .. BlowEffects.All,
                    .. SignEffects.All,
                ]
        ).Select(piece => Make($"effect/{piece.Name}", piece.Draw)),
    ];

    /// <summary>
    /// The ridges of a land from the farthest, "ridge/0", to the nearest, in pixels of a window 720 high, and "ridge/light", the glow of
    /// the low sun over them, and "ridge/cloud/wide" and "/small", the shadows of clouds.
    /// </summary>
    public static IReadOnlyList<Artwork> Distance(string land)
    {
        Landscape here = Landscapes.Get(land);
        return
        [
            .. Enumerable
                .Range(0, Ridges.Count)
                .Select(ridge => new BoxDrawing($"ridge/{ridge}", Ridges.Width, Ridges.Height, 0, (pen, _) =>
                    Ridges.Draw(pen, here, ridge)
                )),
            new BoxDrawing("ridge/light", 450, 370, 0, (pen, box) =>
                pen.Glow(box.MidX, box.MidY, box.Width / 2, box.Height / 2, here.Palette.Haze, .66f)
            ),
            new BoxDrawing("ridge/cloud/wide", 360, 150, 0, (pen, box) =>
                Shade(pen, box, (.3f, .56f, .3f), (.6f, .44f, .38f), (.78f, .6f, .22f))
            ),
            new BoxDrawing("ridge/cloud/small", 220, 110, 0, (pen, box) => Shade(pen, box, (.4f, .46f, .4f), (.66f, .58f, .34f))),
        ];

        static void Shade(Pen pen, SKRect box, params ReadOnlySpan<(float X, float Y, float Radius)> puffs)
        {
            foreach ((float x, float y, float radius) in puffs)
                pen.Glow(
                    box.Left + x * box.Width,
                    box.Top + y * box.Height,
                    radius * box.Width,
                    radius * box.Height,
                    Drawing.Palette.Violet,
                    .2f,
                    core: .45f
                );
        }
    }

    /// <summary>Whether the province's landmark is one of the things on the map itself.</summary>
    public static bool StandsOn(FieldMap map, string landmark) => map.Things.Contains(FieldThing.NameOf(landmark));

    /// <summary>What stands far behind the field, pale through the air, as the picture "horizon".</summary>
    /// <param name="landmark">
    /// The landmark of the province in which the battle is fought. Without one, the land's own landmark is shown.
    /// </param>
    public static IReadOnlyList<Artwork> Horizon(string land, string? landmark) =>
        [Ridges.Horizon("horizon", Landscapes.Get(land), landmark is null ? null : Landmark.Find(landmark))];

    /// <summary>All landmarks as they stand on the horizon, by their own names, so that developers can look at them.</summary>
    public static IReadOnlyList<Artwork> Horizons(string land) =>
        [.. Landmark.All.Select(landmark => Ridges.Horizon(landmark.Name, Landscapes.Get(land), landmark))];

    /// <summary>
    /// The ridge on which the horizon's landmark stands, and the landmark's middle from the middle of that ridge's picture, in the same
    /// pixels, upwards.
    /// </summary>
    public static (int Ridge, Vector2 Middle) HorizonPlace => Ridges.HorizonPlace;

    /// <summary>
    /// The plain colours behind the farthest ridge and below the nearest one, and that of the sunlight: red, green, blue, opacity.
    /// </summary>
    public static (Vector4 Sky, Vector4 Depth, Vector4 Sun) Beyond(string land)
    {
        LandPalette palette = Landscapes.Get(land).Palette;
        return (Seen(Ridges.Foot(palette, 0)), Seen(Ridges.Foot(palette, Ridges.Count - 1)), Seen(palette.Sun));

        static Vector4 Seen(SKColor colour) => new Vector4(colour.Red, colour.Green, colour.Blue, byte.MaxValue) / byte.MaxValue;
    }

    /// <summary>The whole floor of a map as the picture "ground". Its pivot is the middle of the cell 0, 0.</summary>
    /// <param name="pixelsPerUnit">The wished number of pixels for a unit; large maps get fewer.</param>
    public static Atlas BakeGround(string land, FieldMap map, float pixelsPerUnit)
    {
        GroundPainter painter = new(Landscapes.Get(land), map);
        SKRect box = painter.Bounds;
        float units = Grid.UnitsPerPaper,
            scale = MathF.Min(pixelsPerUnit * units, MathF.Sqrt(MostGroundPixels / (box.Width * box.Height)));
        PixelSheet sheet = Baker.Paint((int)(box.Width * scale), (int)(box.Height * scale), canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(-box.Left, -box.Top);
            using Pen pen = new(canvas);
            painter.Paint(pen);
        });
        Vector2 pivot = Grid.Paper(.5f, .5f) - new Vector2(box.Left, box.Bottom);
        return new(
            "ground",
            sheet,
            [
                new(
                    "ground",
                    new(0, 0, sheet.Width, sheet.Height),
                    new(pivot.X * scale / sheet.Width, -pivot.Y * scale / sheet.Height),
                    scale / units
                ),
            ]
        );
    }

    /// <summary>
    /// The middle lines of a map's streams, from where they come to where they go, in units from the middle of the cell 0, 0, y upwards.
    /// Whoever lets lights run along them makes the water live.
    /// </summary>
    public static IReadOnlyList<Vector2[]> StreamsOf(FieldMap map) => [.. new WaterCourse(map).Streams().Select(InTheWorld)];

    /// <summary>The shores of a map's lakes, and of the islands in them, as closed lines in the same units.</summary>
    public static IReadOnlyList<Vector2[]> ShoresOf(FieldMap map) =>
        [.. new WaterCourse(map).Lakes.Shores(WaterPainter.Width).Select(InTheWorld)];

    private static Vector2[] InTheWorld(Vector2[] line) =>
        [.. line.Select(at => (Grid.Paper(at) - Grid.Paper(.5f, .5f)) * new Vector2(Grid.UnitsPerPaper, -Grid.UnitsPerPaper))];

    private static StandingDrawing Make(string name, Action<Pen> draw) => new(name, draw) { UnitsPerPaper = Grid.UnitsPerPaper };
}
