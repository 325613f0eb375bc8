namespace Viruzurive.BattleView.Sounds.Voices;

/// <summary>Lets heroes speak.</summary>
public interface IVoiceoversPlayer
{
    /// <param name="unitId">The speaking unit's name; empty for nobody.</param>
    void RaiseTrigger(VoiceoverTriggerType trigger, string unitId);

    /// <summary>Whoever is about to speak keeps silent.</summary>
    void Release();
}
