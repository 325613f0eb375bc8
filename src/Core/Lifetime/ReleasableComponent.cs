namespace Viruzurive.Core.Lifetime;

/// <summary>A component whose release takes its scene object with it, unless that is gone already.</summary>
public abstract class ReleasableComponent : ComponentUnderProfiler, IReleasable
{
    protected bool destroyed { get; set; }

    public virtual void Release()
    {
        if (!destroyed)
            sceneObject.Destroy();
    }

    protected override void Destroyed() => destroyed = true;
}
