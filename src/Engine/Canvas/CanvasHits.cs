/*
 * Walks a canvas tree against the drawing order and returns the first object that takes the
 * pointer, or a default hit. Later siblings are asked first, and children before their parent.
 * Whether the groups above are interactable is passed down in isOpen.
 */
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Engine.Canvas;

/// <summary>Finds what lies topmost under a point of a canvas: the way of the drawing backwards.</summary>
internal static class CanvasHits
{
    public static Hit Find(CanvasRoot canvas, Vector2 point) => Find(canvas, canvas.transform, point, isOpen: true);

    private static Hit Find(CanvasRoot canvas, Transform at, Vector2 point, bool isOpen)
    {
        SceneObject sceneObject = at.sceneObject;
        if (!sceneObject.active)
            return default;
        bool takes = false,
            isCut = false;
        IReadOnlyList<Component> components = sceneObject.components;
        for (int i = 0; i < components.Count; i++)
            switch (components[i])
            {
                case CanvasGroup { enabled: true } group:
                    // Gives up the whole branch, even if a graphic of this object was found
                    // before.
                    if (!group.blocksPointer)
                        return default;
                    // A group that isn't interactable still stops the pointer; the hit only
                    // carries the answer.
                    isOpen &= group.interactable;
                    break;
                case Graphic { enabled: true, blocksPointer: true }:
                    takes = true;
                    break;
                case Viewport { enabled: true } viewport:
                    isCut = !viewport.Window.Contains(at.ToLocal(point));
                    break;
            }
        // The viewport cuts the children only; the object's own graphic can be hit outside it.
        if (!isCut)
        {
            IReadOnlyList<Transform> children = canvas.ChildrenOf(at);
            for (int i = children.Count - 1; i >= 0; i--)
            {
                Hit hit = Find(canvas, children[i], point, isOpen);
                if (hit.target is not null)
                    return hit;
            }
        }
        return takes && sceneObject.rectangle.Contains(point) ? new(sceneObject, isInterface: true, isOpen) : default;
    }
}
