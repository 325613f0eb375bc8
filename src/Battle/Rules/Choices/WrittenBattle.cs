using Viruzurive.Battle.Rules.Maps;

namespace Viruzurive.Battle.Rules.Choices;

/// <summary>A battle from its seed to its end, small enough for a file.</summary>
/// <param name="turns">The hash of the rules' state after each turn change, by which a replay is known to be the same battle.</param>
public sealed record WrittenBattle(LevelConfig level, int seed, IReadOnlyList<Choice> choices, IReadOnlyList<ulong> turns);
