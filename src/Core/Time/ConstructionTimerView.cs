using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Time;

/// <summary>The time that something in the world still takes, above it.</summary>
public sealed class ConstructionTimerView : Component, ITimerView
{
    public required TextTimerView timerText { get; init; }
    public required SpriteSlicedProgressBar progressFill { get; init; }

    /// <summary>Of what can be touched. Only the town's screen asks: an area that hears the pointer would tell the same touch once more.</summary>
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
