/*
 * Turns the share of a tween's time that has passed into the share of the way it has gone, with
 * one formula per easing; each leads from 0 to 1.
 */
namespace Viruzurive.Engine.Tweens;

public static class Easings
{
    /// <param name="time">The share of the duration that has passed, 0 to 1.</param>
    public static float Of(this Easing easing, float time)
    {
        float left = 1 - time;
        // The InOut curves join two mirrored halves in the middle: InOutCubic gives .0625 at .25
        // and .9375 at .75.
        return easing switch
        {
            Easing.Linear => time,
            Easing.InSine => 1 - MathF.Cos(time * MathF.PI / 2),
            Easing.OutSine => MathF.Sin(time * MathF.PI / 2),
            Easing.InOutSine => .5f - MathF.Cos(time * MathF.PI) / 2,
            Easing.InQuad => time * time,
            Easing.OutQuad => 1 - left * left,
            Easing.InOutQuad => time < .5f ? 2 * time * time : 1 - 2 * left * left,
            Easing.InCubic => time * time * time,
            Easing.OutCubic => 1 - left * left * left,
            Easing.InOutCubic => time < .5f ? 4 * time * time * time : 1 - 4 * left * left * left,
            _ => throw new ArgumentOutOfRangeException(nameof(easing), easing, "There is no such easing."),
        };
    }
}
