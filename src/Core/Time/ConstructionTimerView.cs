using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Core.Time;

/// <summary>The time that something in the world still takes, above it.</summary>
public sealed class ConstructionTimerView : Component, ITimerView
{
    public required TextTimerView timerText { get; init; }
    public required SpriteSlicedProgressBar progressFill { get; init; }
    public required BoxArea touchArea { get; init; }

    public bool Contains(Vector2 point) => sceneObject.activeInHierarchy && touchArea.Contains(point);

    public void Show(int timeValue, float progress)
    {
        sceneObject.active = true;
        timerText.time = timeValue;
        progressFill.progress = progress;
    }

    public void Hide() => sceneObject.active = false;

    public void SetSortingOrder(int order)
    {
        foreach (Renderer renderer in sceneObject.FindAll<Renderer>()) renderer.sortingOrder = order;
    }

    public void MoveTo(float x, float y) => transform.localPosition = new(x, y, 0);
}
