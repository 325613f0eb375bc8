using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Core.Device;

namespace Viruzurive.BattleView.Sounds.Voices;

/// <summary>Lets heroes speak.</summary>
public interface IVoiceoversPlayer
{
    /// <param name="unitId">The speaking unit's name; empty for nobody.</param>
    void RaiseTrigger(VoiceoverTriggerType trigger, string unitId);

    /// <summary>Silences lines that have been chosen but haven't begun yet.</summary>
    void Release();
}

/// <summary>Plays the heroes' short lines, some of the time and a moment after what they are about. Several may speak at once.</summary>
public sealed class VoiceoversPlayer(IVoiceoversTriggersRepository triggersRepository, IAudioPlayer audioPlayer, IRandom<int> random)
    : ObjectUnderProfiler,
        IVoiceoversPlayer
{
    private readonly List<Routine> waiting = [];

    public void RaiseTrigger(VoiceoverTriggerType trigger, string unitId)
    {
        if (unitId.Length == 0 || random.Range(0, 100) >= triggersRepository.GetRandomChance(trigger))
            return;
        waiting.RemoveAll(line => line.ended);
        if (GroundView.Shown?.StartRoutine(PlayVoiceoverAfterDelay(trigger, unitId)) is { ended: false } line)
            waiting.Add(line);
    }

    public void Release()
    {
        foreach (Routine line in waiting)
            line.Stop();
        waiting.Clear();
    }

    private IEnumerator PlayVoiceoverAfterDelay(VoiceoverTriggerType trigger, string unitId)
    {
        float delay = triggersRepository.GetDelay(trigger);
        if (delay > 0)
            yield return Wait.Seconds(delay);
        string group = GameService.HeroManager.GetById(unitId) is { } hero ? GroupOf(hero, trigger) : "";
        if (group.Length > 0)
            audioPlayer.PlaySound(group);
    }

    private static string GroupOf(HeroPropertiesSrc hero, VoiceoverTriggerType trigger) =>
        trigger switch
        {
            VoiceoverTriggerType.TapHero => hero.neutralVoiceoversGroup,
            VoiceoverTriggerType.DamageReceived => hero.painVoiceoversGroup,
            _ => hero.joyVoiceoversGroup,
        };
}
