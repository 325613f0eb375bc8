namespace Viruzurive.Engine.Pointers;

/// <summary>The pointer came over it, or over something below it.</summary>
public interface IPointerEnterHandler
{
    void PointerEntered(PointerEventData data);
}
