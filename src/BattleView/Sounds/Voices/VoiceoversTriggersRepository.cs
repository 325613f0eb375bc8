using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleView.Sounds.Voices;

public interface IVoiceoversTriggersRepository
{
    /// <summary>The chance in percent that heroes speak at this kind of moment.</summary>
    int GetRandomChance(VoiceoverTriggerType triggerType);

    /// <summary>The seconds between this kind of moment and the hero's line.</summary>
    float GetDelay(VoiceoverTriggerType triggerType);
}

/// <summary>Knows how often and how soon heroes speak. Nobody speaks at moments that aren't listed.</summary>
public sealed class VoiceoversTriggersRepository(ResourceLibrary resources) : ObjectUnderProfiler, IVoiceoversTriggersRepository
{
    private const string Location = "Configs/VoiceoversTriggersConfig";

    private readonly Dictionary<VoiceoverTriggerType, VoiceoversTriggersConfig.VoiceoverTriggerParameters> triggers = (
        resources.Load<VoiceoversTriggersConfig>(Location)?.triggers ?? []
    ).ToDictionary(trigger => trigger.type);

    public int GetRandomChance(VoiceoverTriggerType triggerType) => triggers.GetValueOrDefault(triggerType)?.randomChance ?? 0;

    public float GetDelay(VoiceoverTriggerType triggerType) => triggers.GetValueOrDefault(triggerType)?.delay ?? 0;
}
