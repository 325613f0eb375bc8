namespace Viruzurive.Game.Platform.Online;

/// <summary>The services that know the player by an account without a name.</summary>
public interface IOnlineServices
{
    bool isSignedIn { get; }
    Task Initialize();
    Task SignInAnonymously();
}

/// <summary>Where the game tells what its players do.</summary>
public interface IAnalyticsPlatform
{
    /// <returns>What is missing on this device, or none. The answer may come on any thread.</returns>
    Task<string?> CheckAndFixDependencies();
}

/// <summary>Shows films that are rewarded. Whether it may learn who watches is for the player to say.</summary>
public interface IAdsNetwork
{
    bool doNotSell { set; }
    bool muted { set; }
    bool isInitialized { get; }
    void Initialize();
}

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
