namespace Viruzurive.BattleScene.Speech;

public sealed record RandomSpeechTemplateItem
{
    /// <summary>The text's key in the sheet "randomSpeech".</summary>
    public required string locId { get; init; }

    /// <summary>The kind of the line: it decides what may answer it.</summary>
    public required string tag { get; init; }

    /// <summary>The event at which the line opens a conversation; null for a line that only answers.</summary>
    public string? trigger { get; init; }

    /// <summary>Of an opening line, the chance in percent that it is said; of an answer, its share among those of its kind.</summary>
    public int probability { get; init; }
}
