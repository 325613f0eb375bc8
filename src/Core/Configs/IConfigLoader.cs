namespace Viruzurive.Core.Configs;

public interface IConfigLoader
{
    /// <param name="loadedCallback">Gets the configuration, or a sentence that says why there is none.</param>
    void Load(Action<IConfig?, string?> loadedCallback);
}
