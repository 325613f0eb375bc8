namespace Viruzurive.Battle.Rules.Units;

/// <summary>
/// The values that a unit's attributes gave when its bonuses were last applied. Spells cast since then haven't changed them.
/// </summary>
public readonly record struct UnitBattleValues(int Might, int Luck, int Regeneration, int Intelligence, int Dexterity);
