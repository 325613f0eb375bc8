using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Assets;

public static class ViewExtensions
{
    /// <summary>Creates a view at once, for callers that can't wait for it, such as tests and the gallery.</summary>
    /// <typeparam name="T">The component at the view's top, or one of its interfaces.</typeparam>
    /// <exception cref="ArgumentException">Nothing at that path makes such a view.</exception>
    public static T MakeView<T>(this Transform parent, string path)
        where T : class => parent.sceneObject.world.MakeView<T>(path, parent);

    public static T MakeView<T>(this World world, string path, Transform? parent = null)
        where T : class =>
        world.resources.Load<ITemplate>(path) switch
        {
            IViewTemplate<T> template => template.Instantiate(parent),
            null => throw new ArgumentException($"There is no view template at {path}."),
            { } other => throw new ArgumentException($"The template at {path}, {other.GetType().Name}, makes no {typeof(T).Name}."),
        };
}
