/*
 * Moves the flags and smoke puffs of one house. Show builds a picture for each flag and several
 * for each smoke, and Frame then changes them from a shared clock, each shifted by its own phase.
 * Order is remembered, so SetOrder may come before or after Show.
 */
using Viruzurive.Art.City;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>The flags and the smoke of a house. They hang beside its picture, since they keep their own colours when it fades.</summary>
public sealed class HouseLife : ComponentUnderProfiler
{
    public const string Pictures = "Metagame/CityBuilder/Life/";

    /// <summary>What moves lies above all that stands, so that houses and ground are painted once.</summary>
    public const int InTheAir = 2000;

    private const float FlagsPerSecond = 9,
        SmokeSeconds = 4.6f,
        SmokeHeight = 1.7f;
    private const int Puffs = 4;

    private readonly List<Mover> movers = [];
    private SceneObject? place;
    private Sprite[] flags = [];
    private int order;
    private float now;

    public void Show(IEnumerable<HouseMovement> parts)
    {
        // The old pieces go first, so Show may be called again when the house changes. A flag
        // needs at least one loaded flag picture, since it starts with the first.
        place?.Destroy();
        movers.Clear();
        place = new("Life", transform.parent);
        foreach (HouseMovement part in parts)
            for (int i = 0; i < (part.IsSmoke ? Puffs : 1); i++)
            {
                SpriteRenderer picture = new SceneObject(part.IsSmoke ? "smoke" : "flag", place.transform).Add(
                    new SpriteRenderer
                    {
                        sprite = part.IsSmoke ? world.resources.LoadPicture(Pictures + "puff") : flags[0],
                        color = part.Colour,
                    }
                );
                picture.transform.localPosition = new(part.At, 0);
                picture.transform.localScale = new(part.Size);
                // Four puffs get the phases 0, .25, .5 and .75 and follow each other evenly. Flags
                // are shifted by .37 seconds per piece before them, so that they don't flap in
                // step.
                movers.Add(new(picture, part, part.IsSmoke ? i / (float)Puffs : movers.Count * .37f));
            }
        SetOrder(order);
    }

    public void SetOrder(int order)
    {
        this.order = order;
        foreach (Mover mover in movers)
            mover.Picture.sortingOrder = order + InTheAir;
    }

    /// <summary>Hides the flags and the smoke while the house is under construction.</summary>
    public void Rest(bool rests)
    {
        // Nothing is remembered: before Show there is nothing to hide, and a new Show begins with
        // visible pieces.
        if (place is not null)
            place.active = !rests;
    }

    /// <summary>
    /// Pictures that don't load are left out, which is why Frame counts by flags.Length and not by
    /// FlagPhases.
    /// </summary>
    protected override void Created() =>
        flags = [
            .. Enumerable
                .Range(0, TownLife.FlagPhases)
                .Select(phase => world.resources.LoadPicture($"{Pictures}flag/{phase}"))
                .OfType<Sprite>(),
        ];

    protected override void Frame()
    {
        now += world.time.delta;
        foreach (Mover mover in movers)
        {
            if (!mover.Part.IsSmoke)
            {
                mover.Picture.sprite = flags[(int)((now + mover.Phase) * FlagsPerSecond) % flags.Length];
                continue;
            }
            // Age runs from 0 to 1 in 4.6 seconds and starts over. After 2.3 seconds, a puff of
            // phase .25 has age .75 and size 1.325.
            float age = (now / SmokeSeconds + mover.Phase) % 1,
                size = .5f + age * 1.1f;
            // Alpha is 0 at both ends of a puff's life, which hides its jump back to the start.
            mover.Picture.alpha = MathF.Sin(age * MathF.PI) * .8f;
            // The height grows evenly but the drift with the square of age, so the smoke bends
            // sideways as it climbs.
            mover.Picture.transform.localPosition = new(mover.Part.At.X + age * age * .9f, mover.Part.At.Y + age * SmokeHeight, 0);
            mover.Picture.transform.localScale = new(size, size, 1);
        }
    }

    private sealed record Mover(SpriteRenderer Picture, HouseMovement Part, float Phase);
}
