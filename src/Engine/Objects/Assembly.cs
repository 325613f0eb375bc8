namespace Viruzurive.Engine.Objects;

/// <summary>
/// Puts a tree of objects together before any of its components is created. So a view template can set its fields first, and its components
/// find them set.
/// </summary>
public static class Assembly
{
    [ThreadStatic]
    private static int depth;

    internal static bool isRunning => depth > 0;

    public static SceneObject Run(Func<SceneObject> build)
    {
        SceneObject top;
        depth++;
        try
        {
            top = build();
        }
        finally
        {
            depth--;
        }
        // An assembly within a larger one leaves the waking of its objects to the outer one, which keeps the order.
        if (!isRunning)
            top.FinishAssembly();
        return top;
    }
}
