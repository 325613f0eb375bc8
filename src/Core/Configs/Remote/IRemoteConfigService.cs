namespace Viruzurive.Core.Configs.Remote;

/// <summary>Hands out values that can change without a new version of the game.</summary>
public interface IRemoteConfigService
{
    event Action<RemoteConfigOrigin> OnFetchCompleted;

    string environmentId { set; }
    void FetchConfigs();
    string GetJson(string key, string defaultValue = "{}");
}
