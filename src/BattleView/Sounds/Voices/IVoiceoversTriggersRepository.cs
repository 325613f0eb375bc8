namespace Viruzurive.BattleView.Sounds.Voices;

public interface IVoiceoversTriggersRepository
{
    /// <summary>In percent.</summary>
    int GetRandomChance(VoiceoverTriggerType triggerType);

    /// <summary>In seconds.</summary>
    float GetDelay(VoiceoverTriggerType triggerType);
}
