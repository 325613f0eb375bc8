using Viruzurive.Common.Lifetime;

namespace Viruzurive.Common.Pools;

/// <summary>An object that is recycled: when released, it resets itself and goes back to the pool that made it.</summary>
public abstract class PoolItem : ObjectUnderProfiler
{
    private ObjectPool? masterPool;

    public void SetMasterPool(ObjectPool pool) => masterPool = pool;

    public virtual void Release() =>
        (masterPool ?? throw new InvalidOperationException($"{GetType().Name} belongs to no pool.")).ReturnToPool(this);
}
