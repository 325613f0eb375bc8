namespace Viruzurive.BattleScene.Speech;

/// <summary>What fighters remark in a battle, and what answers to what.</summary>
public sealed record RandomSpeechConfig
{
    public IReadOnlyList<RandomSpeechProbabilityItem> probabilities { get; init; } = [];
    public IReadOnlyList<RandomSpeechTemplate> templates { get; init; } = [];
}
