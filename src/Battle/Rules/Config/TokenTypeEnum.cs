namespace Viruzurive.Battle.Rules.Config;

/// <summary>What one entry of a token gives to the unit that takes it.</summary>
public enum TokenTypeEnum
{
    healthPoints = 0,
    movePoints = 1,
    firePoints = 6,
    airPoints = 7,
    earthPoints = 8,
    waterPoints = 9,
}
