namespace Viruzurive.BattleScene.Speech;

/// <summary>The kinds of line that may answer a line of one kind.</summary>
public sealed record RandomSpeechProbabilityItem
{
    public required string id { get; init; }
    public IReadOnlyList<RandomSpeechProbabilityTag> tags { get; init; } = [];
}
