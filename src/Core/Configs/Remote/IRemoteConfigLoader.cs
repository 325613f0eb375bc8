namespace Viruzurive.Core.Configs.Remote;

public interface IRemoteConfigLoader
{
    /// <param name="loadedCallback">Gets JSON, or the empty text when there is no fresh answer.</param>
    void LoadRemoteData(string remoteConfigName, Action<string> loadedCallback);
}
