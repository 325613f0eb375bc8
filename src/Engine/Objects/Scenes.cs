using System.Collections;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Engine.Objects;

/// <summary>The objects at the top, and the scenes that can take their place.</summary>
public sealed class Scenes
{
    private readonly World world;
    private readonly Dictionary<string, Func<IEnumerable>> builders = new(StringComparer.Ordinal);
    private readonly List<Transform> tops = [];
    private readonly List<Transform> surviving = [];
    private SceneLoading? last;

    internal Scenes(World world)
    {
        this.world = world;
    }

    /// <summary>Raised when a new scene stands and its objects are created.</summary>
    public event Action? OnActiveSceneChanged;

    /// <summary>All objects at the top, those that survive scene loads first.</summary>
    public IEnumerable<SceneObject> topObjects => surviving.Concat(tops).Select(top => top.sceneObject);

    /// <param name="build">
    /// Makes the scene's objects. What it yields lets a frame pass, so that a large scene is built over several.
    /// </param>
    public void Register(string name, Func<IEnumerable> build) => builders.Add(name, build);

    /// <summary>Replaces the current scene within the call.</summary>
    public void Load(string name)
    {
        Begin(name);
        foreach (object? _ in builders[name]()) { }
        OnActiveSceneChanged?.Invoke();
    }

    /// <summary>Replaces the current scene over the next frames. One that is still being built then is left as it is.</summary>
    public SceneLoading LoadOverFrames(string name)
    {
        if (!builders.ContainsKey(name))
            throw new ArgumentException($"There is no scene \"{name}\".");
        last?.routine?.Stop();
        SceneLoading loading = last = new();
        loading.routine = world.routines.Start(null, Build(name, loading));
        return loading;
    }

    public void SurviveLoads(SceneObject top)
    {
        if (top.transform.parent is not null)
            throw new InvalidOperationException($"{top.path} hangs below another object: only one at the top survives.");
        if (tops.Remove(top.transform))
            surviving.Add(top.transform);
    }

    public SceneObject? FindObject(string name) => Walk().FirstOrDefault(found => found.name == name);

    public SceneObject? FindWithTag(string tag) => Walk().FirstOrDefault(found => found.tag == tag);

    public SceneObject[] FindAllWithTag(string tag) => [.. Walk().Where(found => found.tag == tag)];

    public T? Find<T>(bool inactiveToo = false)
        where T : class => FindAll<T>(inactiveToo).FirstOrDefault();

    public IEnumerable<T> FindAll<T>(bool inactiveToo = false)
        where T : class => topObjects.ToArray().SelectMany(top => top.FindAll<T>(inactiveToo));

    internal void Add(SceneObject top) => tops.Add(top.transform);

    internal void Remove(SceneObject top)
    {
        if (!tops.Remove(top.transform))
            surviving.Remove(top.transform);
    }

    internal List<Transform> Tops(SceneObject top) => surviving.Contains(top.transform) ? surviving : tops;

    internal void Clear()
    {
        foreach (SceneObject top in topObjects.Reverse().ToArray())
            top.DestroyNow();
    }

    private void Begin(string name)
    {
        if (!builders.ContainsKey(name))
            throw new ArgumentException($"There is no scene \"{name}\".");
        foreach (Transform top in tops.ToArray())
            top.sceneObject.DestroyNow();
    }

    private IEnumerator Build(string name, SceneLoading loading)
    {
        yield return null;
        Begin(name);
        foreach (object? step in builders[name]())
        {
            if (step is float share)
                loading.progress = share;
            yield return step is float ? null : step;
        }
        loading.progress = 1;
        OnActiveSceneChanged?.Invoke();
    }

    private IEnumerable<SceneObject> Walk()
    {
        Stack<Transform> open = new(surviving.Concat(tops).Reverse());
        while (open.TryPop(out Transform? at))
        {
            if (!at.sceneObject.active)
                continue;
            yield return at.sceneObject;
            for (int i = at.children.Count - 1; i >= 0; i--)
                open.Push(at.children[i]);
        }
    }
}
