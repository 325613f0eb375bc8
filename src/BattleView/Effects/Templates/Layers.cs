using Viruzurive.Engine.Particles;

namespace Viruzurive.BattleView.Effects.Templates;

/// <summary>The few kinds of particle movement from which nearly all effects are made.</summary>
internal static class Layers
{
    private static readonly Vector4[] appearing = [new(1, 1, 1, 0), Vector4.One, Vector4.One, new(1, 1, 1, 0)];
    private static readonly Vector4[] fading = [Vector4.One, Vector4.One, new(1, 1, 1, 0)];

    /// <summary>A picture that appears suddenly and is gone at once.</summary>
    public static ParticleRecipe Flash(string picture, float seconds = .3f, float size = 1, float delay = 0) =>
        new($"effect/{picture}")
        {
            Burst = 1,
            Life = seconds,
            Size = size,
            Growth = new(.35f, 1.1f, 1),
            Colours = fading,
            Delay = delay,
        };

    /// <summary>A ring that runs out over the ground.</summary>
    public static ParticleRecipe Wave(string picture, float seconds = .5f, float size = 1.6f, float delay = 0) =>
        new($"effect/{picture}")
        {
            Burst = 1,
            Life = seconds,
            Size = size,
            Growth = new(.15f, .7f, 1),
            Colours = fading,
            Delay = delay,
        };

    /// <summary>Light that lies on the ground and on all who stand there, and goes out.</summary>
    public static ParticleRecipe Light(string picture, float seconds, float size) =>
        new($"effect/{picture}")
        {
            Burst = 1,
            Life = seconds,
            Size = size,
            Growth = new(.8f, 1, 1.1f),
            Colours = fading,
            Glows = true,
        };

    /// <summary>Pieces that fly apart and fall.</summary>
    public static ParticleRecipe Burst(int count, Span speed, params string[] pictures) =>
        new(Names(pictures))
        {
            Burst = count,
            Life = (.35f, .7f),
            Speed = speed,
            Direction = (20, 160),
            Gravity = new(0, -6),
            Size = (.6f, 1.1f),
            Growth = new(1, 1, .5f),
            Turn = (0, 360),
            Spin = (-300, 300),
            Colours = fading,
        };

    /// <summary>Pictures that rise slowly around a unit.</summary>
    public static ParticleRecipe Rising(int count, float seconds, params string[] pictures) =>
        new(Names(pictures))
        {
            Burst = 1,
            PerSecond = count / seconds,
            Seconds = seconds,
            Life = (.7f, 1.1f),
            Speed = (.8f, 1.5f),
            Direction = (85, 95),
            Area = new(.7f, .35f),
            Size = (.7f, 1.2f),
            Colours = appearing,
        };

    /// <summary>Pictures that sink slowly over a unit.</summary>
    public static ParticleRecipe Sinking(int count, float seconds, params string[] pictures) =>
        Rising(count, seconds, pictures) with
        {
            Direction = (265, 275),
        };

    /// <summary>Clouds that swell, drift and thin out.</summary>
    public static ParticleRecipe Cloud(int count, params string[] pictures) =>
        new(Names(pictures))
        {
            Burst = count,
            Life = (.6f, 1.1f),
            Speed = (.3f, .9f),
            Direction = (0, 180),
            Drag = 1.5f,
            Area = new(.5f, .25f),
            Size = (.8f, 1.4f),
            Growth = new(.5f, 1, 1.3f),
            Turn = (-20, 20),
            Spin = (-30, 30),
            Colours = appearing,
        };

    /// <summary>A picture that stands for a while where it appeared.</summary>
    public static ParticleRecipe Standing(string picture, float seconds, float size = 1, float delay = 0) =>
        new($"effect/{picture}")
        {
            Burst = 1,
            Life = seconds,
            Size = size,
            Growth = new(.7f, 1, 1),
            Colours = appearing,
            Delay = delay,
            Billboard = Billboard.Vertical,
        };

    /// <summary>A missile, which lasts as long as it flies. Its picture looks to the right.</summary>
    public static ParticleRecipe Missile(string picture, float size = 1, float spin = 0) =>
        new($"effect/{picture}")
        {
            Burst = 1,
            Seconds = 20,
            Life = 20,
            Size = size,
            Loops = true,
            Spin = spin,
            Colours = [Vector4.One],
        };

    /// <summary>The trail that a missile leaves.</summary>
    public static ParticleRecipe Wake(float perSecond, params string[] pictures) =>
        new(Names(pictures))
        {
            PerSecond = perSecond,
            Loops = true,
            Life = (.25f, .45f),
            Speed = (.2f, 1.2f),
            Direction = (150, 210),
            Area = new(.1f, .1f),
            Size = (.5f, 1),
            Growth = new(1, .7f, .2f),
            Turn = (0, 360),
            Colours = fading,
        };

    private static string[] Names(string[] pictures) => [.. pictures.Select(picture => $"effect/{picture}")];
}
