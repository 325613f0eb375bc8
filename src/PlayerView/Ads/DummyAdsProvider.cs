using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;

namespace Viruzurive.PlayerView.Ads;

/// <summary>Stands in for a network while one develops: every fifth film can't be loaded, and every fifth pays nothing.</summary>
/// <param name="providerName">Names the provider in the log.</param>
public sealed class DummyAdsProvider(string providerName, IRandom<float> random) : IAdsProvider
{
    private const float FailingShare = .2f;

    private bool adsReady;

    public event Action? OnAdOpened;
    public event Action? OnAdLoaded;
    public event Action? OnAdLoadedFailed;
    public event Action? OnAdRewarded;
    public event Action? OnAdClosed;

    private bool succeeds => random.Range(0, 1) > FailingShare;

    public bool IsReady(Placement placement) => adsReady;

    public void RequestNewAds()
    {
        adsReady = succeeds;
        Log.Info($"Ad for {providerName} provider has {(adsReady ? "" : "not ")}been loaded.");
        (adsReady ? OnAdLoaded : OnAdLoadedFailed)?.Invoke();
    }

    public void ShowReadyAds(Placement placement)
    {
        OnAdOpened?.Invoke();
        bool rewarded = succeeds;
        Log.Info($"Ad for {providerName} provider and placement {placement} has {(rewarded ? "" : "not ")}been rewarded.");
        if (rewarded)
            OnAdRewarded?.Invoke();
        OnAdClosed?.Invoke();
    }
}

/// <summary>Chooses the provider of the next film where there are several.</summary>
public interface IAdsProviderSelector
{
    /// <param name="previousProviderIndex">The index of the provider that had its turn; -1 at first.</param>
    int SelectNewActiveProvider(IReadOnlyList<IAdsProvider> providers, int previousProviderIndex);
}

/// <summary>Lets each provider have its turn, and begins again after the last one.</summary>
public sealed class LoopAdsProviderSelector : ObjectUnderProfiler, IAdsProviderSelector
{
    public int SelectNewActiveProvider(IReadOnlyList<IAdsProvider> providers, int previousProviderIndex) =>
        previousProviderIndex + 1 is >= 0 and int next && next < providers.Count ? next : 0;
}
