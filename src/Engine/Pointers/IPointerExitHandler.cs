/*
 * Told when the pointer leaves, children before parents, ahead of any entering.
 */
namespace Viruzurive.Engine.Pointers;

public interface IPointerExitHandler
{
    void PointerLeft(PointerEventData data);
}
