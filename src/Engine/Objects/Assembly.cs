namespace Viruzurive.Engine.Objects;

/// <summary>
/// Puts a tree of objects together before any of its components learns that it lives. So a view template sets its fields first,
/// and its components find them set when they are created.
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
        // Within a larger assembly the outer one wakes all of them, in its order.
        if (!isRunning)
            top.FinishAssembly();
        return top;
    }
}
