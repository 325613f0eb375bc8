using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>Gives its object, or those directly below it, their places and sizes before a picture is drawn.</summary>
public abstract class LayoutRule : Component
{
    public RectTransform rectangle => sceneObject.rectangle;

    /// <summary>
    /// Applies all rules from the top down, since each needs the size that the one above it has set. Hidden objects are left out until they
    /// are shown.
    /// </summary>
    internal static void ApplyAll(Transform at)
    {
        SceneObject sceneObject = at.sceneObject;
        if (!sceneObject.active)
            return;
        IReadOnlyList<Component> components = sceneObject.components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is CanvasGroup { alpha: <= 0 })
                return;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is LayoutRule { enabled: true } rule)
                rule.Apply();
        IReadOnlyList<Transform> children = at.children;
        for (int i = 0; i < children.Count; i++)
            ApplyAll(children[i]);
    }

    protected abstract void Apply();

    protected override void Enabled() => world.canvases.MarkLayout();

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (isAwake)
            world.canvases.MarkLayout();
    }
}
