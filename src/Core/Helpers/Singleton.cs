using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Helpers;

/// <summary>A component of which the scene has one. It is looked up when it is first asked for.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>
{
    [ThreadStatic]
    private static T? instance;

    public static T? Instance
    {
        get
        {
            if (instance.Exists())
                return instance;
            instance = World.current.scenes.Find<T>();
            if (instance is null)
                Log.Error($"An instance of {typeof(T).Name} is needed in the scene, but there is none.");
            return instance;
        }
    }
}
