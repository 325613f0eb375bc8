using System.Numerics;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Common.Figures;

/// <summary>
/// Where the pictures of a fighter's part are to be found: its ink, and its colours for each direction of the light. All have one size.
/// </summary>
/// <param name="Joint">In pixels from the lower left corner.</param>
/// <param name="LightStart">Where its directions of the light begin.</param>
public sealed record Piece(Vector2 Joint, float LightStart, PieceArea Ink, PieceArea[] Lit);

/// <param name="Sheet">The number of the sheet among those of the cast.</param>
public readonly record struct PieceArea(int Sheet, PixelArea Area);
