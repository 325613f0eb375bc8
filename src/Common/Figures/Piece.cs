using System.Numerics;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Common.Figures;

/// <summary>Where a part of a fighter lies in its sheet: its ink, and its colours for each direction of the light. All have one size.</summary>
/// <param name="Joint">In pixels from the lower left corner.</param>
/// <param name="LightStart">Where its directions of the light begin.</param>
public sealed record Piece(Vector2 Joint, float LightStart, PixelArea Ink, PixelArea[] Lit);
