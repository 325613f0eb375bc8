using Viruzurive.Engine.Frames;

namespace Viruzurive.Engine.Objects;

/// <summary>Something in a scene: a name, a place, and the components that make it what it is.</summary>
public sealed class SceneObject
{
    private readonly List<Component> parts = [];
    private bool activeSelf = true;

    /// <param name="parent">The parent; null for an object at the top of the active scene.</param>
    public SceneObject(string name, Transform? parent = null, bool rectangle = false)
    {
        this.name = name;
        world = parent?.sceneObject.world ?? World.current;
        transform = rectangle ? new RectTransform(this) : new Transform(this);
        if (parent is null)
            world.scenes.Add(this);
        else
            transform.SetParent(parent, keepWorldPlace: false);
    }

    public World world { get; }
    public Transform transform { get; }

    /// <summary>The object's name is data: code sets names, reads them back and searches by them.</summary>
    public string name { get; set; }
    public string tag { get; set; } = "";
    public bool isDestroyed { get; private set; }
    public IReadOnlyList<Component> components => parts;

    /// <summary>Whether the object itself is active; an inactive parent still hides it.</summary>
    public bool active
    {
        get => activeSelf;
        set
        {
            if (activeSelf == value)
                return;
            activeSelf = value;
            world.hierarchyVersion++;
            if (!isAssembling)
                ReportActivity();
        }
    }

    public bool activeInHierarchy
    {
        get
        {
            if (isDestroyed)
                return false;
            for (Transform? at = transform; at is not null; at = at.parent)
                if (!at.sceneObject.activeSelf)
                    return false;
            return true;
        }
    }

    /// <summary>The names of all parents and of the object, from the top, for log lines.</summary>
    public string path => transform.parent is { } parent ? $"{parent.sceneObject.path}/{name}" : name;

    public RectTransform rectangle =>
        transform as RectTransform ?? throw new InvalidOperationException($"{path} has no rectangle: it isn't made for a canvas.");

    internal bool isAssembling { get; private set; } = Assembly.isRunning;

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public T Add<T>(T component)
        where T : Component
    {
        if (isDestroyed)
            throw new InvalidOperationException($"{path} is destroyed.");
        component.Attach(this);
        parts.Add(component);
        if (!isAssembling)
            Awake(component);
        return component;
    }

    public T? Find<T>()
        where T : class
    {
        foreach (Component component in parts)
            if (component is T found)
                return found;
        return null;
    }

    public T Get<T>()
        where T : class => Find<T>() ?? throw new InvalidOperationException($"{path} has no {typeof(T).Name}.");

    /// <summary>The components of this type on this object and its children, in sibling order, depth first.</summary>
    public IEnumerable<T> FindAll<T>(bool inactiveToo = false)
        where T : class
    {
        if (!inactiveToo && !activeInHierarchy)
            yield break;
        foreach (Component component in parts.ToArray())
            if (component is T found)
                yield return found;
        foreach (Transform child in transform.children.ToArray())
        foreach (T found in child.sceneObject.FindAll<T>(inactiveToo))
            yield return found;
    }

    /// <summary>Destroys the object at the end of this frame, after all late hooks, or some seconds later.</summary>
    public void Destroy(float afterSeconds = 0) => world.Destruction.Add(this, afterSeconds);

    public void Destroy(Component component) => world.Destruction.Add(component);

    /// <summary>Destroys the object within the call.</summary>
    public void DestroyNow() => End();

    public override string ToString() => path;

    internal void RemoveNow(Component component)
    {
        component.End();
        parts.Remove(component);
    }

    internal void End()
    {
        if (isDestroyed)
            return;
        foreach (Component component in parts.ToArray())
            component.End();
        foreach (Transform child in transform.children.ToArray())
            child.sceneObject.End();
        isDestroyed = true;
        world.tweens.Kill(this);
        if (transform.parent is null)
            world.scenes.Remove(this);
        transform.Leave();
    }

    /// <summary>Called for a tree that has been put together whole, from its top down.</summary>
    internal void FinishAssembly()
    {
        isAssembling = false;
        foreach (Component component in parts.ToArray())
            if (!component.isDestroyed)
                Awake(component);
        foreach (Transform child in transform.children.ToArray())
            if (child.sceneObject.isAssembling)
                child.sceneObject.FinishAssembly();
    }

    internal void ReportActivity()
    {
        foreach (Component component in parts.ToArray())
            component.ReportActivity();
        foreach (Transform child in transform.children.ToArray())
            child.sceneObject.ReportActivity();
    }

    private void Awake(Component component)
    {
        world.Components.Add(component);
        component.Run(Hook.Created);
        if (!component.isDestroyed)
            component.ReportActivity();
    }
}
