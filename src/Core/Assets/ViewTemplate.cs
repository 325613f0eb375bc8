namespace Viruzurive.Core.Assets;

/// <summary>
/// Builds one kind of view. Each template is a class in a file of its own, with a constructor without arguments; it is found as soon as it
/// exists.
/// </summary>
/// <typeparam name="T">The component at the view's top.</typeparam>
public abstract class ViewTemplate<T> : IViewTemplate<T>
    where T : Component
{
    public abstract string path { get; }

    public T Instantiate(Transform? parent = null) => Assembly.Run(() => Build(parent)).Get<T>();

    /// <returns>The view's top object.</returns>
    protected abstract SceneObject Build(Transform? parent);
}
