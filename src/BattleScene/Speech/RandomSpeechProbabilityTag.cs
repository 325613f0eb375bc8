namespace Viruzurive.BattleScene.Speech;

public sealed record RandomSpeechProbabilityTag
{
    /// <summary>The kind of the answer, or "silence".</summary>
    public required string tag { get; init; }
    public int probability { get; init; }
}
