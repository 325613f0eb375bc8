using Viruzurive.Core.Lifetime;

namespace Viruzurive.Metagame.Warmode.Map.Grid;

/// <summary>An ornament of the sea.</summary>
public sealed class Ship : ComponentUnderProfiler;
