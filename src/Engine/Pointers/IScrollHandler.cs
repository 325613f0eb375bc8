/*
 * Reads the wheel's turn from scrollDelta, which is cleared after sending.
 */
namespace Viruzurive.Engine.Pointers;

public interface IScrollHandler
{
    void Scrolled(PointerEventData data);
}
