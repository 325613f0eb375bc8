namespace Viruzurive.Core.Services;

/// <summary>
/// Through this the parts of the metagame find each other: by the interface that they need, and a name where several offer it.
/// </summary>
public interface IGameServicesProvider
{
    void Register<T>(T entity, GameData dataId)
        where T : class;
    void Register<T>(T entity, string name, GameData dataId)
        where T : class;

    /// <summary>Releases and forgets all that belongs to a section.</summary>
    void Clear(GameData dataId);

    /// <summary>The first one that was registered without a name and is of this type, or none.</summary>
    T? Get<T>()
        where T : class;
    T? Get<T>(string name)
        where T : class;

    /// <summary>All that were registered without a name and are of this type, in their order: for what any feature may add to.</summary>
    IEnumerable<T> GetAll<T>()
        where T : class;
}
