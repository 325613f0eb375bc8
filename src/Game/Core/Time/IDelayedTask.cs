/*
 * A piece of work that its holder runs by one call, without arguments or result.
 */
namespace Viruzurive.Game.Core.Time;

public interface IDelayedTask
{
    void Execute();
}
