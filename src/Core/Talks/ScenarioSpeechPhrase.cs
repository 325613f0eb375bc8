namespace Viruzurive.Core.Talks;

public sealed record ScenarioSpeechPhrase
{
    /// <summary>The look of who speaks, as the records of heroes name it, or one of <see cref="Speakers"/>.</summary>
    public required string heroId { get; init; }

    /// <summary>Whether the speaker stands on the right side.</summary>
    public bool alignRight { get; init; }

    /// <summary>Whether the speaker is a friend although standing at the right side.</summary>
    public bool isFriend { get; init; }

    /// <summary>The key of the line's text in the sheet "speech".</summary>
    public required string locId { get; init; }
}
