/*
 * Holds the table of looks from which a chapter's land takes its colours and its growth.
 * LandLook.Get finds a look by name, GroundOf finds a province's ground within that look, and
 * ColourOf parses its colour; both lookups throw a ContentException that lists the valid names,
 * and LandFaults reports it to authors. Looks set their colours by position and the rest by
 * initialiser, where whatever is left out keeps its default. They are shared static objects, so
 * callers must treat them and their Grounds as read-only.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Json;

namespace Viruzurive.Art.Chapters;

/// <summary>How the land of a chapter looks: its colours, and what grows on each kind of ground.</summary>
/// <param name="Sea">The sea, sand or ash about all land, with its deep places, its shallows and the foam at the shore.</param>
/// <param name="Road">The road's colour and that of its edge.</param>
/// <param name="Light">The sun's light, which lies over all of the land.</param>
internal sealed record LandLook(
    (string Colour, string Deep, string Shoal, string Foam) Sea,
    string Sand,
    string Cliff,
    string Line,
    string River,
    (string Colour, string Edge) Road,
    string Wild,
    string Light,
    Dictionary<string, Ground> Grounds
)
{
    /// <summary>
    /// Colours are given by position, in the order of the record's parameters: sea, sand, cliff,
    /// line, river, road, wild and light. Many are plain strings side by side, so two that are
    /// swapped still compile and paint the wrong thing. They are parsed when they are used, not
    /// here. A ground's name may stand in several looks with other values: meadow has 4 sheep in
    /// plain and 3 in garden.
    /// </summary>
    private static readonly Dictionary<string, LandLook> all = new()
    {
        ["plain"] = new(
            ("#74AEB0", "#5E9AA3", "#9CCBBF", "#DCEBCF"),
            "#E9D6A2",
            "#A98B74",
            "#6A5A58",
            "#74AEB0",
            ("#EBD7A6", "#A98D58"),
            "#A9B673",
            "#FFE9AE",
            new()
            {
                ["meadow"] = new("#9CC05F", "oak birch birch cypress")
                {
                    Groves = 6,
                    Trees = 4,
                    Homes = 3,
                    Sheep = 4,
                    Blooms = true,
                },
                ["coast"] = new("#AEC468", "cypress birch oak")
                {
                    Groves = 5,
                    Trees = 3,
                    Homes = 2,
                    Sheep = 3,
                    Blooms = true,
                },
                ["wheat"] = new("#D6BF62", "birch autumn cypress")
                {
                    Groves = 3,
                    Trees = 2,
                    Homes = 2,
                    Crop = "wheat",
                    Ricks = 4,
                },
                ["vine"] = new("#B9BC5C", "cypress cypress birch")
                {
                    Groves = 4,
                    Trees = 3,
                    Homes = 2,
                    Crop = "vine",
                    Blooms = true,
                },
                ["heath"] = new("#BDB277", "autumn fir birch")
                {
                    Groves = 4,
                    Trees = 3,
                    Homes = 1,
                    Sheep = 4,
                    Heather = 8,
                    Rocks = 1,
                },
                ["rock"] = new("#C2BC7E", "fir fir autumn")
                {
                    Groves = 5,
                    Trees = 3,
                    Rocks = 4,
                },
                ["orchard"] = new("#A6C763", "apple apple oak")
                {
                    Groves = 9,
                    Trees = 3,
                    Homes = 2,
                    Sheep = 2,
                    Blooms = true,
                },
                ["forest"] = new("#7FAE55", "oak oak birch fir") { Groves = 11, Trees = 6 },
                ["pine"] = new("#8DB06C", "fir fir fir autumn")
                {
                    Groves = 10,
                    Trees = 6,
                    Rocks = 1,
                },
                ["marsh"] = new("#8FB078", "oak birch dead")
                {
                    Groves = 5,
                    Trees = 2,
                    Pools = 5,
                },
                ["dry"] = new("#D6BE78", "autumn dead birch")
                {
                    Groves = 4,
                    Trees = 2,
                    Rocks = 2,
                    Pools = 2,
                },
            }
        ),
        ["desert"] = new(
            ("#E3BC83", "#CF9D6B", "#EED3A0", "#F8E9C2"),
            "#F6E3AE",
            "#B5765A",
            "#7A5048",
            "#6FB4B4",
            ("#F8E8BE", "#C98F5C"),
            "#D99F6C",
            "#FFE9AE",
            new()
            {
                ["dune"] = new("#EBC784", "palm cactus")
                {
                    Groves = 4,
                    Trees = 2,
                    Homes = 1,
                },
                ["mesa"] = new("#DFA571", "cactus dead")
                {
                    Groves = 3,
                    Trees = 2,
                    Rocks = 3,
                },
                ["oasis"] = new("#B4BD6A", "palm palm palm birch")
                {
                    Groves = 8,
                    Trees = 4,
                    Homes = 3,
                    Pools = 3,
                    Blooms = true,
                },
                ["steppe"] = new("#D3BA72", "cactus palm autumn")
                {
                    Groves = 5,
                    Trees = 2,
                    Homes = 2,
                    Sheep = 3,
                    Crop = "wheat",
                },
                ["salt"] = new("#EBDCBB", "dead cactus")
                {
                    Groves = 3,
                    Trees = 2,
                    Pools = 4,
                },
                ["canyon"] = new("#D7966C", "cactus dead")
                {
                    Groves = 3,
                    Trees = 2,
                    Rocks = 4,
                },
            }
        )
        {
            // IsDry makes GroundPainter lay long ripples with shadows about the land in place of
            // waves, choose another colour for the land's shadow, and keep flowers off the tufts.
            // No ground of this look sets its own Rise, so mesa holds for all of them.
            IsDry = true,
            FlatRoofs = true,
            Rise = "mesa",
            WildPlants = "cactus dead palm",
            Shine = ("#FFC24A", .09f),
        },
        ["snow"] = new(
            ("#A9C9D6", "#8FB4C8", "#C9E0E4", "#F4FAF6"),
            "#F3F1E6",
            "#9B9DB4",
            "#68647E",
            "#8FC0D0",
            ("#F7EBD2", "#B9AFC0"),
            "#C5CFD6",
            "#FFE9C8",
            new()
            {
                ["snow"] = new("#E9EDE8", "snowfir snowfir frozen")
                {
                    Groves = 7,
                    Trees = 4,
                    Homes = 1,
                },
                ["tundra"] = new("#CBCBAE", "snowfir fir dead")
                {
                    Groves = 5,
                    Trees = 3,
                    Homes = 2,
                    Sheep = 3,
                    Rocks = 1,
                },
                ["pine"] = new("#C9D6C8", "snowfir snowfir fir") { Groves = 11, Trees = 6 },
                ["rock"] = new("#D0CDCB", "snowfir frozen")
                {
                    Groves = 4,
                    Trees = 3,
                    Rocks = 4,
                },
                ["ice"] = new("#D5E8EA", "frozen snowfir")
                {
                    Groves = 3,
                    Trees = 2,
                    Pools = 4,
                },
            }
        )
        {
            // IsDry stays false here: GroundPainter leaves flowers off the tufts because of
            // IsSnowy, but still paints waves, not ripples, about the land. Rise isn't set either,
            // so it keeps its default of hill.
            IsSnowy = true,
            WildPlants = "snowfir fir frozen",
            Shine = ("#7FA6E8", .09f),
        },
        ["embers"] = new(
            ("#5A4156", "#432F48", "#8A5552", "#C9785A"),
            "#D9A27E",
            "#4C3444",
            "#2F1F34",
            "#F2672A",
            ("#E0BE98", "#6C4A50"),
            "#745664",
            "#FF9E5E",
            new()
            {
                ["ash"] = new("#BDA096", "burnt ember redleaf")
                {
                    Groves = 6,
                    Trees = 3,
                    Rocks = 1,
                },
                ["basalt"] = new("#8D7489", "ember burnt dead")
                {
                    Groves = 5,
                    Trees = 3,
                    Rocks = 3,
                },
                ["sulphur"] = new("#DDBB5C", "dead ember")
                {
                    Groves = 5,
                    Trees = 3,
                    Rocks = 2,
                    Pools = 3,
                },
                ["charcoal"] = new("#94736F", "burnt burnt burnt ember") { Groves = 11, Trees = 6 },
                ["steam"] = new("#B9BD9C", "redleaf redleaf birch")
                {
                    Groves = 6,
                    Trees = 4,
                    Homes = 2,
                    Pools = 4,
                },
            }
        )
        {
            // Dry like desert, so ripples run about this land too, but FlatRoofs keeps its default
            // of false. The share of .1 makes this the strongest Shine in the table.
            IsDry = true,
            Rise = "cinder",
            WildPlants = "burnt ember dead",
            Shine = ("#FF7A3C", .1f),
        },
        ["garden"] = new(
            ("#7DB0BC", "#6699AC", "#A6CFC9", "#E4EFD6"),
            "#EFDFB0",
            "#A58E86",
            "#665868",
            "#7DB0BC",
            ("#F3E3BC", "#B39A72"),
            "#A3B97E",
            "#FFE6B8",
            new()
            {
                ["meadow"] = new("#A5C76A", "oak birch apple")
                {
                    Groves = 6,
                    Trees = 3,
                    Homes = 2,
                    Sheep = 3,
                    Blooms = true,
                },
                ["forest"] = new("#86B35E", "oak birch cypress") { Groves = 11, Trees = 6 },
                ["orchard"] = new("#B0CB6E", "apple apple birch")
                {
                    Groves = 8,
                    Trees = 3,
                    Homes = 3,
                    Blooms = true,
                },
                ["dry"] = new("#D3C083", "autumn cypress")
                {
                    Groves = 4,
                    Trees = 2,
                    Homes = 2,
                },
                ["heath"] = new("#BDB888", "autumn birch")
                {
                    Groves = 4,
                    Trees = 3,
                    Sheep = 3,
                    Heather = 8,
                },
                ["wheat"] = new("#DDC76E", "birch cypress")
                {
                    Groves = 3,
                    Trees = 2,
                    Homes = 2,
                    Crop = "wheat",
                    Ricks = 4,
                },
                ["garden"] = new("#A9C874", "cypress cypress apple")
                {
                    Groves = 7,
                    Trees = 4,
                    Crop = "vine",
                    Blooms = true,
                },
                ["coast"] = new("#B5C978", "cypress birch")
                {
                    Groves = 5,
                    Trees = 3,
                    Homes = 2,
                    Blooms = true,
                },
                ["rock"] = new("#C6C08A", "fir cypress")
                {
                    Groves = 4,
                    Trees = 3,
                    Rocks = 4,
                },
                ["vine"] = new("#BFC468", "cypress birch")
                {
                    Groves = 4,
                    Trees = 3,
                    Homes = 2,
                    Crop = "vine",
                },
                // The last chapter's land borders on all the others, so it has their grounds too.
                ["dune"] = new("#EBC784", "palm cactus palm")
                {
                    Groves = 6,
                    Trees = 3,
                    Rocks = 1,
                    Rise = "mesa",
                },
                ["snow"] = new("#E9EDE8", "snowfir snowfir frozen")
                {
                    Groves = 8,
                    Trees = 4,
                    Rocks = 1,
                    Rise = "peak",
                },
                ["ash"] = new("#A98F92", "burnt ember redleaf")
                {
                    Groves = 7,
                    Trees = 3,
                    Rocks = 1,
                    Rise = "cinder",
                },
            }
        )
        {
            // Just the light differs from the defaults. Rise stays at hill for the land as a
            // whole, which is why the dune, snow and ash grounds name mesa, peak and cinder
            // themselves.
            Shine = ("#FFB0A0", .07f),
        },
    };

    /// <summary>Whether sand, ash or snow lies about the land in place of water.</summary>
    public bool IsDry { get; private init; }
    /// <summary>
    /// Independent of IsDry. In GroundPainter either of them is enough to keep flowers off the
    /// tufts, but the choice between ripples and waves depends on IsDry alone.
    /// </summary>
    public bool IsSnowy { get; private init; }
    /// <summary>
    /// True for desert alone in the table; the other dry look, embers, leaves it false.
    /// </summary>
    public bool FlatRoofs { get; private init; }

    /// <summary>What rises from the land: a kind of <see cref="Scenery.Relief"/>.</summary>
    public string Rise { get; private init; } = "hill";

    /// <summary>The plants of land that no province owns. The first kind is found everywhere.</summary>
    public string WildPlants { get; private init; } = "oak fir oak";

    /// <summary>The hour of the day in this land, which colours all that stands on it.</summary>
    public (string Colour, float Share) Shine { get; private init; } = ("#FFE9AE", 0);

    /// <summary>
    /// Names are matched exactly, so a capital letter in plain would make it unknown. The message
    /// starts with the field's name because LandFaults passes it on with an empty field, and the
    /// two must still read as one sentence.
    /// </summary>
    public static LandLook Get(string name) =>
        all.GetValueOrDefault(name) ?? throw new ContentException($"look is '{name}', which is none of {string.Join(", ", all.Keys)}.");

    /// <summary>Lays the land's light over what has been drawn in an area, and only there.</summary>
    public void Tone(Pen pen, SKRect area)
    {
        // A look that sets no Shine, such as plain, has a share of 0 and is left as it was drawn.
        if (Shine.Share <= 0)
            return;
        using SKPaint light = new() { Color = SKColor.Parse(Shine.Colour).Faded(Shine.Share), BlendMode = SKBlendMode.SrcATop };
        // SrcATop tints what is already there and leaves transparent pixels transparent. Empty
        // places therefore stay clear if the canvas holds a transparent layer; on an opaque one
        // the whole rectangle would be tinted. With an opacity of .09, a red of 100 under a light
        // of 255 becomes 255 * .09 + 100 * .91, about 114.
        pen.Canvas.DrawRect(area, light);
    }

    /// <summary>
    /// Searches the grounds of this look alone: wheat is found in plain and garden, but throws in
    /// desert. LandFaults calls it for each province just to see whether it throws, and catches no
    /// other type than ContentException.
    /// </summary>
    public Ground GroundOf(LandProvince province) =>
        Grounds.GetValueOrDefault(province.ground)
        ?? throw new ContentException($"provinces.ground is '{province.ground}', which is none of {string.Join(", ", Grounds.Keys)}.");

    /// <summary>
    /// Throws as GroundOf does for an unknown ground. GroundPainter uses this one colour for the
    /// flat fill and as the base of patches and tufts, so a change here shifts all three together.
    /// </summary>
    public SKColor ColourOf(LandProvince province) => SKColor.Parse(GroundOf(province).Colour);
}

/// <param name="Plants">Names of <see cref="Scenery.Plants"/>; what comes twice is seen twice as often.</param>
internal sealed record Ground(string Colour, string Plants)
{
    /// <summary>How many groves grow on this ground, and how many trees the largest has.</summary>
    public int Groves { get; init; }
    /// <summary>
    /// A limit for one grove, not a total: forest in plain has 11 groves, and the largest has 6
    /// trees.
    /// </summary>
    public int Trees { get; init; }
    /// <summary>
    /// Counts that a ground leaves out are 0, which asks for nothing of that kind: marsh, forest
    /// and pine have no homes.
    /// </summary>
    public int Homes { get; init; }
    public int Sheep { get; init; }
    public int Rocks { get; init; }
    /// <summary>
    /// Belongs to a ground inside a province. GroundPainter.DrawPools doesn't read it: that method
    /// paints the lakes and clefts that lie between provinces.
    /// </summary>
    public int Pools { get; init; }
    /// <summary>
    /// Must be set beside the crop, which brings no ricks by itself: steppe grows wheat and has
    /// none.
    /// </summary>
    public int Ricks { get; init; }
    public int Heather { get; init; }
    /// <summary>
    /// Null where no crop grows; the table uses wheat and vine. It is apart from the ground's name:
    /// the ground called garden has vine, and steppe has wheat.
    /// </summary>
    public string? Crop { get; init; }
    /// <summary>
    /// Independent of Crop: vine in plain has both, while vine in garden has the crop alone. The
    /// flowers that GroundPainter puts by tufts don't depend on it.
    /// </summary>
    public bool Blooms { get; init; }

    /// <summary>The kind of hills or mountains on this ground, if it differs from the rest of the land.</summary>
    public string? Rise { get; init; }
}
