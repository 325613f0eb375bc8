namespace Viruzurive.Art.Figures;

/// <summary>What makes two pieces the same picture: a left and a right arm often are.</summary>
internal readonly record struct PieceKey(DrawPiece Draw, Dyes Dyes, float Size);
