namespace Viruzurive.Music.Effects;

/// <summary>The material of a struck thing: the tones that it gives, and how soon they die.</summary>
/// <param name="Scrape">How much of the blow is noise at the touch.</param>
public sealed record Material(double Scrape, params (double Ratio, double Level, double Seconds)[] Tones)
{
    public static readonly Material Wood = new(0.3, (1, 1, 0.035), (2.57, 0.4, 0.02), (4.95, 0.15, 0.01));
    public static readonly Material Plank = new(0.5, (1, 1, 0.07), (1.59, 0.6, 0.05), (2.34, 0.45, 0.035), (3.9, 0.2, 0.015));
    public static readonly Material Stone = new(0.6, (1, 1, 0.022), (1.83, 0.7, 0.016), (2.71, 0.5, 0.012), (4.2, 0.25, 0.008));
    public static readonly Material Bone = new(0.4, (1, 1, 0.03), (2.2, 0.6, 0.018), (3.4, 0.3, 0.012), (5.1, 0.15, 0.008));
    public static readonly Material Coin = new(
        0.05,
        (1, 1, 0.1),
        (1.004, 0.6, 0.12),
        (1.62, 0.5, 0.08),
        (2.41, 0.28, 0.05),
        (3.3, 0.1, 0.03)
    );
    public static readonly Material Blade = new(
        0.1,
        (1, 1, 0.22),
        (1.5, 0.6, 0.18),
        (2.02, 0.4, 0.14),
        (2.76, 0.25, 0.1),
        (3.9, 0.1, 0.06)
    );
    public static readonly Material Glass = new(0.05, (1, 1, 0.3), (2.32, 0.5, 0.2), (4.25, 0.3, 0.12), (6.6, 0.12, 0.06));
    public static readonly Material Anvil = new(
        0.25,
        (1, 1, 0.2),
        (1.48, 0.7, 0.24),
        (2.6, 0.5, 0.16),
        (3.4, 0.35, 0.1),
        (5.2, 0.15, 0.05)
    );

    /// <summary>The sound of a church bell. Its lowest tone lies an octave below the strike, and it includes a minor third.</summary>
    // csharpier-ignore
    public static readonly Material ChurchBell = new(
        0.08, (0.5, 0.55, 1.9), (1, 1, 1.2), (1.19, 0.75, 1), (1.5, 0.3, 0.6), (2, 0.85, 0.75),
        (2.52, 0.3, 0.4), (3.01, 0.3, 0.3), (4.1, 0.16, 0.16), (5.4, 0.08, 0.08)
    );
    public static readonly Material Plate = new(
        0.2,
        (1, 1, 0.13),
        (1.36, 0.8, 0.11),
        (1.9, 0.7, 0.09),
        (2.43, 0.5, 0.08),
        (3.17, 0.35, 0.06),
        (4.4, 0.18, 0.04)
    );
}
