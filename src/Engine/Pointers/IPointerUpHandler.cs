namespace Viruzurive.Engine.Pointers;

/// <summary>Told when the pointer is released. The object that got the press gets this, wherever the pointer is now.</summary>
public interface IPointerUpHandler
{
    void PointerUp(PointerEventData data);
}
