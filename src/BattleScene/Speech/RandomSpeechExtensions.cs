using Viruzurive.Common.Chance;

namespace Viruzurive.BattleScene.Speech;

public static class RandomSpeechExtensions
{
    /// <summary>Chooses one of the lines that belong to an event.</summary>
    public static RandomSpeechTemplateItem? FindByTrigger(this RandomSpeechTemplate template, string trigger)
    {
        RandomSpeechTemplateItem[] fitting = [.. template.items.Where(item => item.trigger == trigger)];
        return fitting.Length == 0 ? null : fitting.GetRandom(SharedRandomGenerator.self);
    }
}
