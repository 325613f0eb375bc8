using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pointers;

/// <summary>
/// One kind of pointer event: finds who handles it, and tells them. Code that stands for another object forwards events to it with this.
/// </summary>
public sealed class PointerEvent<THandler>
    where THandler : class
{
    private readonly string name;
    private readonly Action<THandler, PointerEventData> tell;

    internal PointerEvent(string name, Action<THandler, PointerEventData> tell)
    {
        (this.name, this.tell) = (name, tell);
    }

    /// <summary>The object itself or its nearest ancestor that handles this kind of event.</summary>
    public SceneObject? FindHandler(SceneObject? from)
    {
        for (Transform? at = from?.transform; at is not null; at = at.parent)
            if (IsHandledBy(at.sceneObject))
                return at.sceneObject;
        return null;
    }

    /// <returns>Whether any component of the object handles the event.</returns>
    public bool Send(SceneObject? to, PointerEventData data)
    {
        if (!to.Exists())
            return false;
        bool handled = false;
        IReadOnlyList<Component> components = to.components;
        // A handler may take components away, its own object included.
        for (int i = 0; i < components.Count; i++)
        {
            Component component = components[i];
            if (component is not THandler handler || !component.isActive || component.isDestroyed)
                continue;
            handled = true;
            try
            {
                tell(handler, data);
            }
            catch (Exception fault)
            {
                World.Report(component, name, fault);
            }
        }
        return handled;
    }

    /// <summary>Sends the event to the nearest object that handles it, from this one upwards.</summary>
    public SceneObject? SendUp(SceneObject? from, PointerEventData data)
    {
        SceneObject? handler = FindHandler(from);
        Send(handler, data);
        return handler;
    }

    private static bool IsHandledBy(SceneObject sceneObject)
    {
        IReadOnlyList<Component> components = sceneObject.components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is THandler && components[i].isActive)
                return true;
        return false;
    }
}
