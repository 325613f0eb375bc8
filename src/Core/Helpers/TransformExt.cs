namespace Viruzurive.Core.Helpers;

public static class TransformExt
{
    /// <param name="immediate">Within the call; else they end with the frame.</param>
    public static void DestroyChildren(this Transform root, bool immediate = false)
    {
        for (int i = root.children.Count - 1; i >= 0; i--)
            if (immediate)
                root.children[i].sceneObject.DestroyNow();
            else
                root.children[i].sceneObject.Destroy();
    }

    /// <summary>Begins above the object itself.</summary>
    public static T? FindComponentInParents<T>(this Transform root)
        where T : class
    {
        for (Transform? at = root.parent; at is not null; at = at.parent)
            if (at.sceneObject.Find<T>() is { } found)
                return found;
        return null;
    }
}
