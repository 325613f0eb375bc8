/*
 * Work that TasksScheduler runs once its delay has passed, logging exceptions.
 */
namespace Viruzurive.Core.Time;

public interface IDelayedTask
{
    void Execute();
}
