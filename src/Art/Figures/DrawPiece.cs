using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures;

/// <summary>Draws one piece with its joint at 0,0. A fighter is about 420 high.</summary>
public delegate void DrawPiece(Pen pen, Dyes dyes);
