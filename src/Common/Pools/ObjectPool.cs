namespace Viruzurive.Common.Pools;

/// <summary>Recycles what battles use up by the thousand. Simulations on other threads share it.</summary>
public sealed class ObjectPool(int size, Func<PoolItem> constructor)
{
    private readonly Queue<PoolItem> pool = new(size);
    private readonly Lock gate = new();

    public int maxSize => size;

    /// <summary>Items made here that are idle or handed out.</summary>
    public int currentSize { get; private set; }

    public T? GetFromPool<T>()
        where T : PoolItem
    {
        lock (gate)
        {
            if (pool.TryDequeue(out PoolItem? idle))
                return idle as T;
            PoolItem made = constructor();
            made.SetMasterPool(this);
            currentSize++;
            return made as T;
        }
    }

    public void ReturnToPool(PoolItem item)
    {
        lock (gate)
        {
            if (pool.Count < maxSize)
                pool.Enqueue(item);
            else
                currentSize--;
        }
    }

    public void FlashPool()
    {
        lock (gate)
        {
            currentSize -= pool.Count;
            pool.Clear();
        }
    }
}
