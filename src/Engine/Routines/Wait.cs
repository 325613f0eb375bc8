namespace Viruzurive.Engine.Routines;

/// <summary>What a step routine yields to be resumed later than in the next frame.</summary>
public abstract class Wait
{
    /// <summary>
    /// Waits for some seconds of scaled time. Waits follow each other without a gap: ten times 0.1 s end after 1 s at any frame rate.
    /// </summary>
    public static Wait Seconds(float seconds) => new WaitSeconds(seconds, real: false);

    public static Wait RealSeconds(float seconds) => new WaitSeconds(seconds, real: true);

    public static Wait Until(Func<bool> condition) => new WaitUntil(condition);

    public static Wait While(Func<bool> condition) => new WaitUntil(() => !condition());

    /// <summary>Waits until the frame is drawn. Yielded after that, it means the next frame's end.</summary>
    public static Wait EndOfFrame { get; } = new WaitEndOfFrame();
}
