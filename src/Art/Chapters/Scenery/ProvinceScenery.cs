/*
 * Plans everything that stands in one province while it is constructed, and paints that plan
 * whenever Draw is called. The planning steps ask Spot for free places and store drawing actions
 * in two lists: flat for what lies on the ground, standing for what must be sorted by depth.
 * Random choices are made during planning and kept as values or seeds, so repeated drawing gives
 * the same picture. Spot remembers each place it gives out, which makes the order of the planning
 * steps part of the result.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Art.Chapters.Landmarks;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Scenery;

/// <summary>
/// All that stands in one province: its landmark, and about it woods, fields and people's homes. Room is kept for signs and armies.
/// </summary>
internal sealed class ProvinceScenery
{
    /// <summary>
    /// Used both to draw the mill and to find its hub on the map, so that the two stay together.
    /// </summary>
    private const float MillSize = 1.15f;

    private readonly LandScene scene;
    private readonly ProvinceShape shape;
    private readonly Ground ground;
    /// <summary>
    /// Corners of the box around the border, from which Spot draws its tries. An empty ring would
    /// throw here.
    /// </summary>
    private readonly Vector2 foot,
        least,
        most;
    /// <summary>
    /// Seeded from the province's id, for instance 98 for id 3. Actions that run at drawing time
    /// must not use it, or a second Draw would differ from the first.
    /// </summary>
    private readonly Random chance;
    private readonly List<(Vector2 At, float Radius)> taken = [];
    private readonly List<Action<Pen>> flat = [];
    /// <summary>
    /// Y is the foot of the thing on the map, by which Draw sorts.
    /// </summary>
    private readonly List<(float Y, Action<Pen> Draw)> standing = [];

    public ProvinceScenery(LandScene scene, ProvinceShape shape)
    {
        (this.scene, this.shape) = (scene, shape);
        LandProvince province = scene.Plan.Land.provinces[shape.Id];
        (ground, foot, chance) = (scene.Look.GroundOf(province), province.Foot, new(shape.Id * 31 + 5));
        (least, most) = (shape.Ring.Aggregate(Vector2.Min), shape.Ring.Aggregate(Vector2.Max));
        // Without a landmark nothing is placed at the foot, but Spot still keeps that ground free.
        if (Landmark.Find(province.landmark) is { } landmark)
        {
            Place(foot, ChapterPictures.LandmarkSize, landmark.Draw);
            // The shadow goes with the flat things, so it can't fall over trees or houses standing
            // nearby.
            flat.Add(pen => pen.Placed(foot.X, foot.Y, () => landmark.DrawShadow(pen), ChapterPictures.LandmarkSize));
        }
        // Fields need the most room and are placed first; groves come last and fill what is left.
        // Another order would give another landscape, since the steps share both the random
        // sequence and the taken places.
        AddLand();
        AddLife();
        AddGroves();
    }

    /// <summary>Chimneys that smoke, and the hubs of mills.</summary>
    public List<Vector2> Chimneys { get; } = [];
    public List<Vector2> Mills { get; } = [];

    /// <summary>The area that the province's scenery covers, in pixels of the map.</summary>
    public SKRect Area => new(least.X - 90, MathF.Min(least.Y - 110, foot.Y - 330), most.X + 110, most.Y + 50);

    public void Draw(Pen pen)
    {
        foreach (Action<Pen> draw in flat)
            draw(pen);
        // Things further down the map are nearer to the viewer and must cover those behind. The
        // sort is stable, so things of equal Y keep the order in which they were added.
        foreach ((_, Action<Pen> draw) in standing.OrderBy(thing => thing.Y))
            draw(pen);
        scene.Look.Tone(pen, Area);
    }

    private void AddLand()
    {
        LandLook look = scene.Look;
        if (ground.Crop is { } crop)
            for (int i = 0; i < 5; i++)
                if (Spot(70, 82) is { } at)
                {
                    // Vine has one fixed soil colour and uses no random number here; other crops
                    // pick one of three.
                    SKColor colour = Parse(crop == "vine" ? "#C4AC66" : ((string[])["#EBC85E", "#E2B650", "#F0D67E"])[chance.Next(3)]);
                    (float wide, float high) = (chance.Between(140, 180), chance.Between(78, 100));
                    flat.Add(pen =>
                        pen.Placed(at.X, at.Y, () => Farmland.Field(pen, wide, high, colour, crop == "vine" ? Parse("#6A9447") : null))
                    );
                }
        for (int i = 0; i < ground.Heather; i++)
            if (Spot(26, 44) is { } at)
                for (int bush = 0; bush < 7; bush++)
                {
                    // The tufts' centres lie at most about 41 from the spot, which itself is at
                    // least 44 from the border, so they stay inside the province.
                    Vector2 place = at + new Vector2(chance.Between(-38, 38), chance.Between(-16, 16)),
                        size = new(chance.Between(9, 14), chance.Between(6, 10));
                    SKColor colour = Parse(((string[])["#B07FA6", "#C495AE", "#9A6E9C"])[chance.Next(3)]);
                    flat.Add(pen => pen.Surface(Shapes.Oval(place.X, place.Y, size.X, size.Y), colour, 2.4f, 0, 0, alone: false));
                }
        for (int i = 0; i < ground.Pools; i++)
            if (Spot(54, 66) is { } at)
            {
                (int seed, SKColor water, SKColor deep) = (
                    chance.Next(),
                    Parse(ground.Plants.StartsWith("dead", StringComparison.Ordinal) ? "#F8F1E2" : look.River),
                    Parse(
                        ground.Plants.StartsWith("dead", StringComparison.Ordinal) ? "#DCC6AC"
                        : look.IsDry ? "#4E94A0"
                        : look.Sea.Deep
                    )
                );
                // A new Random from the kept seed at each drawing gives the pool the same outline
                // every time.
                flat.Add(pen => pen.Placed(at.X, at.Y, () => Farmland.Pool(pen, new(seed), 54, 21, water, deep, Parse(look.Cliff))));
            }
        for (int i = 0; i < ground.Rocks; i++)
            if (Spot(64, 74) is { } at)
            {
                (float wide, int seed, string kind) = (
                    chance.Between(130, 180),
                    chance.Next(),
                    ground.Rise ?? (look.IsSnowy ? "peak" : look.Rise)
                );
                // Height as a share of the width: a mesa 150 wide is 84 high, a peak of that width
                // 120.
                float share = kind switch
                {
                    "peak" => .8f,
                    "mesa" => .56f,
                    "cinder" => .7f,
                    _ => .54f,
                };
                Place(at, 1, pen => Relief.Draw(pen, kind, wide, wide * share, new(seed), look));
            }
    }

    private void AddLife()
    {
        // Without ricks there is no mill, and Spot isn't even asked, so no place is used up.
        if (ground.Ricks > 0 && Spot(54, 70) is { } mill)
        {
            Place(mill, MillSize, Farmland.Mill);
            Mills.Add(mill + Farmland.MillHub * MillSize);
        }
        if (ground.Homes > 0 && Spot(66, 74) is { } hamlet)
        {
            // One column of smoke for the whole hamlet, measured from its middle and not from a
            // single cottage.
            Chimneys.Add(hamlet + new Vector2(6, -92));
            for (int i = 0; i < ground.Homes; i++)
            {
                // Copied for each cottage because the action runs later, when the loop's own i has
                // already reached its end.
                int kind = shape.Id + i;
                // Centres the row and staggers it: three homes stand near -62, 0 and 62, at
                // heights -18, 18 and -18.
                Place(hamlet + new Vector2((i - (ground.Homes - 1) / 2f) * 62 + chance.Between(-5, 5), i % 2 * 36 - 18), 1.1f, pen =>
                    Farmland.Cottage(pen, kind, scene.Look.FlatRoofs)
                );
            }
        }
        for (int i = 0; i < ground.Ricks; i++)
            if (Spot(24, 44) is { } at)
                Place(at, 1.2f, Farmland.Rick);
        for (int i = 0; i < ground.Sheep; i++)
            if (Spot(18, 42) is { } at)
            {
                bool left = chance.Next(2) == 0;
                Place(at, 1.2f, pen => Farmland.Sheep(pen, left));
            }
    }

    private void AddGroves()
    {
        string[] plants = ground.Plants.Split(' ');
        for (int grove = 0; grove < ground.Groves; grove++)
        {
            // Every third grove, beginning with the first, has half the trees. With Trees at 6
            // those have 3 and the others 4 to 6; with 0 there is still one tree.
            int many = grove % 3 == 0 ? Math.Max(1, ground.Trees / 2) : chance.Next(Math.Max(1, ground.Trees - 2), ground.Trees + 1);
            // Six trees ask for 68 of room and 60 to the border. If that fails, a tighter place
            // will do for the same number, and otherwise the grove is left out.
            if ((Spot(20 + 8 * many, 42 + 3 * many) ?? Spot(30, 40)) is not { } middle)
                continue;
            // The grove's main plant. Six times in seven a tree is of this kind, else it is drawn
            // from the whole list.
            string kind = plants[chance.Next(plants.Length)];
            // Trees are large in the middle of a grove and small at its rim.
            for (int i = 0; i < many; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * 2.4f);
                // The root spreads the trees evenly as the angle turns by 2.4 radians each time:
                // the first stands in the middle, the sixth about 42 away before the flattening.
                float away = 19 * MathF.Sqrt(i),
                    size = chance.Between(1.16f, 1.36f) - .05f * i;
                (string plant, int seed) = (chance.Next(7) > 0 ? kind : plants[chance.Next(plants.Length)], chance.Next());
                Vector2 at = middle + new Vector2(away * 1.35f * cos, away * .72f * sin);
                // Shadows are flat, so they lie beneath all trees, including those of other
                // groves.
                flat.Add(pen => pen.Fill(Shapes.Oval(at.X + 18 * size, at.Y + 1, 28 * size, 7 * size), Farmland.Shadow, .22f));
                Place(at, size, pen => Plants.Draw(pen, plant, new(seed)));
            }
        }
    }

    private void Place(Vector2 at, float size, Action<Pen> draw) =>
        standing.Add((at.Y, pen => pen.Placed(at.X, at.Y, () => draw(pen), size)));

    /// <summary>Looks for a free place in the province.</summary>
    /// <param name="room">How much room must be free about the place.</param>
    /// <param name="edge">How far from the border the place must be.</param>
    private Vector2? Spot(float room, float edge)
    {
        // Gives up with null after 60 tries, and callers then leave the thing out. Each try takes
        // two random numbers, so a changed rule here shifts all that is planned afterwards.
        for (int tried = 0; tried < 60; tried++)
        {
            Vector2 at = new(chance.Between(least.X, most.X), chance.Between(least.Y, most.Y)),
                from = at - foot;
            bool isKept =
                (new Vector2(from.X / 176, (from.Y + 60) / 150)).LengthSquared() < 1 // the landmark's own place
                || MathF.Abs(from.X) < 190 && from.Y is > -10 and < 128 // signs below it
                || MathF.Abs(from.X) < 110 && from.Y is > -330 and < 0; // behind it
            // The distance kept from roads grows with the room: 59 for a field that asks for 70.
            if (isKept || !shape.Contains(at) || shape.DistanceToBorder(at) < edge || scene.IsOnRoad(at, 24 + room * .5f))
                continue;
            // Vertical distance counts one and a half times, so where 90 is needed sideways, 60 is
            // enough up or down.
            if (taken.Any(other => ((at - other.At) * new Vector2(1, 1.5f)).Length() < other.Radius + room))
                continue;
            // The place is reserved at once, whether or not the caller uses it.
            taken.Add((at, room));
            return at;
        }
        return null;
    }
}
