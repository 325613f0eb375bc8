using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Pointers;

/// <summary>Where an object of the world can be touched. What is drawn above gets the pointer first.</summary>
public abstract class HitArea : Component
{
    private Renderer? seen;

    public bool Contains(Vector2 worldPoint) => ContainsLocal(transform.ToLocal(worldPoint));

    /// <summary>What is shown for this area: the object's own picture, or the first one below it.</summary>
    internal Renderer? Seen => seen.Exists() ? seen : seen = sceneObject.FindAll<Renderer>().FirstOrDefault();

    protected abstract bool ContainsLocal(Vector2 point);

    protected override void Enabled() => world.pointers.Areas.Add(this);

    protected override void Disabled() => world.pointers.Areas.Remove(this);
}
