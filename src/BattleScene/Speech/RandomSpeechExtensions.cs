using Viruzurive.Common.Chance;

namespace Viruzurive.BattleScene.Speech;

public static class RandomSpeechExtensions
{
    /// <summary>One of the lines that the event may call forth.</summary>
    public static RandomSpeechTemplateItem? FindByTrigger(this RandomSpeechTemplate template, string trigger)
    {
        RandomSpeechTemplateItem[] fitting = [.. template.items.Where(item => item.trigger == trigger)];
        return fitting.Length == 0 ? null : fitting.GetRandom(SharedRandomGenerator.self);
    }
}
