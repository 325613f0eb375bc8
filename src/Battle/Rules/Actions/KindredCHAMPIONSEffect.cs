using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Actions;

/// <summary>The blow with which a unit of the kindred CHAMPIONS has struck back at the caster.</summary>
public sealed record KindredCHAMPIONSEffect(Unit target, int casterHpChange, bool casterDead);
