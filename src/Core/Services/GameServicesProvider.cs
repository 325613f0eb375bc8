/*
 * Keeps registered objects in one list per name and finds them by testing the object's own type,
 * so one entity answers for each interface it implements. Registering appends and a lookup takes
 * the first match, so the earliest registration wins until its section is cleared.
 */
namespace Viruzurive.Core.Services;

public sealed class GameServicesProvider : ObjectUnderProfiler, IGameServicesProvider
{
    private readonly OrderedDictionary<string, List<Service>> services = new(StringComparer.Ordinal);

    public void Register<T>(T entity, GameData dataId)
        where T : class => Register(entity, "", dataId);

    public void Register<T>(T entity, string name, GameData dataId)
        where T : class
    {
        if (!services.TryGetValue(name, out List<Service>? named))
            services[name] = named = [];
        // Without this, a lookup would still return the destroyed component, since it stands
        // before its successor.
        if (entity is Component)
            named.RemoveAll(static service => service.entity is T and Component gone && !gone.Exists()); // a window that is made anew each time
        named.Add(new(entity, dataId));
    }

    public void Clear(GameData dataId)
    {
        // Both loops run over copies, so removing a service, or registering one during a release,
        // doesn't break them.
        foreach (List<Service> named in services.Values.ToArray())
        foreach (Service service in named.FindAll(service => service.dataId == dataId))
        {
            // The service can still be found while it is being released.
            Release(service);
            named.Remove(service);
        }
    }

    public T? Get<T>()
        where T : class => Get<T>("");

    public T? Get<T>(string name)
        where T : class
    {
        if (!services.TryGetValue(name, out List<Service>? named))
            return null;
        foreach (Service service in named)
            if (service.entity is T found)
                return found;
        Log.Info($"Cannot find entity {name} of type {typeof(T).Name}");
        return null;
    }

    /// <summary>
    /// The query is lazy: registering an unnamed service while a caller enumerates it throws an
    /// exception.
    /// </summary>
    public IEnumerable<T> GetAll<T>()
        where T : class =>
        services.TryGetValue("", out List<Service>? unnamed) ? unnamed.Select(static service => service.entity).OfType<T>() : [];

    // A service whose release fails must not keep the others alive: after a change of regime they would be found before their successors.
    private static void Release(Service service)
    {
        try
        {
            (service.entity as IReleasable)?.Release();
        }
        catch (Exception fault)
        {
            Log.Error($"GameServicesProvider.Clear ~ releasing [{service.entity.GetType().Name}] of [{service.dataId}] failed", fault);
        }
    }

    private sealed class Service(object entity, GameData dataId)
    {
        public object entity { get; } = entity;
        public GameData dataId { get; } = dataId;
    }
}
