namespace Viruzurive.Core.Services;

/// <summary>
/// The registry through which the game's features find each other. A service is found by its interface, and by a name where several offer
/// the same one.
/// </summary>
public interface IGameServicesProvider
{
    void Register<T>(T entity, GameData dataId)
        where T : class;
    void Register<T>(T entity, string name, GameData dataId)
        where T : class;

    /// <summary>Releases and forgets all that belongs to a section.</summary>
    void Clear(GameData dataId);

    /// <summary>Gets the first service of this type that was registered without a name; null when there is none.</summary>
    T? Get<T>()
        where T : class;
    T? Get<T>(string name)
        where T : class;

    /// <summary>
    /// Gets all services of this type that were registered without a name, in their order. It serves lists to which any feature may add.
    /// </summary>
    IEnumerable<T> GetAll<T>()
        where T : class;
}
