/*
 * Fills a map with small moving pictures. Add turns the pixel positions of a LandLife into places
 * in the world and gives each new picture a component, which then moves it from frame to frame
 * without further calls. The components derive from MapMover, which supplies the sprite and the
 * test of fog and frame; what fails that test turns transparent but keeps running. The waves also
 * share one random generator and one array of places.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Common.Chance;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Map.Templates;

namespace Viruzurive.Metagame.Warmode.Map.Life;

/// <summary>What moves on a map while nobody touches it: water, smoke, mills and clouds. Nothing of it lies over the fog.</summary>
internal static class MapLife
{
    private const int Waves = 26,
        Clouds = 4;

    public static void Add(SceneObject map, LandLife life)
    {
        // The fixed seed gives the clouds the same heights at each call. The waves keep this
        // generator and draw from it whenever they rise.
        RandomGenerator chance = new(7);
        Vector2[] sea = [.. life.Waves.Select(Place)];
        // A land without waves gets none, because Wave picks an index from places and needs at
        // least one.
        for (int i = 0; i < Waves && sea.Length > 0; i++)
            map.transform.AddSprite("wave", map.Sign(life.IsDry ? "ripple" : "wave"), MapParts.Life)
                .sceneObject.Add(new Wave { places = sea, chance = chance });
        foreach (Vector2 mill in life.Mills.Select(Place))
        {
            SpriteRenderer sails = map.transform.AddSprite("sails", map.Sign("sails"), MapParts.Things + 1);
            sails.transform.localPosition = new(mill, 0);
            sails.sceneObject.Add<Turning>();
        }
        // Phases of 0, .25, .5 and .75 spread a chimney's puffs evenly over one rise.
        foreach (Vector2 chimney in life.Smoke.Select(Place))
            for (int puff = 0; puff < Smoke.Puffs; puff++)
                map.transform.AddSprite("smoke", map.Sign("puff"), MapParts.Life)
                    .sceneObject.Add(new Smoke { from = chimney, phase = puff / (float)Smoke.Puffs });
        // With four clouds, share is .075, .325, .575 and .825, so Drifting starts them at x
        // -18.7, -7.7, 3.3 and 14.3.
        for (int i = 0; i < Clouds; i++)
        {
            SpriteRenderer cloud = map.transform.AddSprite("cloud", map.Sign(i % 2 == 0 ? "cloud/wide" : "cloud/small"), MapParts.Clouds);
            SpriteRenderer shadow = cloud.transform.AddSprite("shadow", map.Sign("cloud/shadow"), MapParts.Life + 1);
            shadow.transform.localPosition = new(1.4f, -2.2f, 0);
            cloud.sceneObject.Add(
                new Drifting
                {
                    shadow = shadow,
                    share = (i + .3f) / Clouds,
                    height = chance.Get(-7f, 8f),
                }
            );
        }
    }

    private static Vector2 Place(Vector2 pixel) =>
        new Vector2(MapParts.Corner.X, MapParts.Corner.Y) + new Vector2(pixel.X, -pixel.Y) / ChapterPictures.PixelsPerUnit;
}

/// <summary>A moving object that is hidden under the fog and stays away from the map's frame.</summary>
internal abstract class MapMover : ComponentUnderProfiler
{
    private const float Edge = .6f;

    private FogRenderer? fog;

    protected SpriteRenderer picture { get; private set; } = null!;

    /// <summary>
    /// A subclass that overrides this has to call it, or picture stays null.
    /// </summary>
    protected override void Created() => picture = Get<SpriteRenderer>();

    /// <summary>Half the size of the area within the book's edge.</summary>
    protected Vector2 Framed =>
        new Vector2(ChapterPictures.ScreenHeight(world.view.aspect) * world.view.aspect, ChapterPictures.SeenHeight) / 2;

    /// <summary>
    /// Expects a point in world units, with the frame centred on 0, 0. The fog is looked up at
    /// first use and again once it no longer exists; a map without fog counts as open.
    /// </summary>
    protected bool IsSeen(Vector2 at) =>
        Vector2.Abs(at) is var away
        && away.X < Framed.X - Edge
        && away.Y < Framed.Y - Edge
        && ((fog.Exists() ? fog : fog = world.scenes.Find<FogRenderer>())?.IsOpenAt(at) ?? true);
}

/// <summary>A wave that rises, runs a little way and disappears, then rises elsewhere.</summary>
internal sealed class Wave : MapMover
{
    private const float Run = .5f;

    private float age = 1,
        life = 1;
    private Vector2 from;
    private bool isSeen;

    public required Vector2[] places { get; init; }
    public required RandomGenerator chance { get; init; }

    protected override void Frame()
    {
        age += world.time.delta / life;
        // Length of life, place and visibility are chosen together and hold until age reaches 1
        // again, so fog that opens meanwhile shows no wave before the next rise. After a very long
        // frame age can exceed 2, and the wave then starts from 0.
        if (age >= 1)
        {
            (age, life, from) = (age > 2 ? 0 : chance.Get(0f, .2f), chance.Get(2.6f, 5f), places[chance.Get(0, places.Length)]);
            isSeen = IsSeen(from);
        }
        picture.alpha = isSeen ? MathF.Sin(age * MathF.PI) * .9f : 0;
        transform.localPosition = new(from.X + age * Run, from.Y - age * .12f, 0);
    }
}

internal sealed class Smoke : MapMover
{
    public const int Puffs = 4;

    private const float Seconds = 5,
        High = 1.7f,
        Aside = .7f;

    private float at;
    private bool isSeen;

    public required Vector2 from { get; init; }
    public required float phase { get; init; }

    protected override void FirstFrame() => at = phase;

    protected override void Frame()
    {
        at += world.time.delta / Seconds;
        if (at >= 1 || !isSeen)
        {
            // Keeping the remainder preserves the spacing between puffs. A hidden puff gets here
            // every frame and so appears once its chimney is open; a visible one asks again only
            // after a full rise.
            at %= 1;
            isSeen = IsSeen(from);
        }
        picture.alpha = isSeen ? MathF.Sin(at * MathF.PI) * .6f : 0;
        transform.localPosition = new(from.X + at * at * Aside, from.Y + at * High, 0);
        transform.localScale = new(.4f + at * .9f, .4f + at * .9f, 1);
    }
}

/// <summary>The sails of a mill.</summary>
internal sealed class Turning : MapMover
{
    private const float DegreesPerSecond = -34;

    private bool isSeen;

    protected override void Frame()
    {
        // Once seen, the sails stay visible and the fog is not asked again.
        if (!isSeen)
            isSeen = IsSeen(new(transform.position.X, transform.position.Y));
        picture.alpha = isSeen ? 1 : 0;
        transform.localRotation += DegreesPerSecond * world.time.delta;
    }
}

/// <summary>A cloud that crosses the whole map with its shadow. It is faint where there is only fog below it.</summary>
internal sealed class Drifting : MapMover
{
    private const float Speed = .34f,
        Reach = 22,
        FromEdge = 3.6f,
        Thick = .55f; // swords below have to stay plain

    private float shown;

    public required SpriteRenderer shadow { get; init; }
    public required float share { get; init; }
    public required float height { get; init; }

    protected override void FirstFrame() => transform.localPosition = new(-Reach + share * 2 * Reach, height, 0);

    protected override void Frame()
    {
        Vector3 at = transform.localPosition;
        transform.localPosition = at with { X = at.X > Reach ? -Reach : at.X + Speed * world.time.delta };
        // The cloud is drawn above the book's edge, so it has to fade before it gets there.
        bool isOver = MathF.Abs(at.X) < Framed.X - FromEdge && IsSeen(new(at.X - 1.6f, at.Y)) && IsSeen(new(at.X + 2.4f, at.Y - 1.2f));
        // A full fade takes two seconds in either direction, and the limits keep a long frame from
        // overshooting.
        shown = Math.Clamp(shown + (isOver ? 1 : -1) * world.time.delta * .5f, 0, 1);
        (picture.alpha, shadow.alpha) = (shown * Thick, shown);
    }
}

/// <summary>A ship that sails up and down the coast.</summary>
internal sealed class Sailing : MapMover
{
    private const float Way = 1.1f,
        Seconds = 46;

    private bool isSeen;
    private float at;

    protected override void Frame()
    {
        at += world.time.delta;
        if (!isSeen)
            isSeen = IsSeen(new(transform.position.X, transform.position.Y));
        picture.alpha = isSeen ? 1 : 0;
        (float sin, float cos) = MathF.SinCos(at / Seconds * MathF.Tau);
        // The ship swings about its parent's origin, so its place on the map has to come from the
        // parent.
        transform.localPosition = new(sin * Way, MathF.Sin(at * 1.4f) * .04f, 0);
        // The ship is mirrored while it sails right. Where cos falls below .125 in size, the
        // picture narrows as if turning, but never under .2: a cos of .01 gives -.08, which
        // becomes -.2.
        transform.localScale = new(
            Math.Clamp(-cos * 8, -1, 1) is var turn && MathF.Abs(turn) < .2f ? MathF.CopySign(.2f, turn) : turn,
            1,
            1
        );
        transform.localRotation = MathF.Sin(at * 1.1f) * 2.4f;
    }
}
