/*
 * Fills the town with thirty small figures that wander along its roads. Created reads the roads
 * from the names of the ground pictures and gives each walker a road and a sideways shift; from
 * then on Frame moves them all. A walker keeps his own position, direction and rest, and learns
 * from Frame only whether a house covers him, which makes him fade. All chance comes from one
 * generator with a fixed seed, which the walkers share.
 */
using Viruzurive.Art.City;
using Viruzurive.Common.Chance;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.City.Houses;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>People who have something to do in town. They keep to the roads, stop for a while, and turn back at the end.</summary>
public sealed class TownFolk : ComponentUnderProfiler
{
    private const int Total = 30,
        OnTheRoad = 1000;
    private const float Speed = .55f,
        StepsPerSecond = 2.3f,
        Hop = .07f,
        Aside = .34f;
    private const float Far = .62f,
        Near = 1.12f,
        FarY = 4,
        NearY = -10; // those at the back are smaller

    private const float Edge = .2f,
        FadesPerSecond = 4;

    private readonly List<Walker> walkers = [];
    private readonly List<HousePicture> houses = [];

    protected override void Created()
    {
        RandomGenerator chance = new(31);
        IReadOnlyList<Sprite> ground = world.resources.LoadAll<Sprite>("Metagame/CityBuilder");
        Vector2[][] walks = TownNotes.FindWalks(ground.Select(sprite => sprite.name));
        foreach (Sprite sprite in ground)
            world.resources.Unload(sprite);
        if (walks.Length == 0)
            return; // a world without pictures
        for (int i = 0; i < Total; i++)
        {
            SpriteRenderer picture = new SceneObject("folk", transform).Add(
                new SpriteRenderer { sprite = world.resources.LoadPicture($"{HouseLife.Pictures}folk/{i % TownLife.Folk}") }
            );
            walkers.Add(new(picture, walks[chance.Get(0, walks.Length)], chance.Get(-Aside, Aside), chance));
        }
    }

    protected override void Frame()
    {
        // Only one walker a frame is checked for being behind a house; houses don't move.
        if (walkers.Count == 0)
            return;
        Walker watched = walkers[(int)(world.time.frame % walkers.Count)];
        watched.isHidden = IsBehindHouse(watched.place);
        foreach (Walker walker in walkers)
            walker.Walk(world.time.delta);
    }

    private bool IsBehindHouse(Vector2 place)
    {
        // The search is repeated until it first finds houses. After that the list is kept, and
        // only isActive is asked anew.
        if (houses.Count == 0)
            houses.AddRange(world.scenes.FindAll<HousePicture>());
        // The cover is shrunk by Edge, so a walker who merely brushes its rim stays visible.
        foreach (HousePicture house in houses)
            if (house.isActive && house.cover.Grown(-Edge).Contains(place))
                return true;
        return false;
    }

    private sealed class Walker(SpriteRenderer picture, Vector2[] way, float aside, RandomGenerator chance)
    {
        /// <summary>
        /// The whole part is the index of a road point, the fraction the way to the next one. With
        /// 5 points it stays at or below 3.99, so way[from + 1] exists; a road needs at least two
        /// points.
        /// </summary>
        private float at = chance.Get(0f, way.Length - 1.01f);
        private int direction = chance.Get(0, 2) * 2 - 1;
        private float rest;
        private float steps = chance.Get(0f, 1f);

        public Vector2 place { get; private set; }

        /// <summary>Whether the walker is behind a house.</summary>
        public bool isHidden { get; set; }

        public void Walk(float seconds)
        {
            picture.alpha = Math.Clamp(picture.alpha + (isHidden ? -1 : 1) * seconds * FadesPerSecond, 0, 1);
            // This comes after the fading, so a resting walker can still vanish or reappear.
            if ((rest -= seconds) > 0)
                return;
            int from = (int)at;
            float length = Vector2.Distance(way[from], way[from + 1]);
            place = Vector2.Lerp(way[from], way[from + 1], at - from) + new Vector2(0, aside);
            // At Y = -3, halfway between FarY and NearY, the size is .62 + .5 * .5 = .87.
            float size = Math.Clamp(Far + (Near - Far) * (place.Y - FarY) / (NearY - FarY), Far, Near);
            // Dividing by the length keeps the pace equal on short and long stretches; the lower
            // limit avoids a division by zero where two points coincide.
            at += direction * seconds * Speed * size / Math.Max(length, .01f);
            if (at < 0 || at >= way.Length - 1 || chance.Get(0f, 1f) < seconds * .04f)
            {
                // The walker stops, by chance or at the end of the road, and then turns back.
                (at, direction, rest) = (Math.Clamp(at, 0, way.Length - 1.01f), -direction, chance.Get(.6f, 4f));
            }
            steps += seconds * StepsPerSecond;
            Transform body = picture.transform;
            body.localPosition = new(place.X, place.Y + MathF.Abs(MathF.Sin(steps * MathF.PI)) * Hop * size, 0);
            body.localRotation = MathF.Sin(steps * MathF.PI) * 4;
            // The picture is unmirrored when the stretch leads right and he walks it forwards, or
            // leads left and he walks it backwards.
            body.localScale = new(way[from + 1].X > way[from].X == direction > 0 ? size : -size, size, 1);
            picture.sortingOrder = OnTheRoad + (int)TownPlan.ToPicture(place.X, place.Y).Y;
        }
    }
}
