namespace Viruzurive.Engine.Pointers;

/// <summary>Handles clicks: the pointer was pressed and released on the object, without a drag in between.</summary>
public interface IPointerClickHandler
{
    void PointerClicked(PointerEventData data);
}
