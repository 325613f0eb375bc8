namespace Viruzurive.Core.Time;

public interface ITimerView
{
    /// <param name="point">The point to check, in units of the world.</param>
    bool Contains(Vector2 point);
    void Show(int timeValue, float progress);
    void Hide();
    void SetSortingOrder(int order);
    void MoveTo(float x, float y);
}
