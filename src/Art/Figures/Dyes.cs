using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures;

/// <summary>The tones of a fighter, named by what is made of them, so that a new cloth never turns skin or boots green.</summary>
public sealed record Dyes(Tone Skin, Tone Hair, Tone Cloth, Tone Lining)
{
    public Emblem Emblem { get; init; }
    public Tone Linen { get; init; } = "#F1DFB6";
    public Tone Leather { get; init; } = "#7A4C36";
    public Tone Steel { get; init; } = "#C8C0C6";
    public Tone Gold { get; init; } = Palette.Brass;

    /// <summary>The colour of flames, gems and enchanted eyes.</summary>
    public Tone Glow { get; init; } = "#EFD0FF";
}
