/*
 * Holds the catalogue of the town's buildings and turns an entry into a picture, a shadow, a
 * bounding box or a list of moving parts. An entry pairs a name with a build routine and some
 * rough solids; Grades, Statue and Ruin write the repetitive entries, and Find looks one up by
 * name. Drawing, measuring and listing the moving parts all run the same build routine on a pen
 * from MakePen, so they agree with each other. The shadow comes from the solids alone and knows
 * nothing of the build routine.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.City.Buildings;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City;

/// <summary>A house of the town at one of its grades, or what is left of it. Its 0,0 is the middle of its floor.</summary>
/// <param name="Name">The house's own name, an underscore, the grade; "ruins" for what stood there before.</param>
/// <param name="Solids">Roughly what stands there, for its shadow: how far it reaches to each side, and how high.</param>
internal sealed record CityBuilding(
    string Name,
    Action<BuildingPen> Build,
    params (float Left, float Right, float Front, float Back, float High)[] Solids
)
{
    private const float Ink = 3.6f;

    /// <summary>
    /// Names must be unique, because byName is filled from this list and ToDictionary throws on a
    /// repeated key, which would make the whole type fail on first use. Within Grades the position
    /// gives the number: Healers.Hut stands second and becomes "Heal_2", so a grade put in the
    /// middle renames those after it.
    /// </summary>
    public static readonly CityBuilding[] All =
    [
        new("TownHall_1", TownHall.Draw, (-104, 66, -45, 45, 140), (56, 110, -60, -6, 250)) { Flare = .05f, Height = 240 },
        new("Gate_1", TownGate.Draw, (-102, -30, -36, 36, 180), (-38, 60, -20, 20, 130), (36, 108, -36, 36, 180)),
        .. Grades("Barrack", new(Barracks.Bunks, 56, 26, 80), new(Barracks.Draw, 90, 40, 110), new(Barracks.Hall, 110, 60, 130)),
        .. Grades(
            "Heal",
            new(Healers.Bench, 36, 20, 64),
            new(Healers.Hut, 40, 30, 84, IsRound: true),
            new(Healer.Draw, 50, 34, 110),
            new(Healers.Infirmary, 80, 34, 116),
            new(Healers.Hospital, 106, 40, 120)
        ),
        .. Grades(
            "Tavern",
            new(Taverns.DryBoot, 44, 30, 80),
            new(Taverns.PairOfBoots, 60, 32, 116),
            new(Taverns.SevenLeagueBoots, 90, 36, 140)
        ),
        .. Grades("Mage", new(Peoples.ReadingRoom, 56, 28, 90), new(Peoples.Library, 76, 44, 130)),
        .. Grades("Elf", new(Peoples.Stump, 44, 30, 60, IsRound: true), new(Peoples.HollowTree, 50, 20, 180, IsRound: true)),
        .. Grades(
            "Store",
            new(Stores.Cupboard, 28, 14, 84),
            new(Stores.Shed, 42, 28, 76),
            new(Stores.Barn, 50, 40, 106),
            new(Stores.Depot, 86, 36, 100),
            new(Stores.Warehouse, 98, 40, 130),
            new(Stores.Vaults, 112, 52, 90)
        ),
        .. Grades(
            "Mill",
            new(Stores.Handmill, 36, 22, 66),
            new(Stores.Watermill, 50, 34, 116),
            new(Stores.Windmill, 44, 34, 170, IsRound: true)
        ),
        .. Grades(
            "Tabernacle",
            new(Peoples.Tent, 44, 36, 70, IsRound: true),
            new(Peoples.LargeTent, 64, 46, 100, IsRound: true),
            new(Peoples.Camp, 100, 50, 100, IsRound: true)
        ),
        .. Grades("Pyramid", new(Peoples.Mound, 70, 24, 40), new(Peoples.Tomb, 52, 38, 96), new(Peoples.Pyramid, 96, 92, 120)),
        .. Grades(
            "Fire",
            new(Monuments.Fire, 30, 26, 60, IsRound: true),
            new(Totems.Bonfire, 42, 34, 40, IsRound: true),
            new(Totems.Beacon, 34, 28, 140, IsRound: true)
        ),
        .. Grades(
            "Water",
            new(Totems.Trough, 32, 14, 24),
            new(Monuments.Water, 32, 28, 66, IsRound: true),
            new(Totems.Waterfall, 50, 30, 110, IsRound: true)
        ),
        .. Grades(
            "Earth",
            new(Totems.Stone, 22, 12, 60, IsRound: true),
            new(Totems.StoneCircle, 50, 30, 60, IsRound: true),
            new(Totems.Grove, 60, 40, 100, IsRound: true)
        ),
        .. Grades(
            "Air",
            new(Totems.Weathercock, 18, 14, 80, IsRound: true),
            new(Totems.WindHarp, 38, 20, 100, IsRound: true),
            new(Totems.EyeOfTheStorm, 54, 34, 100, IsRound: true)
        ),
        .. Statue("StatueChampions", Statues.Champion),
        .. Statue("StatueFeat", Statues.Oak, isRound: true),
        .. Statue("StatueWise", Statues.Books),
        .. Statue("StatueNomads", Statues.Caravan),
        .. Statue("StatueDamned", Statues.Memorial),
        new("Tower_1", WizardTower.Draw, (-36, 36, -36, 36, 250)) { IsRound = true },
        new("Obelisk_1", Monuments.Obelisk, (-54, 54, -54, 54, 8), (-14, 14, -14, 14, 180)),
        new("Obelisk_2", Monuments.TallObelisk, (-54, 54, -54, 54, 8), (-14, 14, -14, 14, 228)) { Height = 250 },
        new("Market_1", Market.Draw, (-66, 66, -66, 66, 60), (-20, 20, -20, 20, 120), (60, 122, -74, -26, 60)) { IsRound = true },
        new("Colliseum_1", Arena.Draw, (-120, 120, -120, 120, 84)) { IsRound = true },
        new("Telescope_1", Observatory.Draw, (-58, 58, -58, 58, 120)) { IsRound = true },
        Ruin("Heal", Ruins.Heal, 44),
        Ruin("Tavern", Ruins.Tavern, 50),
        Ruin("Mage", Ruins.Mage, 46),
        Ruin("Store", Ruins.Store, 38),
        Ruin("Elf", Ruins.Elf, 34),
        Ruin("Fire", Ruins.Fire, 34, isRound: true),
        Ruin("Obelisk", Ruins.Obelisk, 40),
        Ruin("Market", Ruins.Market, 46),
        Ruin("StatueChampions", Ruins.StatueChampions, 30),
        Ruin("Colliseum", Ruins.Colliseum, 100, isRound: true),
    ];

    /// <summary>
    /// Static fields are set in the order they are written, so this one has to stay below All;
    /// above it, All would still be null.
    /// </summary>
    private static readonly Dictionary<string, CityBuilding> byName = All.ToDictionary(building => building.Name, StringComparer.Ordinal);

    public float Flare { get; init; }
    public float Height { get; init; } = 200;

    /// <summary>Whether the house's floor is round, and with it its shadow.</summary>
    public bool IsRound { get; init; }

    /// <summary>
    /// Gives null for an unknown name, upper and lower case being told apart; a null name throws.
    /// </summary>
    public static CityBuilding? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>Flags and smoke, which the town moves.</summary>
    public IReadOnlyList<MovingPart> ListMovingParts()
    {
        using SKNoDrawCanvas nothing = new(1, 1);
        using Pen sketch = new(nothing);
        // The build runs in full on a canvas that keeps nothing, only so that the pen gathers its
        // moving parts. Each call builds the house anew.
        BuildingPen pen = MakePen(sketch, isStill: false);
        Build(pen);
        return pen.Moving;
    }

    /// <param name="isStill">Whether the flags are drawn too, for a picture in which nothing moves.</param>
    internal void Draw(Pen pen, bool isStill = true) => pen.Inked(ink => Build(MakePen(ink, isStill)), Ink);

    /// <summary>
    /// The shadow goes down first, so that the house covers the part of it that lies under its own
    /// walls.
    /// </summary>
    internal void DrawWithShadow(Pen pen, bool isStill = true)
    {
        DrawShadow(pen);
        Draw(pen, isStill);
    }

    /// <summary>The house with its shadow, as the town shows it.</summary>
    internal StandingDrawing ToDrawing(float unitsPerPaper, string? name = null) =>
        new(name ?? Name, pen => DrawWithShadow(pen, isStill: false)) { UnitsPerPaper = unitsPerPaper };

    /// <summary>The house without its shadow.</summary>
    internal SKRect Measure()
    {
        using SKNoDrawCanvas nothing = new(1, 1);
        using Pen sketch = new(nothing);
        // Build is called directly here and not through Inked as in Draw, so the ink's width is
        // missing from these outlines and is added at the end.
        Build(MakePen(sketch, isStill: false));
        // Starting from the first path keeps the point 0,0 out of the box unless something is
        // drawn there. A build that leaves no outline at all would throw here.
        SKRect box = sketch.Outline[0].Bounds;
        foreach (SKPath path in sketch.Outline)
            box.Union(path.Bounds);
        return SKRect.Inflate(box, Ink, Ink);
    }

    /// <summary>Draws the house's shadow, which the late sun lays out to the right.</summary>
    internal void DrawShadow(Pen pen)
    {
        // A round solid takes its radius from its width alone; front and back only give the
        // middle. The market's stall (60, 122, -74, -26) becomes a circle of radius 31 around
        // 91,-50.
        foreach ((float left, float right, float front, float back, float high) in Solids)
            if (IsRound)
                DrawRoundShadow(pen, (left + right) / 2, (front + back) / 2, (right - left) / 2, high);
            else
                DrawShadow(pen, left, right, front, back, high);
    }

    /// <summary>
    /// The floor is joined to a copy of itself, moved right by .8 and back by .34 of the height: a
    /// height of 60 moves it by 48 and 20.4. The six corners are the outer ones of both floors
    /// taken in turn; the two that fall inside are left out, as they would dent the shape.
    /// </summary>
    internal static void DrawShadow(Pen pen, float left, float right, float front, float back, float high)
    {
        BuildingPen ground = new(pen, Palette.Ink, 0);
        (float x, float y) = (high * .8f, high * .34f);
        pen.Fill(
            Shapes.Angular(
                ground.At(left, front),
                ground.At(right, front),
                ground.At(right + x, front + y),
                ground.At(right + x, back + y),
                ground.At(left + x, back + y),
                ground.At(left, back)
            ),
            SKColor.Parse("#3F2450"),
            .27f
        );
    }

    private static void DrawRoundShadow(Pen pen, float x, float y, float radius, float high)
    {
        // This pen draws nothing; it only turns places on the ground into places on the paper.
        BuildingPen ground = new(pen, Palette.Ink, 0);
        // Thirteen points, 15 degrees apart, make a half circle of 180 degrees, pressed flat by
        // Slant as the ground is seen at an angle.
        Vector2[] Half(Vector2 middle, float size, int from) =>
            [
                .. Enumerable
                    .Range(0, 13)
                    .Select(i =>
                        middle
                        + new Vector2(
                            MathF.Cos((from + i * 15) * MathF.PI / 180) * size,
                            MathF.Sin((from + i * 15) * MathF.PI / 180) * size * BuildingPen.Slant
                        )
                    ),
            ];
        // The left half of the floor's circle runs from 90 to 270 degrees, the right half of the
        // far circle from 270 to 450, so the ends meet in two straight sides without crossing. The
        // far circle has .72 of the radius, which makes the shadow taper: 120 shrinks to 86.4.
        pen.Fill(
            Shapes.Angular([.. Half(ground.At(x, y), radius, 90), .. Half(ground.At(x + high * .8f, y + high * .34f), radius * .72f, 270)]),
            SKColor.Parse("#3F2450"),
            .27f
        );
    }

    /// <summary>
    /// What goes in depends only on the house and isStill, so repeated builds start alike. The
    /// name's length is part of it: a new name of another length changes what the pen is given.
    /// </summary>
    private BuildingPen MakePen(Pen ink, bool isStill) => new(ink, Palette.Ink, Name.Length, Flare, Height) { IsStill = isStill };

    /// <summary>
    /// Wide and Deep are half sizes, counted from the middle: the first "Heal" grade, 36 by 20,
    /// stands from -36 to 36 and from -20 to 20.
    /// </summary>
    private static IEnumerable<CityBuilding> Grades(string name, params Grade[] grades) =>
        grades.Select(
            (grade, i) =>
                new CityBuilding($"{name}_{i + 1}", grade.Build, (-grade.Wide, grade.Wide, -grade.Deep, grade.Deep, grade.High))
                {
                    Flare = .05f,
                    IsRound = grade.IsRound,
                }
        );

    /// <summary>
    /// One routine draws all five grades and is told which by its second argument. Only the
    /// shadow's height grows here, by 16 a grade, from 36 to 100.
    /// </summary>
    private static IEnumerable<CityBuilding> Statue(string name, Action<BuildingPen, int> build, bool isRound = false) =>
        Enumerable
            .Range(1, 5)
            .Select(grade => new CityBuilding($"{name}_{grade}", pen => build(pen, grade), (-26, 26, -20, 20, 20 + grade * 16))
            {
                IsRound = isRound,
            });

    /// <summary>
    /// The depth is .6 of the width, so a ruin of 50 reaches 30 to the front and to the back; the
    /// height of 14 keeps its shadow short.
    /// </summary>
    private static CityBuilding Ruin(string name, Action<BuildingPen> build, float wide, bool isRound = false) =>
        new($"{name}_ruins", build, (-wide, wide, -wide * .6f, wide * .6f, 14)) { IsRound = isRound };

    private sealed record Grade(Action<BuildingPen> Build, float Wide, float Deep, float High, bool IsRound = false);
}
