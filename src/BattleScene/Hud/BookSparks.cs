using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud;

/// <summary>A glow that breathes, with sparks that rise out of it one after the other.</summary>
public sealed class BookSparks : ComponentUnderProfiler
{
    private const float RiseSeconds = 1.6f;
    private const float Height = 34;

    private float phase;

    public required Image glow { get; init; }
    public required Image[] sparks { get; init; }

    /// <summary>The brightness of the glow and the number of sparks; 0 for none.</summary>
    public float rate { get; set; } = 1;

    protected override void Frame()
    {
        phase = (phase + world.time.delta / RiseSeconds) % 1;
        glow.alpha = rate * (.65f + .25f * MathF.Sin(phase * MathF.Tau));
        for (int i = 0; i < sparks.Length; i++)
        {
            float way = (phase + i / (float)sparks.Length) % 1;
            sparks[i].alpha = rate * MathF.Sin(way * MathF.PI);
            sparks[i].rectangle.anchoredPosition = new(MathF.Sin(i * 2.4f) * 16 + MathF.Sin(way * 7 + i) * 3, way * Height - 6);
        }
    }
}
