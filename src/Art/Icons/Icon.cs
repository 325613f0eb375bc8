using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Icons;

/// <summary>A sign that is known at a glance at 22 pixels. It is drawn about 0,0 and reaches 18 to each side, its ink included.</summary>
internal sealed record Icon(string Name, Action<Pen> Draw);
