using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields;

/// <summary>Draws something that stands or lies on the field, its middle at 0,0, in the colours of a land.</summary>
internal delegate void DrawThing(Pen pen, LandPalette land);
