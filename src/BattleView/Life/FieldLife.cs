/*
 * Fills a battlefield with moving decoration. Add runs for a whole field and creates streams, lake
 * ripples, grass, sunbeams, drifting particles and butterflies under one "life" object. AddTo does
 * the same for a single landscape object on a cell. Both take particle recipes from the two
 * tables, which start from Drift or Rising and override what differs, and start them through Play.
 */
using Viruzurive.Art.Fields;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.Engine.Particles;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Life;

/// <summary>All that moves on a battlefield by itself. It draws from a source of its own: what is seen changes no battle.</summary>
internal static class FieldLife
{
    private const string Fire = "thing/fire";
    /// <summary>
    /// A fixed seed gives the same map the same decoration each time.
    /// </summary>
    private const int Seed = 8;
    private const float OverTheEdge = 150;

    /// <summary>The particles that drift over each land. In their sizes, 1 stands for 100 units of the world.</summary>
    private static readonly Dictionary<string, ParticleRecipe> drifts = new()
    {
        ["plain"] = Drift("leaf", 1.2f) with { Direction = (-35, -10), Speed = (.6f, 1.1f), Spin = (-60, 60) },
        ["desert"] = Drift("breeze", 1.1f) with
        {
            Direction = (-12, 4),
            Speed = (2.2f, 3.4f),
            Life = (2, 3.2f),
            Size = (.9f, 1.6f),
            Turn = (-12, 4),
        },
        ["pass"] = Drift("snowflake", 14) with { Direction = (-110, -60), Speed = (.8f, 1.5f), Size = (.1f, .26f), Spin = (-40, 40) },
        ["embers"] = Drift("ember", 9) with { Direction = (60, 110), Speed = (.7f, 1.6f), Size = (.1f, .22f) },
    };

    /// <summary>The particles that rise from landscape objects.</summary>
    private static readonly Dictionary<string, ParticleRecipe> risings = new()
    {
        ["thing/spring"] = Rising("heal cross", .8f),
        [Fire] = Rising("ember", 5) with { Speed = (.6f, 1.3f), Size = (.08f, .2f), Area = new(.8f, .3f) },
        ["thing/bog"] = Rising("bubble", 1.4f) with { Speed = (.1f, .25f), Size = (.08f, .2f), Life = (.8f, 1.4f) },
        ["thing/vent"] = Rising("smoke", 1.6f) with { Growth = new(.5f, 1, 1.7f) },
    };

    public static void Add(GroundView ground, string land, FieldMap map)
    {
        BattlePictures pictures = ground.resources.pictures;
        Random chance = new(Seed);
        Transform parent = new SceneObject("life", ground.transform).transform;
        Rectangle field = FieldOf(map);
        // The steps below share one random source, so another draw in an early step changes the
        // look of all later ones.
        foreach (Vector2[] stream in FieldPictures.StreamsOf(map))
            AddStream(parent, InTheWorld(stream), map, pictures, chance);
        LakeRipples.Add(
            parent,
            [.. FieldPictures.ShoresOf(map).Select(InTheWorld)],
            pictures.Get("effect/streak"),
            pictures.Get("effect/ripple"),
            chance
        );
        SwayingGrass.Add(parent, map, pictures.Get("blades"), chance);
        Sunbeams.Add(parent, field, pictures.sun);
        // A land without an entry simply gets no drift.
        if (drifts.TryGetValue(land, out ParticleRecipe? drift))
        {
            // The area grows with the map: 10 columns and 8 rows give 14.4 by 9 in the units of
            // the recipe.
            ParticleEmitter air = Play(parent, drift with { Area = new Vector2(map.Columns + map.Rows) * new Vector2(.8f, .5f) }, pictures);
            air.transform.localPosition = GroundView.CellToWorldCenter(new(map.Columns / 2, map.Rows / 2), 0);
            air.sortingOrder = Butterflies.Order;
        }
        if (land == "plain")
            Butterflies.Add(
                parent,
                field,
                [.. Enumerable.Range(0, 3).Select(_ => SomeWhere(map, chance))],
                pictures.Get("effect/butterfly"),
                pictures.Get("token/shadow")
            );
    }

    /// <summary>Whether a landscape object is drawn by moving parts alone. Its still picture is left out then.</summary>
    public static bool IsAlive(string picture) => picture == Fire;

    /// <param name="moving">Receives the moving parts, which need the same place in the drawing order as the thing itself.</param>
    public static void AddTo(GroundCellView cell, string picture, BattlePictures pictures, List<Renderer> moving)
    {
        // A fire passes both conditions: it gets flames here and rising embers from the table
        // below.
        if (picture == Fire)
            moving.Add(
                new SceneObject("flames", cell.transform).Add(new Flames(pictures.Get("effect/flame"), pictures.Get("effect/fire light")))
            );
        if (risings.TryGetValue(picture, out ParticleRecipe? rising))
            moving.Add(Play(cell.transform, rising, pictures));
        // Goes through the whole list, so the caller should pass one that holds no parts of other
        // cells.
        foreach (Renderer renderer in moving)
            (renderer.transform.localPosition, renderer.sortingLayer) = (GroundCellView.Middle, BattleLayers.Ground);
    }

    /// <summary>
    /// Sets neither direction nor speed, so each entry in the table has to. The colours begin and
    /// end transparent, so that particles don't pop in or out.
    /// </summary>
    private static ParticleRecipe Drift(string picture, float perSecond) =>
        new($"effect/{picture}")
        {
            PerSecond = perSecond,
            Loops = true,
            Life = (5, 8),
            Size = (.16f, .3f),
            Turn = (0, 360),
            Colours = [new(1, 1, 1, 0), Vector4.One, Vector4.One, new(1, 1, 1, 0)],
        };

    private static ParticleRecipe Rising(string picture, float perSecond) =>
        new($"effect/{picture}")
        {
            PerSecond = perSecond,
            Loops = true,
            Life = (1.3f, 2.2f),
            Speed = (.3f, .5f),
            Direction = (85, 95),
            Size = (.14f, .26f),
            Area = new(.5f, .2f),
            Colours = [new(1, 1, 1, 0), Vector4.One, new(1, 1, 1, 0)],
        };

    /// <summary>
    /// Leaves the drawing order to the caller: Add sets it for drifts, while AddTo hands the
    /// emitter on without one.
    /// </summary>
    private static ParticleEmitter Play(Transform parent, ParticleRecipe recipe, BattlePictures pictures)
    {
        ParticleEmitter emitter = new SceneObject(recipe.Pictures[0], parent).Add<ParticleEmitter>();
        emitter.transform.localScale = new(GroundCellView.PictureScale, GroundCellView.PictureScale, 1);
        emitter.sortingLayer = BattleLayers.Ground;
        emitter.Play(recipe, pictures.Get);
        return emitter;
    }

    /// <summary>
    /// The stream needs at least two points, and the last two must differ, or there is no direction
    /// to normalize.
    /// </summary>
    private static void AddStream(Transform parent, Vector2[] stream, FieldMap map, BattlePictures pictures, Random chance)
    {
        // Follows the last stretch 150 units past its end, to see what the water runs into.
        Vector2 along = Vector2.Normalize(stream[^1] - stream[^2]),
            beyond = stream[^1] + along * OverTheEdge;
        (float across, float up) = (beyond.X / GroundView.CellWidth - .5f, beyond.Y / GroundView.CellHeight);
        // Undoes the slanted projection. A point at 3 cell widths and -1 cell heights gives across
        // 2.5 and up -1, so cell 3, 1. The stream falls only if it runs down the screen and finds
        // no land there.
        bool falls = along.Y < 0 && !map[(int)MathF.Floor(across - up), (int)MathF.Floor(across + up)].IsLand;
        WaterLights.Add(parent, stream, falls, pictures.Get("effect/streak"), chance);
    }

    /// <summary>
    /// Moves the points in place and returns the same array, so a line must pass through here only
    /// once.
    /// </summary>
    private static Vector2[] InTheWorld(Vector2[] line)
    {
        Vector3 first = GroundView.CellToWorldCenter(default, 0);
        for (int i = 0; i < line.Length; i++)
            line[i] += new Vector2(first.X, first.Y);
        return line;
    }

    /// <summary>
    /// The field is a diamond, and this is the box round it. With 10 columns and 8 rows it is 9
    /// cell widths wide and reaches from -5 to 4 cell heights, before a margin of one cell width is
    /// added.
    /// </summary>
    private static Rectangle FieldOf(FieldMap map) =>
        new Rectangle(
            0,
            -map.Columns * GroundView.CellHeight / 2f,
            (map.Columns + map.Rows) * GroundView.CellWidth / 2f,
            (map.Columns + map.Rows) * GroundView.CellHeight / 2f
        ).Grown(GroundView.CellWidth);

    private static Vector2 SomeWhere(FieldMap map, Random chance)
    {
        Vector3 place = GroundView.CellToWorldCenter(new(Inside(map.Columns), Inside(map.Rows)), 0);
        return new(place.X, place.Y);

        // Keeps off the border cells where it can: 10 cells give 1 to 8, since the upper limit of
        // Next is exclusive. With 2 cells or fewer, any will do.
        int Inside(int cells) => cells > 2 ? chance.Next(1, cells - 1) : chance.Next(cells);
    }
}
