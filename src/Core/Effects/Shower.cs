using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Effects;

/// <summary>Small pictures that are thrown over a window, tumble and fade: coins, sparks, splinters. All of them are one graphic.</summary>
public sealed class Shower : Graphic
{
    private const int Seed = 7; // each show looks the same, and no two pieces alike

    private readonly List<Flake> flakes = [];
    private readonly Random chance = new(Seed);

    /// <param name="from">The starting point in the units of the shower's own rectangle, from its pivot.</param>
    public void Throw(Sprite? picture, ShowerThrow thrown, Vector2 from)
    {
        if (picture is null)
            return;
        for (int i = 0; i < thrown.Count; i++)
        {
            float degrees = thrown.Direction + Between(-thrown.Spread, thrown.Spread) / 2;
            (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
            flakes.Add(
                new()
                {
                    Picture = picture,
                    Place = from + new Vector2(Between(-thrown.Width, thrown.Width), Between(-thrown.Height, thrown.Height)) / 2,
                    Speed = new Vector2(cos, sin) * thrown.Speed * Between(.45f, 1),
                    Fall = thrown.Fall,
                    Drag = thrown.Drag,
                    Life = thrown.Seconds * Between(.7f, 1),
                    Size = thrown.Size * Between(.6f, 1.15f),
                    Angle = Between(0, MathF.Tau),
                    Spin = Between(-thrown.Spin, thrown.Spin),
                    Colour = thrown.Colour,
                    IsLight = thrown.IsLight,
                    Wait = Between(0, thrown.Over),
                }
            );
        }
    }

    public void Clear() => flakes.Clear();

    protected override void Frame()
    {
        float delta = world.time.delta;
        for (int i = flakes.Count - 1; i >= 0; i--)
        {
            Flake flake = flakes[i];
            if (flake.Wait > 0)
                flake.Wait -= delta;
            else
            {
                flake.Age += delta;
                flake.Speed = flake.Speed * MathF.Max(0, 1 - flake.Drag * delta) - new Vector2(0, flake.Fall * delta);
                flake.Place += flake.Speed * delta;
                flake.Angle += flake.Spin * delta;
            }
            if (flake.Age < flake.Life)
                flakes[i] = flake;
            else
                flakes.RemoveAt(i);
        }
    }

    protected override void Draw(CanvasPainter painter, in Matrix3x2 place)
    {
        foreach (Flake flake in flakes)
        {
            if (flake.Wait > 0)
                continue;
            float share = flake.Age / flake.Life,
                seen = MathF.Min(1, (1 - share) * 3),
                grown = MathF.Min(1, .4f + share * 6);
            Vector2 size = flake.Picture.size * flake.Size * grown;
            Matrix3x2 turned = Matrix3x2.CreateRotation(flake.Angle) * Matrix3x2.CreateTranslation(flake.Place) * place;
            painter.Draw(
                flake.Picture,
                new(-size / 2, size),
                turned,
                new Look(new Tint(flake.Colour with { W = flake.Colour.W * seen * painter.alpha * color.W })) { IsLight = flake.IsLight }
            );
        }
    }

    private float Between(float least, float most) => least + chance.NextSingle() * (most - least);

    private struct Flake
    {
        public required Sprite Picture;
        public Vector2 Place,
            Speed;
        public Vector4 Colour;
        public float Fall,
            Drag,
            Life,
            Age,
            Wait,
            Size,
            Angle,
            Spin;
        public bool IsLight;
    }
}

/// <param name="Speed">The speed of the fastest picture, in units per second.</param>
/// <param name="Direction">Degrees: 90 is upwards.</param>
/// <param name="Spread">The angle of the whole fan, in degrees.</param>
/// <param name="Fall">How much faster a picture falls every second, in units per second; below 0 it rises.</param>
/// <param name="Over">The seconds within which all pictures are thrown.</param>
public sealed record ShowerThrow(
    int Count,
    float Speed,
    float Direction = 90,
    float Spread = 360,
    float Fall = 0,
    float Seconds = 1,
    float Over = 0
)
{
    /// <summary>The size of the area in which the pictures start.</summary>
    public float Width { get; init; }
    public float Height { get; init; }
    public float Size { get; init; } = 1;

    /// <summary>The fastest rotation of a picture, in radians per second to either side.</summary>
    public float Spin { get; init; } = 5;

    /// <summary>The share of its speed that a picture loses in a second.</summary>
    public float Drag { get; init; }
    public Vector4 Colour { get; init; } = Vector4.One;
    public bool IsLight { get; init; }
}
