using System.Numerics;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Common.Figures;

/// <summary>
/// The pictures of one part of a fighter: its ink, and its colours for each direction of the light. All have the same size.
/// </summary>
/// <param name="Joint">In pixels from the lower left corner.</param>
/// <param name="LightStart">The angle at which the piece's directions of light begin.</param>
public sealed record Piece(Vector2 Joint, float LightStart, PieceArea Ink, PieceArea[] Lit);

/// <param name="Sheet">The number of the sheet among those of the cast.</param>
public readonly record struct PieceArea(int Sheet, PixelArea Area);
