namespace Viruzurive.Core.Helpers;

public static class TransformExt
{
    /// <param name="immediate">Whether the children are destroyed within the call; otherwise they go at the frame's end.</param>
    public static void DestroyChildren(this Transform root, bool immediate = false)
    {
        for (int i = root.children.Count - 1; i >= 0; i--)
            if (immediate)
                root.children[i].sceneObject.DestroyNow();
            else
                root.children[i].sceneObject.Destroy();
    }

    /// <summary>Finds the nearest component of this type above the object. The object itself is left out.</summary>
    public static T? FindComponentInParents<T>(this Transform root)
        where T : class
    {
        for (Transform? at = root.parent; at is not null; at = at.parent)
            if (at.sceneObject.Find<T>() is { } found)
                return found;
        return null;
    }
}
