namespace Viruzurive.Core.Configs;

public sealed class ConfigsRepository : ObjectUnderProfiler, IConfigsRepository
{
    private readonly List<IConfig> configs = [];

    public void AddConfig(IConfig conf) => configs.Add(conf);

    public T? GetConfig<T>(string configName)
        where T : class => configs.Where(config => config.name == configName).OfType<T>().FirstOrDefault();
}
