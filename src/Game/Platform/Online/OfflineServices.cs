namespace Viruzurive.Game.Platform.Online;

/// <summary>A machine without any of these services: every question is answered at once.</summary>
public sealed class OfflineServices : IAnalyticsPlatform, IOnlineServices, IAdsNetwork
{
    public bool isSignedIn => true;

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

    void IAdsNetwork.Initialize()
    {
    }
}
