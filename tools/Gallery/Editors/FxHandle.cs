using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Gallery.Editors;

/// <summary>Something in the world that can be dragged.</summary>
public sealed class FxHandle : Component, IDragHandler
{
    /// <summary>Called with the pointer's way in pixels.</summary>
    public required Action<Vector2> moved { get; init; }

    /// <param name="size">The size in units of the parent, by which the handle is seen and touched.</param>
    public static FxHandle Create(Transform parent, string picture, Vector2 size, Action<Vector2> moved)
    {
        FxHandle handle = CreateMark(parent, picture, size).sceneObject.Add(new FxHandle { moved = moved });
        handle.sceneObject.Add(new BoxArea { size = size });
        return handle;
    }

    public static SpriteRenderer CreateMark(Transform parent, string picture, Vector2 size) =>
        new SceneObject(picture, parent).Add(
            new SpriteRenderer
            {
                sprite = parent.sceneObject.world.Picture(picture),
                size = size,
                sortingLayer = BattleView.Grounds.BattleLayers.Foreground,
            }
        );

    // A drag is noticed a little late: the handle catches up, so that it stays below the pointer.
    public void DragBegan(PointerEventData data) => moved(data.position - data.delta - data.pressPosition);

    public void Dragged(PointerEventData data) => moved(data.delta);

    public void DragEnded(PointerEventData data) { }
}
