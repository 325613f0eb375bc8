namespace Viruzurive.Core.Configs;

public interface IConfigsRepository
{
    /// <param name="configName">The configuration's name. It is empty unless several configurations have the same type.</param>
    T? GetConfig<T>(string configName)
        where T : class;
}
