using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleView.Sounds.Voices;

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
