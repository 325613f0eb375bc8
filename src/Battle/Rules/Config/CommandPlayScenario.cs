namespace Viruzurive.Battle.Rules.Config;

/// <summary>How a spell is played on the battlefield.</summary>
public enum CommandPlayScenario
{
    instant = 0,
    fireball = 1,
    lightning = 2,
    meteor = 3,
}
