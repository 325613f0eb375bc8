/*
 * Hears of a press before a drag is prepared for it.
 */
namespace Viruzurive.Engine.Pointers;

public interface IPointerDownHandler
{
    void PointerDown(PointerEventData data);
}
