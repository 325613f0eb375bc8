using Viruzurive.Common.Vectors;

namespace Viruzurive.Tools.Maps;

/// <param name="Offset">The offset of a decal from the middle of its cell; none for a token.</param>
public sealed record MapExtra(string Name, IntVector2 Cell, IntVector2? Offset);
