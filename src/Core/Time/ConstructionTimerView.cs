using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;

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

/// <summary>Shows above something in the world how long its work still takes.</summary>
public sealed class ConstructionTimerView : Component, ITimerView
{
    public required TextTimerView timerText { get; init; }
    public required SpriteSlicedProgressBar progressFill { get; init; }

    /// <summary>
    /// The size of the area that can be touched. Only the town's screen asks for it: an area with its own pointer events would report the
    /// same touch twice.
    /// </summary>
    public required Vector2 touchSize { get; init; }

    public bool Contains(Vector2 point) =>
        sceneObject.activeInHierarchy && new Rectangle(-touchSize / 2, touchSize).Contains(transform.ToLocal(point));

    public void Show(int timeValue, float progress)
    {
        sceneObject.active = true;
        timerText.time = timeValue;
        progressFill.progress = progress;
    }

    public void Hide() => sceneObject.active = false;

    public void SetSortingOrder(int order)
    {
        foreach (Renderer renderer in sceneObject.FindAll<Renderer>())
            renderer.sortingOrder = order;
    }

    public void MoveTo(float x, float y) => transform.localPosition = new(x, y, 0);
}
