namespace Viruzurive.Game.Platform.Online;

/// <summary>A machine without any of these services: every question is answered at once.</summary>
public sealed class OfflineServices : IAnalyticsPlatform, IOnlineServices, IAdsNetwork, IRemoteConfigService
{
    public event Action<RemoteConfigOrigin>? OnFetchCompleted;

    public bool isSignedIn => true;

    public string environmentId
    {
        set { }
    }

    public bool doNotSell
    {
        set { }
    }

    public bool muted
    {
        set { }
    }

    public bool isInitialized => true;

    public Task<string?> CheckAndFixDependencies() => Task.FromResult<string?>(null);

    Task IOnlineServices.Initialize() => Task.CompletedTask;

    public Task SignInAnonymously() => Task.CompletedTask;

    public void FetchConfigs() => OnFetchCompleted?.Invoke(RemoteConfigOrigin.Default);

    public string GetJson(string key, string defaultValue) => defaultValue;

    void IAdsNetwork.Initialize() { }
}
