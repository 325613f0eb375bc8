/*
 * Lets an implementer tell subscribers when to flush, without any arguments.
 */
namespace Viruzurive.Player.Storage;

public interface IFlushPolicy
{
    event Action OnDoFlush;
}
