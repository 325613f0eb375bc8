using Viruzurive.Art.Figures.Motions;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>A fighter as it is written in "figures/": a body, a head, what the hands hold, and dyes. A new one needs no drawing.</summary>
public sealed record FigureRecipe(
    string body,
    string head,
    string mainHand,
    string offHand,
    DyeRecipe dyes,
    Bearing bearing,
    Emblem emblem = Emblem.Crown,
    float size = 1,
    Gait gait = Gait.Walk,
    float markHeight = 1
);
