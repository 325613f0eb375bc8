namespace Viruzurive.BattleView.Sounds.Voices;

/// <summary>How often and how soon heroes speak. Each kind of moment is listed once.</summary>
public sealed record VoiceoversTriggersConfig
{
    public required IReadOnlyList<VoiceoverTriggerParameters> triggers { get; init; }

    /// <param name="randomChance">In percent.</param>
    /// <param name="delay">In seconds.</param>
    public sealed record VoiceoverTriggerParameters(VoiceoverTriggerType type, int randomChance, float delay);
}
