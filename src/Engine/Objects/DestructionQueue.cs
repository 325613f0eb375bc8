using Viruzurive.Engine.Frames;

namespace Viruzurive.Engine.Objects;

/// <summary>Objects and components that end with the frame, or some seconds later.</summary>
internal sealed class DestructionQueue(World world)
{
    private readonly List<(double At, SceneObject? Object, Component? Component)> waiting = [];

    public void Add(SceneObject sceneObject, float afterSeconds) => waiting.Add((world.time.now + afterSeconds, sceneObject, null));

    public void Add(Component component) => waiting.Add((world.time.now, null, component));

    public void Run()
    {
        // What is destroyed may ask for the destruction of more: that belongs to this frame too.
        for (int i = 0; i < waiting.Count; i++)
        {
            (double at, SceneObject? sceneObject, Component? component) = waiting[i];
            if (at > world.time.now)
                continue;
            waiting[i] = (double.NegativeInfinity, null, null);
            sceneObject?.End();
            component?.sceneObject.RemoveNow(component);
        }
        waiting.RemoveAll(static entry => double.IsNegativeInfinity(entry.At));
    }
}
