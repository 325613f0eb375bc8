using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Actions;

/// <summary>A unit of the CHAMPIONS has struck back.</summary>
public sealed record KindredCHAMPIONSEffect(Unit target, int casterHpChange, bool casterDead);
