namespace Viruzurive.Core.Configs;

public interface IConfigsRepository
{
    /// <param name="configName">Empty for all but those that share their type with others.</param>
    T? GetConfig<T>(string configName)
        where T : class;
}
