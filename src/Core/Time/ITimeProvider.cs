namespace Viruzurive.Core.Time;

public interface ITimeProvider
{
    /// <summary>Seconds since the game started, as of the start of this frame.</summary>
    float time { get; }
}
