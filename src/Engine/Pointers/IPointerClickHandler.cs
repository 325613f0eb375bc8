namespace Viruzurive.Engine.Pointers;

/// <summary>Pressed and released on it, without a drag in between.</summary>
public interface IPointerClickHandler
{
    void PointerClicked(PointerEventData data);
}
