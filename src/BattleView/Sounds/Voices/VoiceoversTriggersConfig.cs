namespace Viruzurive.BattleView.Sounds.Voices;

/// <summary>How often and how soon heroes speak. Each kind of moment is listed once.</summary>
public sealed record VoiceoversTriggersConfig
{
    public required IReadOnlyList<VoiceoverTriggerParameters> triggers { get; init; }

    /// <param name="randomChance">The chance, in percent, that a hero speaks at this kind of moment.</param>
    /// <param name="delay">The seconds between the moment and the hero's line.</param>
    public sealed record VoiceoverTriggerParameters(VoiceoverTriggerType type, int randomChance, float delay);
}
