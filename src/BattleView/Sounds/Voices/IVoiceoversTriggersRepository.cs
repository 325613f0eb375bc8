namespace Viruzurive.BattleView.Sounds.Voices;

public interface IVoiceoversTriggersRepository
{
    /// <summary>The chance in percent that heroes speak at this kind of moment.</summary>
    int GetRandomChance(VoiceoverTriggerType triggerType);

    /// <summary>The seconds between this kind of moment and the hero's line.</summary>
    float GetDelay(VoiceoverTriggerType triggerType);
}
