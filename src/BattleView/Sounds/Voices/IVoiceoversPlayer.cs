namespace Viruzurive.BattleView.Sounds.Voices;

/// <summary>Lets heroes speak.</summary>
public interface IVoiceoversPlayer
{
    /// <param name="unitId">The speaking unit's name; empty for nobody.</param>
    void RaiseTrigger(VoiceoverTriggerType trigger, string unitId);

    /// <summary>Silences lines that have been chosen but haven't begun yet.</summary>
    void Release();
}
