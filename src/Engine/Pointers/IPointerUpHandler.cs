namespace Viruzurive.Engine.Pointers;

/// <summary>Comes to whoever got the press, wherever the pointer is now.</summary>
public interface IPointerUpHandler
{
    void PointerUp(PointerEventData data);
}
