/*
 * Raises an event when it is time to flush; the writing is left to the listener.
 */
namespace Viruzurive.Game.Metagame.Profile.Storage;

public interface IFlushPolicy
{
    event Action OnDoFlush;
}
