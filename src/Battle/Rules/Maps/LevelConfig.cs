namespace Viruzurive.Battle.Rules.Maps;

/// <summary>What a battle is played on, and by whom.</summary>
public sealed record LevelConfig
{
    /// <summary>The name of the map.</summary>
    public string levelName { get; init; } = "";

    /// <summary>Hero ids in the order in which they come to the field.</summary>
    public IReadOnlyList<string> player { get; init; } = [];
    public IReadOnlyList<string> enemy { get; init; } = [];
    public string startTeam { get; init; } = "";
    public bool disableAI { get; init; }
    public int roundStartHpBonus { get; init; }

    /// <summary>The round in which the battle is lost; below 1 there is no limit.</summary>
    public int roundsToLose { get; init; } = -1;

    /// <summary>Whether a team is missing here, so that the units must come from elsewhere.</summary>
    public bool isEmpty => player.Count == 0 || enemy.Count == 0;
}
