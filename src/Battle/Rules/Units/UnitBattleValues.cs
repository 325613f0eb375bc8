namespace Viruzurive.Battle.Rules.Units;

/// <summary>What a unit's attributes came to when its bonuses were last applied, untouched by spells since.</summary>
public readonly record struct UnitBattleValues(int Might, int Luck, int Regeneration, int Intelligence, int Dexterity);
