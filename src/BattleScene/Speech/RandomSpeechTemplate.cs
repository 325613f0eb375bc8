namespace Viruzurive.BattleScene.Speech;

/// <summary>All that one hero, or one kind of fighter, can say.</summary>
public sealed record RandomSpeechTemplate
{
    public required string id { get; init; }
    public IReadOnlyList<RandomSpeechTemplateItem> items { get; init; } = [];
}
