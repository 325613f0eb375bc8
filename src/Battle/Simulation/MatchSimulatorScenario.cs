using Viruzurive.Battle.Rules.Maps;

namespace Viruzurive.Battle.Simulation;

/// <summary>How many matches to play on a level.</summary>
public sealed record MatchSimulatorScenario(LevelConfig level, int count);
