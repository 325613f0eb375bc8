namespace Viruzurive.Core.Configs;

public interface IConfigsRepository
{
    /// <param name="configName">The configuration's name. It is empty unless several configurations have the same type.</param>
    T? GetConfig<T>(string configName)
        where T : class;
}

public sealed class ConfigsRepository : ObjectUnderProfiler, IConfigsRepository
{
    private readonly List<IConfig> configs = [];

    public void AddConfig(IConfig conf) => configs.Add(conf);

    public T? GetConfig<T>(string configName)
        where T : class => configs.Where(config => config.name == configName).OfType<T>().FirstOrDefault();
}
