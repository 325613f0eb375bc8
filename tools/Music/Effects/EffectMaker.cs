/*
 * Turns an effect into a finished clip of the loudness that it should have. Make draws the effect
 * on a new sketch, measures the clip, scales it, limits its peaks and cuts the quiet end. The
 * scaling must come first, since both later steps use fixed levels.
 */
using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Effects;

/// <summary>Brings every effect to the same loudness, whatever it is drawn with.</summary>
public static class EffectMaker
{
    public const double CommonLoudness = -17;
    private const double CeilingDecibels = -3;
    private const double LongestSeconds = 10;
    private const double MostLimiting = 4; // short taps have high peaks; more would dull them

    public static IReadOnlyList<Effect> All { get; } =
    [
        .. InterfaceEffects.All,
        .. CityEffects.All,
        .. PasserEffects.All,
        .. PurseEffects.All,
        .. BattleEffects.All,
        .. TokenEffects.All,
        .. StepEffects.All,
        .. WeaponEffects.All,
        .. ElementEffects.All,
        .. PowerEffects.All,
        .. VoiceEffects.All,
    ];

    public static Clip Make(Effect effect, int variation, Hall hall)
    {
        Sketch sketch = new(effect.Name, variation, LongestSeconds);
        effect.Draw(sketch);
        Clip clip = sketch.Finish(hall);
        double wish = CommonLoudness - effect.Quieter - Loudness.Loudest(clip);
        // With Quieter 3, a loudness of -25 and a peak of -2, the wish is 5 and the room is 3. The
        // clip gets 3, and the limiter takes its peak from 1 back to -3.
        double room = CeilingDecibels + MostLimiting - Decibels.FromGain(clip.Peak);
        clip.Scale(Decibels.ToGain(Math.Min(wish, room)));
        Limiter.Apply(clip, CeilingDecibels);
        clip.TrimEnd(-56, 0.06);
        return clip;
    }
}
